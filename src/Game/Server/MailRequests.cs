using System.Text.Json;

namespace Zestova.Game.Server;

/// <summary>The player's letters, newest first.</summary>
public sealed class APIEmailGetList() : APIBase<APIEmailGetListResult>("email_user_get_list");

public sealed class APIEmailGetListResult : APIResultBase
{
    public List<EmailData> datas { get; private set; } = [];

    protected override void Read() => datas = Get<List<EmailData>>() ?? [];
}

/// <summary>The player has opened a letter.</summary>
public sealed class APIEmailRead : APIBase<APIResultBase>
{
    public APIEmailRead(int mail) : base("email_user_read") => AddField("email_id", mail);
}

/// <summary>Takes a letter's gift: the server allows it once, then it is paid.</summary>
public sealed class APIUserClaimGift() : APIOnce<APIResultBase>("email_user_claim_gift")
{
    /// <param name="gift">What the letter says. If a video has doubled it by the time of the answer, twice as much is paid.</param>
    public APIUserClaimGift(int mail, IEnumerable<GameRewardItem> gift) : this()
    {
        AddField("email_id", mail);
        Note = JsonSerializer.Serialize(gift, APIResultBase.Json);
    }

    /// <summary>What was paid, to show it.</summary>
    public IReadOnlyList<Prize> Paid { get; private set; } = [];

    private int Letter => int.Parse(data.First(static entry => entry.Key == "email_id").Value);

    protected override void Pay(APIResultBase reply)
    {
        Mails.Claimed.Add(Letter);
        Paid = Grant(Mails.GiftOf(Letter, JsonSerializer.Deserialize<List<GameRewardItem>>(Note, APIResultBase.Json)!));
    }

    // The player does something else by now: the map shows what he has got.
    protected override void AskAgain() => APIServerManager.SendPostAPI(this, _ => Mails.Arrived(Paid));

    // Lives that were won don't get lost when others have grown back meanwhile.
    internal static IReadOnlyList<Prize> Grant(IReadOnlyCollection<GameRewardItem> gift) =>
    [
        .. gift.Select(static item => item.Prize)
            .Select(prize => prize with { Amount = Rewards.Grant(prize.Kind, prize.Amount, Source(prize.Kind, gift.Count), prize.World, ManagerHeart.IsFull) })
            .Where(static prize => prize.Amount > 0),
    ];

    // What the log calls it. Lives that come alone are a friend's.
    private static string Source(REWARD_TYPE kind, int gifts) => kind switch
    {
        REWARD_TYPE.Gems => "Email_Gift",
        REWARD_TYPE.Heart => gifts == 1 ? "Social" : "Email",
        _ => "Reward_Email",
    };

    // It was taken before or is too old, or there is no such letter. After any other "no" it is still there.
    protected override void Refuse(APIResultBase reply)
    {
        if (reply.status is "1" or "4") Mails.Gone.Add(Letter);
    }
}

/// <summary>One reward of a list that the server has written.</summary>
/// <param name="type">A <see cref="REWARD_TYPE"/>.</param>
/// <param name="map_id">The world whose coins or keys grow; the current one's coins if there is no such world.</param>
public sealed record GameRewardItem(int type, int quantity, int map_id = 1)
{
    internal Prize Prize => new Prize((REWARD_TYPE)type, quantity).In(GameWorld.Of(map_id)?.Number);
}
