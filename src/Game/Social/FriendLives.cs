namespace Zestova.Game.Social;

/// <summary>Asks friends for lives, each once a day.</summary>
public sealed class AskHeartController : FriendPanel
{
    public AskHeartController() : base("Friends/Ask", GameSetting.lstInfoFriends.Count == 0 ? "Friends/None" : "Friends/AllAsked") => RefreshData();

    private static string Today => $"{App.Clock.Now:yyyy/MM/dd}";

    private static string KeyOf(string friend) => $"timeask_{friend}";

    private void RefreshData() => Show(GameSetting.lstInfoFriends.Values.Where(static friend => DataUtils.GetString(KeyOf(friend.username)) != Today)
        .Select(static friend => (friend.username, new SocialFriend(friend.username, friend.name), "")));

    protected override void Send(IReadOnlyList<FriendRow> ticked) => APIServerManager.SendPostAPI(new APISocialRequestSend(SocialRequest.Ask, ticked.Select(static row => row.Id)), reply =>
    {
        foreach (var friend in reply.to) DataUtils.SetString(KeyOf(friend), Today);
        if (!IsDestroyed) RefreshData();
    }, RefreshData, owner: this, waiting: true, retry: true);
}

/// <summary>Answers friends who need lives. It costs the player none.</summary>
public sealed class SendHeartController : FriendPanel
{
    // The server may still be forgetting them when it is asked again.
    private readonly HashSet<string> answered = [];

    public SendHeartController() : base("F15", "Friends/NobodyAsks") => RefreshData();

    private void RefreshData() => APIServerManager.SendPostAPI(new APISocialRequests(), reply => Show(reply.requests
        .Where(request => request.Is(SocialRequest.Ask) && request.from is not null && !answered.Contains(request.id)).Select(static request => (request.id, request.from!, Texts.Of("F28")))), owner: this, waiting: true, retry: true);

    protected override void Send(IReadOnlyList<FriendRow> ticked) => APIServerManager.SendPostAPI(new APISocialRequestSend(SocialRequest.Send, ticked.Select(static row => row.Friend.id).Distinct()), reply =>
    {
        foreach (var row in ticked.Where(row => reply.to.Contains(row.Friend.id)))
        {
            answered.Add(row.Id);
            APIServerManager.SendPostAPI(new APISocialRequestDelete(row.Id));
        }
        Show([]);
        RefreshData();
    }, RefreshData, owner: this, waiting: true, retry: true);
}

/// <summary>Takes lives that friends have sent, as many as the player can hold.</summary>
public sealed class AcceptHeartController : FriendPanel
{
    public AcceptHeartController() : base("F29", "Friends/NothingSent") => RefreshData();

    private void RefreshData() => APIServerManager.SendPostAPI(new APISocialRequests(), reply => Show(reply.requests
        .Where(static request => request.Is(SocialRequest.Send) && request.from is not null).Select(static request => (request.id, request.from!, Texts.Of("F11")))), owner: this, waiting: true, retry: true);

    protected override void Send(IReadOnlyList<FriendRow> ticked)
    {
        var room = GameConstan.maxHeart - GameConstan.GetHeart();
        if (room <= 0) TipText.Create("your_heart_is_full");
        Take([.. ticked.Take(Math.Max(0, room))], 0);
    }

    // One after the other: what the last answer has changed is seen before the next question.
    private void Take(IReadOnlyList<FriendRow> rows, int index)
    {
        if (index >= rows.Count)
        {
            RefreshData();
            return;
        }
        APIServerManager.SendPostAPI(new APISocialLifeTake(rows[index].Id), _ => Take(rows, index + 1), RefreshData, owner: this, waiting: true);
    }
}
