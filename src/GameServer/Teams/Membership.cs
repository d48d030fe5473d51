namespace Zestova.GameServer.Teams;

/// <summary>Founding, joining and leaving. A player is in one team, or waits for one; what a player may do follows from the records alone.</summary>
internal static class Membership
{
    /// <summary>UTF-16 units that the letters of a name may take.</summary>
    public const int MostOfName = 4 * LongestName;

    private const int ShortestName = 3, LongestName = 12, LongestDescription = 200, FirstBadge = 1000, LastBadge = 1210202020;

    public static readonly Operation[] Operations =
    [
        new("team_create", Found) { Once = true },
        new("team_edit", Edit),
        new("team_join", Join),
        new("team_leave", Leave),
        new("team_request_cancel", Cancel),
        new("team_request_accept", Accept),
        new("team_request_reject", Reject),
    ];

    /// <summary>The asker's team, or 0.</summary>
    public static int TeamOf(Turn turn) => turn.Value<int>("SELECT team_id FROM player WHERE id = $1", turn.Me);

    public static int OwnerOf(Turn turn, int team) => turn.Value<int>("SELECT owner_id FROM team WHERE id = $1", team);

    public static Refusal NoSuchTeam() => new(Why.NoSuchThing, "no such team");

    public static void Enter(Turn turn, int player, int team, long at)
    {
        turn.Run("UPDATE player SET team_id = $1, team_since = $2, asked_team_id = NULL WHERE id = $3", team, at, player);
        ChatRow.Write(turn, team, player, RowType.Joined, at);
    }

    /// <summary>Waits for the owner's answer.</summary>
    public static void Ask(Turn turn, int player, int team, long at)
    {
        turn.Run("UPDATE player SET asked_team_id = $1 WHERE id = $2", team, player);
        ChatRow.Write(turn, team, player, RowType.AsksToJoin, at);
    }

    /// <summary>Lets in whoever waits; a full team turns him away.</summary>
    public static bool Admit(Turn turn, int player, int team)
    {
        if (IsFull(turn, team))
        {
            TurnAway(turn, player, team);
            return false;
        }
        EndRequest(turn, player);
        Enter(turn, player, team, turn.Now);
        turn.Tell([player], "team_accept_request_join_result", new { TeamId = team });
        return true;
    }

    private static object Found(Turn turn, Form form)
    {
        if (TeamOf(turn) != 0) throw new Refusal(Why.NotNow, "already in a team");
        var about = About.Read(turn, form);
        EndRequest(turn, turn.Me);
        var team = turn.Value<int>(
            """
            INSERT INTO team(name, name_key, badge, type, description, require_star, owner_id, country, made_at, lived_to, once_id)
            VALUES ($1, $2, $3, $4, $5, $6, $7, (SELECT country FROM player WHERE id = $7), $now, $now, $8) RETURNING id
            """, about.Name, about.Name.ToUpperInvariant(), about.Badge, about.Type, about.Description, about.Stars, turn.Me, Once.Id(form));
        turn.Run("UPDATE player SET team_id = $1, team_since = $now WHERE id = $2", team, turn.Me);
        return Json.Empty;
    }

    private static object Edit(Turn turn, Form form)
    {
        var team = Owned(turn, form);
        var about = About.Read(turn, form, team);
        CountChange(turn);
        turn.Run("UPDATE team SET name = $1, name_key = $2, badge = $3, type = $4, description = $5, require_star = $6 WHERE id = $7",
            about.Name, about.Name.ToUpperInvariant(), about.Badge, about.Type, about.Description, about.Stars, team);
        ChatRow.TellTeam(turn, team, "team_edit_result", Json.Empty);
        return Json.Empty;
    }

    private static object Join(Turn turn, Form form)
    {
        var team = form.Number("team_id");
        if (OwnerOf(turn, team) == 0) throw NoSuchTeam();
        // The owner may just have let him in.
        TeamLife.CatchUp(turn, team);
        if (TeamOf(turn) != 0) throw new Refusal(Why.NotNow, "already in a team");
        if (IsFull(turn, team)) throw new Refusal(Why.NotNow, "the team is full");
        CountChange(turn);
        EndRequest(turn, turn.Me);
        if (turn.Value<int>("SELECT type FROM team WHERE id = $1", team) == 0) Enter(turn, turn.Me, team, turn.Now);
        else Ask(turn, turn.Me, team, turn.Now);
        return Json.Empty;
    }

    private static object Leave(Turn turn, Form form)
    {
        var team = form.Number("team_id");
        if (team == 0 || team != TeamOf(turn)) throw new Refusal(Why.NotNow, "not a member");
        TeamLife.CatchUp(turn, team);
        ChatRow.Remove(turn, team, turn.Me, RowType.AsksForLives, RowType.AsksForBooster);
        turn.Run("UPDATE player SET team_id = NULL, team_since = NULL WHERE id = $1", turn.Me);
        // Whoever has been there longest follows, people before simulated members.
        var next = turn.Value<int>("SELECT id FROM player WHERE team_id = $1 ORDER BY simulated, team_since, id LIMIT 1", team);
        if (next == 0)
        {
            Close(turn, team);
            return Json.Empty;
        }
        turn.Run("UPDATE team SET owner_id = $1 WHERE id = $2 AND owner_id = $3", next, team, turn.Me);
        ChatRow.Write(turn, team, turn.Me, RowType.Left, turn.Now);
        return Json.Empty;
    }

    private static void Close(Turn turn, int team)
    {
        var waiting = turn.Rows("SELECT id FROM player WHERE asked_team_id = $1", static row => row.GetInt32(0), team);
        turn.Run("UPDATE player SET asked_team_id = NULL WHERE asked_team_id = $1", team);
        turn.Run("DELETE FROM message WHERE team_id = $1", team);
        turn.Run("DELETE FROM team WHERE id = $1", team);
        turn.Tell(waiting, "team_reject_request_join_result", new { TeamId = team });
    }

    private static object Cancel(Turn turn, Form form)
    {
        if (!Waits(turn, turn.Me, form.Number("team_id"))) throw new Refusal(Why.NotNow, "no request");
        EndRequest(turn, turn.Me);
        return Json.Empty;
    }

    private static object Accept(Turn turn, Form form)
    {
        var (team, player) = (Owned(turn, form), form.Number("user_id_request"));
        TeamLife.CatchUp(turn, team);
        if (!Waits(turn, player, team)) throw new Refusal(Why.NotNow, "doesn't wait any longer");
        // Returned, not thrown: that he was turned away stays written.
        return Admit(turn, player, team) ? Json.Empty : new Refusal(Why.NotNow, "the team is full");
    }

    private static object Reject(Turn turn, Form form)
    {
        var (team, player) = (Owned(turn, form), form.Number("user_id_request"));
        if (!Waits(turn, player, team)) throw new Refusal(Why.NotNow, "doesn't wait any longer");
        TurnAway(turn, player, team);
        return Json.Empty;
    }

    // Each change makes the games of the whole team ask for it anew, and no game gets more than so many answers in a while.
    private static void CountChange(Turn turn)
    {
        if (!turn.World.TeamChanges.Allows($"{turn.Me}")) throw new Refusal(Why.NotNow, "too many changes");
    }

    private static void TurnAway(Turn turn, int player, int team)
    {
        EndRequest(turn, player);
        turn.Tell([player], "team_reject_request_join_result", new { TeamId = team });
    }

    private static bool IsFull(Turn turn, int team) => turn.Value<int>("SELECT count(*) FROM player WHERE team_id = $1", team) >= turn.Options.TeamSize;

    private static bool Waits(Turn turn, int player, int team) =>
        team != 0 && turn.Value<int>("SELECT asked_team_id FROM player WHERE id = $1", player) == team;

    /// <summary>Answered or withdrawn; the owner's chat forgets it.</summary>
    private static void EndRequest(Turn turn, int player)
    {
        var team = turn.Value<int>("SELECT asked_team_id FROM player WHERE id = $1", player);
        if (team == 0) return;
        turn.Run("UPDATE player SET asked_team_id = NULL WHERE id = $1", player);
        ChatRow.Remove(turn, team, player, RowType.AsksToJoin, RowType.AsksToJoin);
    }

    private static int Owned(Turn turn, Form form)
    {
        var team = form.Number("team_id");
        var owner = OwnerOf(turn, team);
        if (owner == 0) throw NoSuchTeam();
        return owner == turn.Me ? team : throw new Refusal(Why.OwnerOnly, "only the owner may");
    }

    /// <summary>What an owner decides about a team.</summary>
    private sealed record About(string Name, int Badge, int Type, string Description, int Stars)
    {
        public static About Read(Turn turn, Form form, int team = 0)
        {
            var text = Clean.Text(form.Text("team_description"), 4 * LongestDescription);
            if (Letters(text) is { Length: > LongestDescription } letters) text = text[..letters[LongestDescription]];
            var about = new About(
                // Read beyond its end: a long name is refused, not cut.
                Clean.Text(form.Text("team_name"), 2 * MostOfName), form.Number("team_avatar_id", FirstBadge, LastBadge),
                form.Number("team_type", 0, 1), text, form.Number("require_star", 0, Shown.MostStars));
            var bearer = turn.Value<int>("SELECT id FROM team WHERE name_key = $1", about.Name.ToUpperInvariant());
            return (bearer == 0 || bearer == team) && about.Name.Length is >= ShortestName and <= MostOfName && Letters(about.Name).Length <= LongestName
                ? about
                : throw new Refusal(Why.NameTaken, "this name can't be had");
        }

        // Where each begins, as their writer counts them: a Thai letter with its marks is one, and so is an emoji.
        private static int[] Letters(string text) => StringInfo.ParseCombiningCharacters(text);
    }
}
