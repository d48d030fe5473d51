namespace Zestova.Game.Social;

/// <summary>Asks friends for lives, each once a day.</summary>
public sealed class AskHeartController : FriendPanel
{
    private const string Start = PlayerPrefKey.timeask;

    public AskHeartController() : base("Friends/Ask", GameSetting.lstInfoFriends.Count == 0 ? "Friends/None" : "Friends/AllAsked")
    {
        foreach (var old in App.Preferences.Keys.Where(IsOld).ToArray()) DataUtils.DeleteKey(old);
        Show(GameSetting.lstInfoFriends.Values.Where(static friend => DataUtils.GetString(KeyOf(friend.username)) != Today)
            .Select(static friend => (friend.username, new SocialFriend(friend.username, friend.name))), hasDeeds: true);
    }

    private static string Today => $"{App.Clock.Now:yyyy/MM/dd}";

    private static string KeyOf(string friend) => Start + friend;

    private static bool IsOld(string key) => key.StartsWith(Start, StringComparison.Ordinal) && DataUtils.GetString(key) != Today;

    protected override void Send(IReadOnlyList<FriendRow> chosen) =>
        APIServerManager.SendPostAPI(new APISocialRequestSend(SocialRequest.Ask, chosen.Select(static row => row.Id)), reply =>
        {
            foreach (var friend in chosen.Where(row => reply.to.Contains(row.Id))) DataUtils.SetString(KeyOf(friend.Id), Today);
            Remove(reply.to);
        }, waiting: true, retry: true);
}

/// <summary>What friends have written, of one kind. As long as there is nothing, it looks again now and then.</summary>
public abstract class RequestPanel : FriendPanel
{
    private const float Pause = 10;

    private readonly string type;
    private readonly HashSet<string> answered = [];
    private Action? loaded;

    /// <param name="type">What they ask for, or have sent.</param>
    protected RequestPanel(string type, string button, string whenEmpty, string? each = null) : base(button, whenEmpty, each)
    {
        this.type = type;
        Load(isAwaited: true);
        Every(Pause, () =>
        {
            if (IsEmpty && IsAwake) Load(isAwaited: false);
        });
    }

    /// <summary>Covers the social screen with it as soon as the answer is there.</summary>
    public override void Open() => loaded = base.Open;

    /// <summary>They are done with. The server may still be forgetting them when it is asked again.</summary>
    protected void Forget(IReadOnlyCollection<string> requests)
    {
        answered.UnionWith(requests);
        Remove(requests);
    }

    private void Load(bool isAwaited) => APIServerManager.SendPostAPI(new APISocialRequests(), reply =>
    {
        if (!IsEmpty) return;
        Show(reply.requests.Where(request => request.Is(type) && request.from is not null && !answered.Contains(request.id))
            .Select(static request => (request.id, request.from!)));
        loaded?.Invoke();
        loaded = null;
    }, owner: this, waiting: isAwaited, retry: isAwaited);
}

/// <summary>Answers friends who need lives. It costs the player none.</summary>
public sealed class SendHeartController() : RequestPanel(SocialRequest.Ask, "F15", "Friends/NobodyAsks")
{
    protected override void Send(IReadOnlyList<FriendRow> chosen) =>
        APIServerManager.SendPostAPI(new APISocialRequestSend(SocialRequest.Send, chosen.Select(static row => row.Friend.id).Distinct()), reply =>
        {
            List<string> helped = [.. chosen.Where(row => reply.to.Contains(row.Friend.id)).Select(static row => row.Id)];
            foreach (var request in helped) APIServerManager.SendPostAPI(new APISocialRequestDelete(request));
            Forget(helped);
        }, waiting: true, retry: true);
}

/// <summary>Takes lives that friends have sent, one by one or as many as the player can hold.</summary>
public sealed class AcceptHeartController() : RequestPanel(SocialRequest.Send, "Friends/CollectAll", "Friends/NothingSent", each: "F29")
{
    protected override void SendOne(FriendRow row)
    {
        if (ManagerHeart.IsFull) TipText.Create("your_heart_is_full", row.FindFirst<TextButton>());
        else base.SendOne(row);
    }

    protected override void Send(IReadOnlyList<FriendRow> chosen)
    {
        var room = GameConstan.maxHeart - GameConstan.GetHeart();
        if (room <= 0) UIWarningFullHeart.Open();
        foreach (var row in chosen.Take(Math.Max(0, room)))
        {
            var life = new APISocialLifeTake(row.Id);
            APIServerManager.SendPostAPI(life, reply =>
            {
                if (IsDestroyed)
                {
                    Unseen.Add(life.Paid);
                    return;
                }
                OnItsWay.Add(this, life.Paid);
                // The row goes at once, the life flies on.
                if (life.Paid.Count > 0) row.AddChild(new ItemRewardPopup(REWARD_TYPE.Heart, 1)).FlyCopy();
                // Also one that isn't there any more, or was paid before this answer. After any other "no" it still waits.
                if (reply.status is "0" or "4" or "") Forget([row.Id]);
                else TipText.CreateSocialError("Social/UNEXPECTED_ERROR_MSG", row.FindFirst<TextButton>());
            }, waiting: true, retry: true);
        }
    }
}
