using System.Text.Json;

namespace Zestova.Game.Social;

/// <summary>The player's friends at the social network.</summary>
public sealed class APISocialFriends() : APIBase<APISocialFriendsResult>("social_friend_get_list");

public sealed class APISocialFriendsResult : APIResultBase
{
    public List<SocialFriend> friends { get; private set; } = [];

    protected override void Read() => friends = Get<List<SocialFriend>>() ?? [];
}

public sealed record SocialFriend(string id = "", string name = "");

/// <summary>What friends ask for and what they have sent.</summary>
public sealed class APISocialRequests() : APIBase<APISocialRequestsResult>("social_request_get_list");

public sealed class APISocialRequestsResult : APIResultBase
{
    public List<SocialRequest> requests { get; private set; } = [];

    protected override void Read() => requests = Get<List<SocialRequest>>() ?? [];
}

/// <param name="data">A text that holds JSON: the type, "ask_lives" or "send_lives".</param>
public sealed record SocialRequest(string id = "", string data = "", SocialFriend? from = null)
{
    public const string Ask = "ask_lives", Send = "send_lives";

    public bool Is(string type) => data.Contains($"\"{type}\"", StringComparison.Ordinal);
}

/// <summary>Asks friends for lives, or sends them some.</summary>
public sealed class APISocialRequestSend : APIBase<APISocialRequestSendResult>
{
    public APISocialRequestSend(string type, IEnumerable<string> to) : base("social_request_send")
    {
        AddField("type", type);
        AddField("to", JsonSerializer.Serialize(to));
    }
}

public sealed class APISocialRequestSendResult : APIResultBase
{
    /// <summary>Whom it has reached.</summary>
    public string[] to { get; private set; } = [];

    protected override void Read() => to = Get<Reached>()?.to.Split(',', StringSplitOptions.RemoveEmptyEntries) ?? [];

    private sealed record Reached(string to = "");
}

/// <summary>Takes a request off the list that was answered.</summary>
public sealed class APISocialRequestDelete : APIBase<APIResultBase>
{
    public APISocialRequestDelete(string id) : base("social_request_delete") => AddField("request_id", id);
}

/// <summary>Takes a life that a friend has sent: the player gets it once the request is gone from the server's list, and never twice.</summary>
public sealed class APISocialLifeTake() : APIOnce<APIResultBase>("social_request_delete")
{
    public APISocialLifeTake(string id) : this() => AddField("request_id", id);

    /// <summary>What was paid, to show it.</summary>
    public IReadOnlyList<Prize> Paid { get; private set; } = [];

    // It isn't lost when the player's own have grown back meanwhile.
    protected override void Pay(APIResultBase reply) =>
        Paid = [(REWARD_TYPE.Heart, Rewards.Grant(REWARD_TYPE.Heart, 1, "Requets", raisesMaximum: ManagerHeart.IsFull))];

    // The player does something else by now: the map shows what he has got.
    protected override void AskAgain() => APIServerManager.SendPostAPI(this, _ => Unseen.Add(Paid));
}
