using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server.Travel;

/// <summary>Knows the names, pictures and frames that each person has chosen, and looks whether he still has the newest one.</summary>
internal sealed class Faces(Dictionary<string, OwnServer> servers)
{
    // In the order in which they were chosen. Before his first choice the server makes up a name.
    private readonly List<ChangeProfileParam> chosen = [new(1, "", "Chef", 1)];

    // The newest one that was seen on a computer of a person, and on a server of a player.
    private readonly Dictionary<string, int> newest = [];

    public void Choose(string computer, string person, ChangeProfileParam face)
    {
        newest[$"{computer} {person}"] = chosen.Count;
        chosen.Add(face);
    }

    /// <summary>He has only typed another name, and keeps his looks.</summary>
    public void Rename(string computer, string person, string name) => Choose(computer, person, GameSetting.OwnProfile with { fullname = name });

    /// <summary>The records of a server are gone, or have gone back.</summary>
    public void Spoiled(string place)
    {
        foreach (var key in newest.Keys.Where(key => key.StartsWith($"at {place} ", StringComparison.Ordinal)).ToList()) newest.Remove(key);
    }

    /// <returns>What is wrong, or null.</returns>
    public string? Look(string computer, string place, string person)
    {
        var (here, there) = ($"{computer} {person}", $"at {place} {DataLoginUtils.SyncUserId}");
        var seen = servers[place].World!.Take(static turn => turn.Row("SELECT avatar_id, name, avatar_frame FROM player WHERE id = $1",
            static row => new ChangeProfileParam(row.GetInt32(0), "", row.GetString(1), row.GetInt32(2)), DataLoginUtils.SyncUserId))!;
        var should = chosen[Math.Max(newest.GetValueOrDefault(here), newest.GetValueOrDefault(there))];
        var number = seen.fullname.StartsWith("Chef", StringComparison.Ordinal) ? 0 : chosen.FindLastIndex(face => face.fullname == seen.fullname);
        if (number < chosen.IndexOf(should)) return $"a former face: {person} is {seen} to others, not {should}";
        // Signing in tells the name alone: his picture may still wait on the computer where he has chosen it.
        var isTold = newest.GetValueOrDefault(here) >= number
            || servers[place].World!.Take(static turn => turn.Value<long>("SELECT chosen_at FROM player WHERE id = $1", DataLoginUtils.SyncUserId)) > 0;
        if (isTold && (chosen[number] with { fullname = seen.fullname }) != seen) return $"another picture: {person} is {seen} to others, not {chosen[number]}";
        if (GameSetting.OwnProfile != seen) return $"others see something else: {GameSetting.OwnProfile} here, {seen} there";
        if (isTold) newest[here] = newest[there] = number;
        return null;
    }
}
