namespace Zestova.GameServer.Players;

/// <summary>What players show of themselves.</summary>
internal static class Profiles
{
    public const int MostName = 24;

    public static readonly Operation[] Operations =
    [
        new("user_change_profile", Change),
        new("user_data_get_list_id", List, Asker.Device),
        // The login has told the version.
        new("user_update_version", static (_, _) => Json.Empty),
    ];

    /// <summary>Other players' games fetch it, so it must be on a host that the operator trusts; else there is none.</summary>
    public static string PictureAddress(Turn turn, string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri.Scheme == Uri.UriSchemeHttps
        && turn.Options.PictureHosts.Contains(uri.IdnHost, StringComparer.OrdinalIgnoreCase)
            ? uri.AbsoluteUri
            : "";

    private static object Change(Turn turn, Form form)
    {
        var profile = form.Object("new_profile");
        // The newest choice counts: one that was long on its way, or made where a newer one wasn't known yet, changes nothing.
        // Until 29 December 2026 games didn't tell when it was made.
        var last = turn.Value<long>("SELECT chosen_at FROM player WHERE id = $1", turn.Me);
        var at = long.TryParse(form.Find("chosen_at"), NumberStyles.None, CultureInfo.InvariantCulture, out var told) ? told : Math.Max(turn.Now, last + 1);
        if (at < last) return Json.Empty;
        turn.Run("UPDATE player SET chosen_at = $1 WHERE id = $2", at, turn.Me);
        if (Form.Member(profile, "fullname") is { } name)
        {
            turn.Run("UPDATE player SET name = $1 WHERE id = $2", Clean.Text(name, MostName) is { Length: > 0 } clean ? clean : $"Chef{turn.Me}", turn.Me);
        }
        if (Form.Member(profile, "avatar_id") is { } avatar)
        {
            turn.Run("UPDATE player SET avatar_id = $1 WHERE id = $2", Known(avatar, 6), turn.Me);
        }
        if (Form.Member(profile, "avatar_frame") is { } frame)
        {
            turn.Run("UPDATE player SET avatar_frame = $1 WHERE id = $2", Known(frame, 2), turn.Me);
        }
        if (Form.Member(profile, "avatar_url") is { } address)
        {
            turn.Run("UPDATE player SET avatar_url = $1 WHERE id = $2", PictureAddress(turn, address), turn.Me);
        }
        return Json.Empty;
    }

    private static int Known(string number, int last) => Form.Whole(number) is { } known && known >= 1 && known <= last ? known : 1;

    private static object List(Turn turn, Form form) => turn.Rows(
        "SELECT id, avatar_id, avatar_url, name, avatar_frame FROM player WHERE id IN (SELECT value FROM json_each($1))",
        static row => (
            Id: row.GetInt32(0),
            Profile: new { AvatarId = row.GetInt32(1), AvatarUrl = row.GetString(2), Fullname = row.GetString(3), AvatarFrame = row.GetInt32(4) }),
        Json.Write(form.Ids("user_ids"))).ToDictionary(static player => $"{player.Id}", static player => player.Profile);
}
