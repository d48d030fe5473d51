using System.Text.Json;
using OwnServer = Zestova.GameServer.Server;

namespace Zestova.Game.Tests.Server.Travel;

/// <summary>
/// Looks at the whole world after each deed: nothing may be lost, there twice, or somebody else's, and nobody may have become another player
/// without wanting it. Of a tournament's points he only notices too many. He knows nothing of how the game does that.
/// </summary>
/// <param name="servers">By place: one at each computer, one at the friend's.</param>
internal sealed class Accountant(Dictionary<string, OwnServer> servers)
{
    // Whom a server knows: "F A" is computer A's own player at the friend's, "F A signed in" his account there, wherever he plays.
    private Dictionary<string, int> players = [], copiedPlayers = [];

    // The newest progress: on a computer of each person who has played there, and on a server of each player.
    private readonly Dictionary<string, Progress> here = [], there = [];

    // The purse of each person, and what his questions to a server have brought.
    private readonly Dictionary<string, string> purses = [];
    private readonly Dictionary<string, int> gems = [];

    // Those that were open when a server lost its records: it may or may not have paid.
    private readonly HashSet<string> doubtful = [];

    // Where they were asked, until they are settled.
    private readonly Dictionary<string, (string Computer, string Person)> asked = [];

    // Questions to which no server has said yes yet.
    private readonly Dictionary<string, (int Gems, (string Computer, string Person) Asker)> promised = [];

    // Tournament points by event and person.
    private readonly Dictionary<string, int> points = [];

    // Who has had the prize of which tournament, on whatever server: there is one for each.
    private readonly HashSet<(int Tournament, char Person)> prizes = [];

    /// <summary>Whether he has been to a server.</summary>
    public bool Knows(string place, string who) => players.ContainsKey($"{place} {who}");

    /// <summary>Whether his save is there, if he is known at all.</summary>
    public bool HasArrived(string place, string who) =>
        !players.TryGetValue($"{place} {who}", out var player)
        || servers[place].World!.Take(turn => turn.Value<int>("SELECT count(*) FROM save WHERE player_id = $1", player)) > 0;

    /// <summary>If a server says yes to this question, it is settled with so many gems, once, whenever the game hears of it.</summary>
    public void Promise(string question, int number, string computer, string person) => promised[question] = (number, (computer, person));

    public void Won(int tournament, string person, int number) =>
        points[$"{tournament} {person}"] = points.GetValueOrDefault($"{tournament} {person}") + number;

    /// <summary>He has logged in there, and must be who he was the last time.</summary>
    public void Meet(string place, string who)
    {
        var (key, player) = ($"{place} {who}", DataLoginUtils.SyncUserId);
        if (!players.TryAdd(key, player) && players[key] != player) throw new Wrong($"another player: {player}, not {players[key]}, is {who} at {place}");
    }

    /// <param name="who">"A" for the computer's own player when he is signed out, otherwise "A signed in".</param>
    /// <param name="person">Whose progress that is: "A", also when he is signed in, on whatever computer.</param>
    public void Check(string computer, string place, string who, string person)
    {
        foreach (var name in servers.Keys) ReadPrizes(name);
        Meet(place, who);
        var (now, player) = (WhatCounts(Progress.Here), DataLoginUtils.SyncUserId);
        if (!purses.TryAdd(person, now.Purse) && purses[person] != now.Purse) throw new Wrong($"somebody else's progress: {person} has {now}");

        foreach (var question in now.Answered.Where(doubtful.Remove).ToList())
            if (GameConstan.GetGem() != GemsOf(now)) gems[question] = 0;
        var should = (GemsOf(now), now.Marks.Values.Sum(static mark => mark.Coins), now.Wins);
        var has = (GameConstan.GetGem(), GameConstan.GetCoin(1), DataManager.GetWorldmapLevels(1));
        if (has != should) throw new Wrong($"the purse is wrong: gems, coins and levels are {has}, not {should}");

        foreach (var question in asked.Where(entry => entry.Value == (computer, person)).Select(static entry => entry.Key).ToList())
        {
            // A server that has lost its records knows nothing of the team that was founded there: nobody has to pay for it.
            if (now.Answered.Contains(question) || (gems[question] < 0 && doubtful.Contains(question))) asked.Remove(question);
            else if (!now.Open.Contains(question)) throw new Wrong($"a question is forgotten: one worth {gems[question]} gems");
        }
        Compare($"{computer} {person}", now, here, "on this computer");
        // Also what another computer has sent there.
        if (there.TryGetValue($"{place} {player}", out var newest) && !now.MayReplace(newest))
        {
            throw new Wrong($"progress is lost: {now}, but the server had {newest}");
        }
        foreach (var name in servers.Keys) ReadSaves(name);
        CheckPoints(place, player, person);
    }

    /// <summary>How many prizes of former tournaments a server still has for the present player.</summary>
    public int PrizesDue(string place, string person)
    {
        ReadPrizes(place);
        return servers[place].World!
            .Take(static turn => turn.Rows(
                "SELECT event_id FROM score WHERE player_id = $1 AND claimed_at IS NULL AND event_id < $2 AND event_id >= $2 - 3",
                static row => row.GetInt32(0),
                DataLoginUtils.SyncUserId,
                GameSetting.EventInfo.id))
            .Count(tournament => !prizes.Contains((tournament, person[0])));
    }

    /// <summary>The records of a server are copied, or have gone back to that copy, or are gone.</summary>
    public void Copied() => copiedPlayers = new(players);

    public void Spoiled(string place, bool isGone)
    {
        players = players.Where(entry => !IsAt(entry.Key)).Concat(copiedPlayers.Where(entry => IsAt(entry.Key) && !isGone)).ToDictionary();
        foreach (var key in there.Keys.Where(IsAt).ToList()) there.Remove(key);
        // Where one of his computers hasn't heard the answer, it asks again.
        doubtful.UnionWith(gems.Keys.Where(question => !here.Values
            .GroupBy(static progress => progress.Purse)
            .Any(saves => saves.All(progress => progress.Answered.Contains(question)))));

        bool IsAt(string key) => key.StartsWith(place + " ", StringComparison.Ordinal);
    }

    /// <summary>What has been paid there.</summary>
    public void ReadPrizes(string place)
    {
        foreach (var question in servers[place].World!.Take(static turn => turn.Rows("SELECT id FROM once", static row => row.GetString(0))))
        {
            if (promised.Remove(question, out var entry)) (gems[question], asked[question]) = entry;
        }
        foreach (var (player, tournament) in servers[place].World!.Take(static turn => turn.Rows(
            "SELECT player_id, event_id FROM score WHERE claimed_at IS NOT NULL",
            static row => (row.GetInt32(0), row.GetInt32(1)))))
        {
            if (players.FirstOrDefault(entry => entry.Value == player && entry.Key.StartsWith(place + " ", StringComparison.Ordinal)).Key is { } who)
            {
                prizes.Add((tournament, who[place.Length + 1]));
            }
        }
        foreach (var (question, reply) in servers[place].World!.Take(static turn => turn.Rows(
            "SELECT id, reply FROM once WHERE reply LIKE '%reward_gift%'",
            static row => (row.GetString(0), row.GetString(1)))))
        {
            gems[question] = EventRewardInfo.PrizesOf(JsonDocument.Parse(reply).RootElement.GetProperty("reward_gift").GetString())
                .Where(static prize => prize.Kind == REWARD_TYPE.Gems)
                .Sum(static prize => prize.Amount);
        }
    }

    private static void Compare(string key, Progress now, Dictionary<string, Progress> book, string where)
    {
        if (book.TryGetValue(key, out var former) && !now.MayReplace(former)) throw new Wrong($"progress is lost: {now} {where}, where {former} was");
        book[key] = now;
    }

    private void ReadSaves(string place)
    {
        foreach (var (player, save) in servers[place].World!
            .Take(static turn => turn.Rows(
                "SELECT player_id, data FROM save ORDER BY at DESC LIMIT 20",
                static row => (row.GetInt32(0), row.GetString(1))))
            .DistinctBy(static row => row.Item1))
        {
            var progress = WhatCounts(Progress.Of(save));
            // Nobody has played it yet.
            if (progress.Purse.Length > 0) Compare($"{place} {player}", progress, there, $"at {place}");
        }
    }

    private int GemsOf(Progress progress) =>
        progress.Marks.Values.Sum(static mark => mark.Gems) + progress.Answered.Sum(question => gems.GetValueOrDefault(question));

    // Answers that brought or cost nothing may be heard again.
    private Progress WhatCounts(Progress progress) => progress with { Answered = [.. progress.Answered.Where(gems.ContainsKey)] };

    private void CheckPoints(string place, int player, string person)
    {
        foreach (var (tournament, score) in servers[place].World!.Take(turn => turn.Rows(
            "SELECT event_id, score FROM score WHERE player_id = $1",
            static row => (row.GetInt32(0), row.GetInt32(1)),
            player)))
        {
            if (score > points.GetValueOrDefault($"{tournament} {person}"))
            {
                throw new Wrong(
                    $"points that he didn't win: {score} of {points.GetValueOrDefault($"{tournament} {person}")} for {person} at {place}");
            }
        }
    }
}
