namespace Zestova.GameServer.Players;

/// <summary>
/// A player's whole progress, as the game has sent it; the server only counts its entries. Each save has a mark that the game keeps:
/// whoever knows the newest one may put another in its place, anybody else gets it first and compares.
/// </summary>
internal static class Saves
{
    private const int MostBytes = 1024 * 1024, MostKeys = 2000, Kept = 3;

    public static readonly Operation[] Operations = [new("user_data_push", Push) { MostBytes = 3 * 1024 * 1024 }];

    /// <summary>What a login says about the save: the game compares it, sends its own, or has the same.</summary>
    public sealed record Comparison(bool Pull, bool Push, string Mark, string Data);

    public static Comparison Compare(Turn turn, string gameMark, string known, bool gameIsNewer)
    {
        var save = turn.Row(
            "SELECT mark, data FROM save WHERE player_id = $1 ORDER BY at DESC LIMIT 1",
            static row => new { Mark = row.GetString(0), Data = row.GetString(1) }, turn.Me);
        if (save is null || gameIsNewer) return new(false, Push: true, save?.Mark ?? "", "");
        if (save.Mark == gameMark) return new(false, false, save.Mark, "");
        // Played on another server since. Games that don't tell what they know take that for newer than what is here.
        if (World(gameMark) is { } world && world != turn.World.Name && (known.Length == 0 || known == save.Mark)) return new(false, Push: true, save.Mark, "");
        return new(Pull: true, false, save.Mark, save.Data);
    }

    private static object Push(Turn turn, Form form)
    {
        var data = form.Text("all_data");
        if (Encoding.UTF8.GetByteCount(data) > MostBytes || Keys(data) is < 1 or > MostKeys) throw Form.Bad("all_data");

        var last = turn.Row(
            "SELECT at, mark FROM save WHERE player_id = $1 ORDER BY at DESC LIMIT 1",
            static row => new { At = row.GetInt64(0), Mark = row.GetString(1) }, turn.Me);
        if (last is not null && form.Find("known") is { } known && known != last.Mark) throw new Refusal(Why.NotNow, "another computer has played on");
        var at = Math.Max(turn.Now, (last?.At ?? 0) + 1);
        var mark = $"{Times.Text(at)} {turn.World.Name}-{turn.Me}";
        turn.Run("INSERT INTO save VALUES ($1, $2, $3, $4)", turn.Me, at, mark, data);
        turn.Run("DELETE FROM save WHERE player_id = $1 AND at NOT IN (SELECT at FROM save WHERE player_id = $1 ORDER BY at DESC LIMIT $2)", turn.Me, Kept);
        var level = form.Text("level");
        turn.Run(
            "UPDATE player SET star = $1, level = $2, seen_at = $now WHERE id = $3",
            Math.Clamp(form.Number("star"), 0, Shown.MostStars), level[..Math.Min(level.Length, 8)], turn.Me);
        return new { SyncLastTime = mark };
    }

    // A mark reads "2026/03/05 18:20:12 7f3ac2d1-1001".
    private static string? World(string mark) => mark.Split(' ') is [_, _, var place] && place.Split('-') is [{ Length: 8 } world, _] ? world : null;

    private static int Keys(string data)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(data));
        var keys = 0;
        try
        {
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject) return 0;
            while (reader.Read())
            {
                if (reader.TokenType == JsonTokenType.PropertyName && reader.CurrentDepth == 1) keys++;
            }
            return keys;
        }
        catch (JsonException)
        {
            return 0;
        }
    }
}
