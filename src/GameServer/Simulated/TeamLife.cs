namespace Zestova.GameServer.Simulated;

/// <summary>
/// What simulated members do in their team. Nothing runs for them: <see cref="CatchUp"/> writes down what has happened since it was last called.
/// Every moment is drawn from the team and its own number, so the same clock always tells the same story, however often it is called.
/// </summary>
internal sealed class TeamLife
{
    /// <summary>What lies further back isn't made up for.</summary>
    public const int Longest = 2 * Times.Day;

    private const int TalkEvery = Times.Hour / 2, AskForLivesEvery = 6 * Times.Hour, AskForBoosterEvery = Times.Day;
    private const int AnswerPause = 10 * Times.Minute, FullEnough = 12;

    private readonly Turn turn;
    private readonly int team;
    private readonly long from;
    private readonly PriorityQueue<Action, (long At, int Number)> deeds = new();

    private TeamLife(Turn turn, int team, long from)
    {
        (this.turn, this.team, this.from) = (turn, team, from);
        PlanDays();
        foreach (var row in turn.Rows(
            "SELECT id, type, player_id, at FROM message WHERE team_id = $1 AND (at > $2 OR type = 5)",
            ReadRow, team, from - Times.Day))
        {
            React(row);
        }
        if (Membership.OwnerOf(turn, team) > Accounts.LastSimulated) PlanNewMembers();
    }

    // Numbers for the dice, one for each kind of moment.
    private enum Draw
    {
        Talks = 100, TalkAt, Speaker, Word, Sticker, Answers, AnswerAt, GreetAt, AskLivesAt, AskBoosterAt, Booster, HelpAt, Helper, AcceptAt, NewMember,
    }

    public static void CatchUp(Turn turn, int team)
    {
        var livedTo = turn.Value<long>("SELECT lived_to FROM team WHERE id = $1", team);
        if (turn.Options.Simulated && livedTo > 0 && livedTo < turn.Now) new TeamLife(turn, team, Math.Max(livedTo, turn.Now - Longest)).Live();
        ChatRow.RemoveExpired(turn, team);
    }

    private void Live()
    {
        if (deeds.Count == 0) return;
        while (deeds.TryDequeue(out var deed, out _)) deed();
        turn.Run("UPDATE team SET lived_to = $now WHERE id = $1", team);
    }

    private void Plan(long at, Action deed)
    {
        if (at > from && at <= turn.Now) deeds.Enqueue(deed, (at, deeds.Count));
    }

    /// <summary>Somebody says something now and then, and asks for lives and boosters.</summary>
    private void PlanDays()
    {
        Each(TalkEvery, Draw.TalkAt, at =>
        {
            if (Roll(Draw.Talks, at) < 0.2) Say(at);
        });
        Each(AskForLivesEvery, Draw.AskLivesAt, at => Ask(RowType.AsksForLives, at, 0));
        Each(AskForBoosterEvery, Draw.AskBoosterAt, at =>
            Ask(RowType.AsksForBooster, at, Helping.Boosters[Between(0, Helping.Boosters.Length, Draw.Booster, at)]));
    }

    private void Each(int span, Draw draw, Action<long> deed)
    {
        for (var slot = from / span; slot <= turn.Now / span; slot++)
        {
            var at = (slot * span) + (long)(Roll(draw, slot) * span);
            Plan(at, () => deed(at));
        }
    }

    /// <summary>Rows of people and of simulated members bring others about.</summary>
    private void React(Row row)
    {
        var isPerson = row.Player > Accounts.LastSimulated;
        switch (row.Type)
        {
            case RowType.Talk when isPerson && Roll(Draw.Answers, row.At) < 0.5:
                After(row, Draw.AnswerAt, 20, 90, Answer);
                break;
            case RowType.Joined when isPerson:
                After(row, Draw.GreetAt, 10, 60, at => Say(at, isGreeting: true));
                break;
            case RowType.AsksToJoin when Membership.OwnerOf(turn, team) <= Accounts.LastSimulated:
                var answer = row.At + Between(Times.Minute, (5 * Times.Minute) + 1, Draw.AcceptAt, row.At);
                // Nobody has looked for days, or a clock was wrong: whoever still waits is let in now.
                Plan(answer > from && row.At <= turn.Now ? answer : from + 1, () => Membership.Admit(turn, row.Player, team));
                break;
            case RowType.AsksForLives when isPerson:
                After(row, Draw.HelpAt, Times.Minute, 6 * Times.Minute, at => Help(row, 0, at));
                After(row, Draw.HelpAt, 8 * Times.Minute, 40 * Times.Minute, at => Help(row, 1, at), 1);
                After(row, Draw.HelpAt, Times.Hour, 3 * Times.Hour, at => Help(row, 2, at), 2);
                break;
            case RowType.AsksForBooster when isPerson:
                After(row, Draw.HelpAt, 3 * Times.Minute, 45 * Times.Minute, at => Help(row, 0, at));
                break;
            case RowType.AsksForLives or RowType.AsksForBooster:
                // One after another, slowly enough for a person to be first.
                for (var (helper, since) = (0, 0); helper < Helping.Needed(row.Type); helper++)
                {
                    since += Between(20 * Times.Minute, 90 * Times.Minute, Draw.HelpAt, row.At, helper);
                    var (number, at) = (helper, row.At + since);
                    Plan(at, () => Help(row, number, at));
                }
                break;
        }
    }

    private void After(Row row, Draw draw, int least, int most, Action<long> deed, int number = 0)
    {
        var at = row.At + Between(least, most + 1, draw, row.At, number);
        Plan(at, () => deed(at));
    }

    /// <summary>A person's new team fills up: soon after its founding, then one member a day.</summary>
    private void PlanNewMembers()
    {
        var founded = turn.Value<long>("SELECT made_at FROM team WHERE id = $1", team);
        long[] first = [2 * Times.Minute, 20 * Times.Minute, 2 * Times.Hour];
        foreach (var after in first) Plan(founded + after, () => Join(founded + after));
        for (var day = Math.Max(1, (from - founded) / Times.Day); founded + (day * Times.Day) <= turn.Now; day++)
        {
            var at = founded + (day * Times.Day);
            Plan(at, () => Join(at));
        }
    }

    private void Join(long at)
    {
        if (turn.Value<int>("SELECT count(*) FROM player WHERE team_id = $1", team) >= Math.Min(FullEnough, turn.Options.TeamSize)) return;
        var free = turn.Rows(
            """
            SELECT id FROM player WHERE simulated = 1 AND team_id IS NULL AND asked_team_id IS NULL
            ORDER BY country = (SELECT country FROM team WHERE id = $1) DESC, id LIMIT 6
            """, static row => row.GetInt32(0), team);
        if (free.Count == 0) return;
        var player = free[Between(0, free.Count, Draw.NewMember, at)];
        if (turn.Value<int>("SELECT type FROM team WHERE id = $1", team) == 0) Membership.Enter(turn, player, team, at);
        else Membership.Ask(turn, player, team, at);
    }

    private void Ask(RowType type, long at, int booster)
    {
        if (Speaker(at) is not { } asker) return;
        var id = ChatRow.Write(turn, team, asker.Id, type, at, booster: booster);
        React(new Row(id, type, asker.Id, at));
    }

    private void Help(Row request, int number, long at)
    {
        if (ChatRow.Find(turn, request.Id) is not { } row || row.AcceptedNumber >= row.RequestNumber) return;
        var willing = Members().FindAll(member => member.Id != row.UserId && !row.AcceptedUsers.Contains($"\"{member.Id}\"", StringComparison.Ordinal));
        if (willing.Count > 0) Helping.Add(turn, team, row, willing[Between(0, willing.Count, Draw.Helper, request.At, number)].Id, at);
    }

    private void Answer(long at)
    {
        var hasJustTalked = turn.Value<int>(
            """
            SELECT count(*) FROM message WHERE team_id = $1 AND type = -1 AND player_id <= $2 AND at > $3
              AND text NOT IN (SELECT value FROM json_each($4))
            """, team, Accounts.LastSimulated, at - AnswerPause, Json.Write(People.Greetings)) > 0;
        if (!hasJustTalked) Say(at);
    }

    private void Say(long at, bool isGreeting = false)
    {
        if (Speaker(at) is not { } speaker) return;
        var people = People.Of(speaker.Country);
        // Words that need no translation.
        string[] words = [people.Thanks, "gg", ":)", "+1", ":D", "^^", "<3", "gg!", "3/3 :)", "yum"];
        if (isGreeting) ChatRow.Write(turn, team, speaker.Id, RowType.Talk, at, people.Hello);
        else if (Roll(Draw.Word, at) < 0.5) ChatRow.Write(turn, team, speaker.Id, RowType.Talk, at, words[Between(0, words.Length, Draw.Word, at, 1)]);
        else Sticker(speaker.Id, at);
    }

    private void Sticker(int speaker, long at)
    {
        var sticker = Between(1, 9, Draw.Sticker, at);
        ChatRow.Write(turn, team, speaker, RowType.Talk, at, $"{sticker}", sticker, Between(1, 4, Draw.Sticker, at, 1));
    }

    private Member? Speaker(long at) => Members() is { Count: > 0 } members ? members[Between(0, members.Count, Draw.Speaker, at)] : null;

    private List<Member> Members() => turn.Rows(
        "SELECT id, country FROM player WHERE team_id = $1 AND simulated = 1 ORDER BY id",
        static row => new Member(row.GetInt32(0), row.GetString(1)), team);

    private double Roll(Draw draw, long at) => turn.Dice.Roll(team, (int)draw, at);

    private int Between(int least, int end, Draw draw, long at, int number = 0) => turn.Dice.Between(least, end, team, (int)draw, at, number);

    private static Row ReadRow(SqliteDataReader row) => new(row.GetInt32(0), (RowType)row.GetInt32(1), row.GetInt32(2), row.GetInt64(3));

    private sealed record Row(int Id, RowType Type, int Player, long At);

    private sealed record Member(int Id, string Country);
}
