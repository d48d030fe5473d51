namespace Zestova.Game.Server;

/// <summary>The player's letters as the game knows them. Open screens hear <see cref="EventManager.onMailEvent"/> when others come.</summary>
public static class Mails
{
    // What a video has doubled is kept until the player takes it, whenever that is.
    private const string Doubled = PlayerPrefKey.MailsDoubled;

    private const int MostDoubled = 50;

    private static readonly Known<HashSet<int>> claimed = new(Until.NextAccount), gone = new(Until.NextAccount);

    private static Questions questions;

    /// <summary>What the mail box shows. Lives from team mates wait in the social screen.</summary>
    public static IEnumerable<EmailData> InBox => (GameSetting.datas ?? []).Where(static mail =>
        mail is { email_type: EMAIL_TYPE.NORMAL or EMAIL_TYPE.IMPORTANT } or { email_type: EMAIL_TYPE.GIFT, gift: not null, IsLifeFromMate: false });

    /// <summary>How many letters the player has, without lives from team mates; also kinds that the box doesn't list.</summary>
    public static int Number => (GameSetting.datas ?? []).Count(static mail => !mail.IsLifeFromMate);

    /// <summary>Lives from team mates that the player hasn't taken yet.</summary>
    public static IEnumerable<EmailData> Lives => (GameSetting.datas ?? []).Where(static mail => mail.IsLives && !IsClaimed(mail));

    /// <summary>How many of them he can take now: the number on the ways there.</summary>
    public static int LivesWaiting => Lives.Count(static mail => Obstacle(mail) is null);

    /// <summary>Letters that the player hasn't opened, or whose gift he can take: the badge of the map's button.</summary>
    public static int Waiting => InBox.Count(static mail =>
        mail.is_read == 0 || (Obstacle(mail) is null && mail.ParseRewards() is { Count: > 0 } && !IsClaimed(mail)));

    /// <summary>Letters whose gift was paid here.</summary>
    internal static HashSet<int> Claimed => claimed.Now;

    /// <summary>Letters whose gift the server no longer gives: it was taken on another computer, or is too old.</summary>
    internal static HashSet<int> Gone => gone.Now;

    /// <summary>Fetches them.</summary>
    /// <param name="isAwaited">The player wants to see them now: without an answer he is told.</param>
    public static void Load(bool isAwaited = false)
    {
        var question = questions.Ask();
        APIServerManager.SendPostAPI(new APIEmailGetList(), reply =>
        {
            if (!reply.IsSucessRequest() || !questions.Hear(question)) return;
            GameSetting.datas = reply.datas;
            EventManager.RaiseMailEvent();
        }, waiting: isAwaited, retry: isAwaited);
    }

    /// <summary>The player has opened it.</summary>
    public static void MarkRead(EmailData mail)
    {
        if (mail.is_read == 1) return;
        mail.is_read = 1;
        APIServerManager.SendPostAPI(new APIEmailRead(mail.id));
    }

    /// <summary>A video has doubled its gift.</summary>
    public static bool IsDoubled(int letter) => DoubledOnes().Contains($"{letter}");

    public static void Double(EmailData mail)
    {
        // The server's answer may have come during the video, and the gift was paid once: here is as much again.
        if (Claimed.Contains(mail.id)) Arrived(APIUserClaimGift.Grant(GiftOf(mail)));
        DataUtils.SetString(Doubled, string.Join(' ', DoubledOnes().Append($"{mail.id}").TakeLast(MostDoubled)));
    }

    /// <summary>Lets another save replace this one. Letters that a video has doubled stay doubled: their gifts may be paid into that save, too.</summary>
    internal static bool KeepDoubled(Func<bool> replace)
    {
        var doubled = DoubledOnes();
        if (!replace()) return false;
        if (doubled.Length > 0) DataUtils.SetString(Doubled, string.Join(' ', DoubledOnes().Union(doubled).TakeLast(MostDoubled)));
        return true;
    }

    private static string[] DoubledOnes() => DataUtils.GetString(Doubled).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>There is no gift left to take.</summary>
    public static bool IsClaimed(EmailData mail) => Claimed.Contains(mail.id) || Gone.Contains(mail.id);

    /// <summary>The gift as it would be paid now.</summary>
    public static List<GameRewardItem> GiftOf(EmailData mail) => GiftOf(mail.id, mail.ParseRewards() ?? []);

    /// <param name="gift">As it is written in the letter, which the server may no longer list.</param>
    internal static List<GameRewardItem> GiftOf(int letter, IEnumerable<GameRewardItem> gift) =>
    [
        .. gift.Where(static item => item.quantity is > 0 and <= EventRewardInfo.Most)
            .Select(item => IsDoubled(letter) ? item with { quantity = item.quantity * 2 } : item),
    ];

    /// <summary>Takes a gift. What can't be taken now says why, at the button.</summary>
    /// <param name="paid">
    /// Gets what was paid; nothing when the server says that there is none any more.
    /// Not called when the button has gone by then, or the gift can't be taken now.
    /// </param>
    public static void Claim(EmailData mail, Node button, Action<IReadOnlyList<Prize>> paid)
    {
        if (Obstacle(mail) is { } why)
        {
            TipText.Create(why, button);
            return;
        }
        var claim = new APIUserClaimGift(mail.id, mail.ParseRewards() ?? []);
        APIServerManager.SendPostAPI(claim, _ =>
        {
            if (button.IsDestroyed) Arrived(claim.Paid);
            else if (IsClaimed(mail)) paid(claim.Paid);
            else TipText.CreateSocialError("Social/UNEXPECTED_ERROR_MSG", button);
        }, waiting: true, retry: true);
    }

    // Why its gift can't be taken now, as a term; null when it can.
    private static string? Obstacle(EmailData mail) =>
        mail.IsLives && (ManagerHeart.IsFull || GameSetting.CheckImmortalHeart()) ? "your_heart_is_full" : mail.IsExpired ? "expire_claim_mail" : null;

    /// <summary>A gift has come for which nobody waits any more: the player sees it as soon as the map has room.</summary>
    internal static void Arrived(IReadOnlyList<Prize> paid)
    {
        EventManager.RaiseMailEvent();
        Unseen.Add(paid);
    }
}
