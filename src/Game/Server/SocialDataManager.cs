namespace Zestova.Game.Server;

/// <summary>The player's team, and what the game has heard of other teams and players. It loads itself after every login and whenever the team has changed.</summary>
public sealed class SocialDataManager : SingletonPersistent<SocialDataManager>
{
    private static Dictionary<int, TeamData> dictTeamDatas = [];
    private static Dictionary<int, MemberData> dictMemberDatas = [];

    private TeamData? m_teamData;

    /// <summary>The player's team, or the one that the player waits for (its join_status says which); null as long as nothing is known.</summary>
    public TeamData? teamData
    {
        get => m_teamData;
        set
        {
            prevTeamData = m_teamData;
            m_teamData = value;
            if (value is { join_status: 0 }) MyFirebaseTracking.SetUserProperties("TEAM_ID", value.id.ToString());
        }
    }

    /// <summary>What it was before.</summary>
    public TeamData? prevTeamData { get; private set; }

    public List<MemberData> memberDatas { get; private set; } = [];

    /// <summary>The player's team, or null.</summary>
    public static TeamData? GetMyTeamData() => Instance?.teamData;

    public bool IsJoinTeam() => teamData is { join_status: 0 };

    /// <summary>The player has left.</summary>
    public void ResetData() => teamData = new TeamData();

    /// <summary>Asks for the player's team again. Without a connection nothing changes, and nobody is called.</summary>
    /// <param name="raiseEvent">Whether the chat follows: <see cref="EventManager.onTeamDataEvent"/>.</param>
    public void LoadTeamDatas(Action? callBack = null, bool raiseEvent = true) => APIServerManager.SendPostAPI(new APITeamMe(), reply =>
    {
        teamData = reply.IsSucessRequest() && reply.teamDatas is { } found ? found : new TeamData();
        memberDatas = reply.memberDatas;
        if (m_teamData!.join_status != 1) KeepTeam(IsJoinTeam() ? m_teamData : new TeamData());
        if (raiseEvent) EventManager.RaiseTeamDataEvent(IsJoinTeam() ? prevTeamData : null, IsJoinTeam() ? teamData : null);
        callBack?.Invoke();
    });

    /// <summary>Hands out another team, if the game has heard of it.</summary>
    public void GetTeamData(int teamId, Action<TeamData> callBack)
    {
        if (dictTeamDatas.TryGetValue(teamId, out var team)) callBack(team);
    }

    public void GetUserData(int userId, Action<MemberData> callBack)
    {
        if (dictMemberDatas.TryGetValue(userId, out var member)) callBack(member);
    }

    /// <summary>Asks for those teams that the game hasn't heard of.</summary>
    /// <param name="known">Called when there were some, and they are known now.</param>
    public void GetTeamDataList(IEnumerable<int> teamIds, Action? known = null)
    {
        var missing = teamIds.Where(static id => id > 0 && !dictTeamDatas.ContainsKey(id)).Distinct().ToList();
        if (missing.Count == 0) return;
        APIServerManager.SendPostAPI(new APITeamInfoGetList(missing), reply =>
        {
            foreach (var (id, team) in reply.teamDatas) dictTeamDatas[id] = team;
            known?.Invoke();
        });
    }

    public void GetMemberDataList(IEnumerable<int> ids)
    {
        var missing = ids.Where(static id => !dictMemberDatas.ContainsKey(id)).Distinct().ToList();
        if (missing.Count == 0) return;
        APIServerManager.SendPostAPI(new APIUserInfoGetList(missing), static reply =>
        {
            foreach (var (id, member) in reply.memberData) dictMemberDatas[id] = member;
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
        EventManager.onUserChangeProfile += ReloadMyProfileData;
        Afterwards(() =>
        {
            EventManager.onAfterLoginEvent -= OnAfterLogin;
            EventManager.onAfterChooseDataEvent -= Load;
            EventManager.onAcceptOrRejectEvent -= OnAcceptOrReject;
            EventManager.onTeamEditEvent -= OnTeamEdit;
            EventManager.onLogoutEvent -= Forget;
            EventManager.onUserChangeProfile -= ReloadMyProfileData;
        });
    }

    private static void KeepTeam(TeamData team)
    {
        DataLoginUtils.SyncTeamId = team.id;
        (DataManager.m_DataSocial.avatarTeamId, DataManager.m_DataSocial.teamName) = (team.avatar_id, team.name);
    }

    private static void Forget() => (dictTeamDatas, dictMemberDatas) = ([], []);

    private static void ReloadMyProfileData()
    {
        var (id, profile) = (DataLoginUtils.SyncUserId, GameSetting.OwnProfile);
        if (dictMemberDatas.TryGetValue(id, out var own)) dictMemberDatas[id] = own with { name = profile.fullname, avatar_id = profile.avatar_id, avatar_url = profile.avatar_url };
    }

    private void Load() => LoadTeamDatas();

    private void OnAfterLogin(bool result, bool loginCloud)
    {
        if (result) LoadTeamDatas();
    }

    private void OnAcceptOrReject(bool accept) => LoadTeamDatas();

    // The owner's own screen loads it itself.
    private void OnTeamEdit()
    {
        if (teamData?.owner_id != DataLoginUtils.SyncUserId) LoadTeamDatas(static () => UISocialHandle.Instance?.RefreshTeam(), raiseEvent: false);
    }
}
