namespace Zestova.Game.Server;

/// <summary>
/// The player's team, and what the server has told of other teams and players. The team is loaded again when others have changed it;
/// after the player's own changes call <see cref="LoadTeamDatas"/>.
/// </summary>
public sealed class SocialDataManager : SingletonPersistent<SocialDataManager>
{
    private const float Pause = 3, ShortPause = 0.5f;

    private static readonly Known<TeamNews> told = new(Until.NextAccount);

    // For the player's team.
    private Questions questions;

    /// <summary>The player's team (join_status 0), or the one he waits to join (1). Its id is 0 when there is none; null until the server answers.</summary>
    public TeamData? teamData
    {
        get => told.Now.Own;
        set
        {
            (told.Now.Former, told.Now.Own) = (told.Now.Own, value);
            if (value is { join_status: 0 }) MyFirebaseTracking.SetUserProperties("TEAM_ID", value.id.ToString());
        }
    }

    /// <summary>The team before <see cref="teamData"/> was last set.</summary>
    public TeamData? prevTeamData => told.Now.Former;

    public List<MemberData> memberDatas => told.Now.Members;

    public static TeamData? GetMyTeamData() => Instance?.teamData;

    /// <summary>Whether the player has a team, and it is his own.</summary>
    public static bool IsLeader => GetMyTeamData() is { join_status: 0 } own && own.owner_id == DataLoginUtils.SyncUserId;

    public bool IsJoinTeam() => teamData is { join_status: 0 };

    /// <summary>Whom the player has let into his team, but <see cref="teamData"/> doesn't count yet.</summary>
    internal HashSet<int> Newcomers => told.Now.Newcomers;

    /// <summary>Whether the player's team has no place for anybody else.</summary>
    public bool IsFull => teamData?.member + Newcomers.Count >= Table.CreateTeam.Value.Member;

    /// <summary>The team that has turned the player away, until a screen has told him so.</summary>
    public ref TeamData? Refusal => ref told.Now.Refusal;

    /// <summary>The player has left, or waits no longer.</summary>
    public void ResetData() => teamData = new TeamData();

    /// <summary>
    /// Asks for the player's team again; chat and screens follow by <see cref="EventManager.onTeamDataEvent"/>.
    /// Without a connection nothing changes, and nobody is called.
    /// </summary>
    public void LoadTeamDatas(Action? callBack = null)
    {
        var question = questions.Ask();
        int[] counted = [.. Newcomers];
        APIServerManager.SendPostAPI(new APITeamMe(), reply =>
        {
            if (questions.Hear(question)) Take(reply, counted);
            callBack?.Invoke();
        }, () =>
        {
            // Without the chat's connection, the next one loads the team. While there is one, only this question was lost.
            if (GameSocketManager.Instance is { IsOpen: true } && questions.IsNewest(question)) After(Pause, Load);
        });
    }

    /// <summary>Hands out a team, the player's own or another, if the game has heard of it.</summary>
    public void GetTeamData(int teamId, Action<TeamData> callBack)
    {
        if (IsJoinTeam() && teamData!.id == teamId) callBack(teamData);
        else if (told.Now.Teams.TryGetValue(teamId, out var team)) callBack(team);
    }

    /// <summary>Asks for those teams that the game hasn't heard of.</summary>
    /// <param name="known">Called when there were some, and they are known now.</param>
    public void GetTeamDataList(IEnumerable<int> teamIds, Action? known = null)
    {
        var missing = teamIds.Where(static id => id > 0 && !told.Now.Teams.ContainsKey(id)).Distinct().ToList();
        if (missing.Count == 0)
        {
            NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.TEAM_DATA_LOAD);
            return;
        }
        APIServerManager.SendPostAPI(new APITeamInfoGetList(missing), reply =>
        {
            foreach (var (id, team) in reply.teamDatas) told.Now.Teams[id] = team;
            NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.TEAM_DATA_LOAD);
            known?.Invoke();
        });
    }

    /// <summary>Changes what other players see.</summary>
    /// <param name="changed">Called when the server knows it.</param>
    public static void ChangeProfile(int idAvatar, string fullname, string avatarUrl, Action? changed = null) =>
        GameSetting.SendProfile(GameSetting.OwnProfile with { avatar_id = idAvatar, fullname = fullname, avatar_url = avatarUrl }, changed);

    protected override void Created()
    {
        base.Created();
        if (Instance != this) return;
        EventManager.onAfterLoginEvent += OnAfterLogin;
        EventManager.onAfterChooseDataEvent += Load;
        EventManager.onAcceptOrRejectEvent += OnAcceptOrReject;
        EventManager.onTeamEditEvent += OnTeamEdit;
        EventManager.onLogoutEvent += Forget;
        EventManager.onNewMsgRecieveEvent += OnMessage;
        Afterwards(() =>
        {
            EventManager.onAfterLoginEvent -= OnAfterLogin;
            EventManager.onAfterChooseDataEvent -= Load;
            EventManager.onAcceptOrRejectEvent -= OnAcceptOrReject;
            EventManager.onTeamEditEvent -= OnTeamEdit;
            EventManager.onLogoutEvent -= Forget;
            EventManager.onNewMsgRecieveEvent -= OnMessage;
        });
    }

    private static void KeepTeam(TeamData team)
    {
        DataLoginUtils.SyncTeamId = team.id;
        (DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName) = (team.avatar_id, team.name);
    }

    /// <param name="counted">Newcomers whom the answer counts, unless they have left again.</param>
    private void Take(APITeamMeResult reply, int[] counted)
    {
        teamData = reply.IsSucessRequest() && reply.teamDatas is { } found ? found : new TeamData();
        told.Now.Members = reply.memberDatas;
        Newcomers.ExceptWith(counted);
        // While the player waits to be let in, he has no team.
        KeepTeam(IsJoinTeam() ? teamData : new TeamData());
        if (prevTeamData is { join_status: 1 }) Refusal = teamData.id == 0 ? prevTeamData : null;
        APICreateTeam.Settle(reply.once_id);
        EventManager.RaiseTeamDataEvent(IsJoinTeam() ? prevTeamData : null, IsJoinTeam() ? teamData : null);
    }

    // Another player is here now. Answers to the former one's questions that are still on their way count as old.
    private void Forget()
    {
        questions.Forget();
        KeepTeam(new TeamData());
    }

    private void Load() => LoadTeamDatas();

    private void OnAfterLogin(bool result, bool loginCloud)
    {
        if (result) LoadTeamDatas();
    }

    private void OnAcceptOrReject(bool accept) => LoadTeamDatas();

    private void OnTeamEdit() => LoadTeamDatas();

    // When the owner leaves, another member becomes the owner. However many come and go, the game asks only now and then:
    // the server gives it only so many answers in a while, and its save needs one, too.
    private void OnMessage(MessageData message)
    {
        if (!IsWaiting(Load) && message.Kind is MessageKind.Joined or MessageKind.Left) After(ShortPause, Load);
    }

    private sealed class TeamNews
    {
        public readonly Dictionary<int, TeamData> Teams = [];
        public readonly HashSet<int> Newcomers = [];
        public List<MemberData> Members = [];
        public TeamData? Own, Former, Refusal;
    }
}
