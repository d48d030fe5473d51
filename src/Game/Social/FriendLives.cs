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
    }, waiting: true, retry: true);
}

/// <summary>What friends have written, of one kind. As long as there is nothing, it looks again now and then.</summary>
public abstract class RequestPanel : FriendPanel
{
    private const float Pause = 10;

    private readonly string type, text;
    private readonly HashSet<string> answered = [];

    /// <param name="type">What they ask for, or have sent.</param>
    /// <param name="text">What is said about it.</param>
    protected RequestPanel(string type, string text, string button, string whenEmpty) : base(button, whenEmpty)
    {
        (this.type, this.text) = (type, text);
        RefreshData();
        Every(Pause, () =>
        {
            if (IsEmpty) Load(isAwaited: false);
        });
    }

    protected void RefreshData() => Load(isAwaited: true);

    /// <summary>It is done with. The server may still be forgetting it when it is asked again.</summary>
    protected void Forget(string request)
    {
        answered.Add(request);
        APIServerManager.SendPostAPI(new APISocialRequestDelete(request));
    }

    private void Load(bool isAwaited) => APIServerManager.SendPostAPI(new APISocialRequests(), reply =>
    {
        // Nobody's ticks are lost to an answer that comes late.
        if (isAwaited || IsEmpty) Show(reply.requests.Where(request => request.Is(type) && request.from is not null && !answered.Contains(request.id)).Select(request => (request.id, request.from!, Texts.Of(text))));
    }, owner: this, waiting: isAwaited, retry: isAwaited);
}

/// <summary>Answers friends who need lives. It costs the player none.</summary>
public sealed class SendHeartController() : RequestPanel(SocialRequest.Ask, "F28", "F15", "Friends/NobodyAsks")
{
    protected override void Send(IReadOnlyList<FriendRow> ticked) => APIServerManager.SendPostAPI(new APISocialRequestSend(SocialRequest.Send, ticked.Select(static row => row.Friend.id).Distinct()), reply =>
    {
        foreach (var row in ticked.Where(row => reply.to.Contains(row.Friend.id))) Forget(row.Id);
        if (IsDestroyed) return;
        Show([]);
        RefreshData();
    }, waiting: true, retry: true);
}

/// <summary>Takes lives that friends have sent, as many as the player can hold.</summary>
public sealed class AcceptHeartController() : RequestPanel(SocialRequest.Send, "F11", "F29", "Friends/NothingSent")
{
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
        APIServerManager.SendPostAPI(new APISocialLifeTake(rows[index].Id), _ => Take(rows, index + 1), owner: this, waiting: true, retry: true);
    }
}
