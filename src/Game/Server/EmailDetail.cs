namespace Zestova.Game.Server;

/// <summary>A letter as it is read: its words, its gift, and the buttons to take it.</summary>
public sealed class EmailDetail : Node
{
    private const float Wide = 662, High = 494, Inside = 614, ButtonHeight = 88;

    private readonly Node page = new("Page");

    public EmailDetail() : base("EmailDetail")
    {
        Size = new Vector2(Wide, High);
        Children.Add([new Picture("ui/card", Wide, High), page]);
    }

    /// <summary>Nothing was chosen yet, or there is nothing to choose.</summary>
    /// <param name="numMail">Null while the letters are still on their way.</param>
    public void ShowNoMail(int? numMail)
    {
        var words = numMail is null ? "" : Texts.Of(numMail == 0 ? "Social/no_massage" : "you_have_mail", numMail);
        Fill(new Picture("festive/envelope").Within(190, 160), new Label(words, Looks.Body with { Size = 30 }, 500, 90));
    }

    public void ShowMailDetail(EmailData mail)
    {
        var gift = Mails.GiftOf(mail);
        var isOpen = gift.Count > 0 && !Mails.IsClaimed(mail);
        var picture = new Picture(gift.Count > 0 ? "festive/welcome-suitcase" : "festive/envelope-open").Within(190, 180);
        var room = Inside - picture.Width - 22;
        var words = new Column
        {
            Align = Spot.Left,
            Gap = 6,
            Children =
            {
                Words(mail.Headline, 33, room, 46), Words(mail.Text, 22, room, gift.Count > 0 ? 130 : 330),
            },
        };
        var cells = new Row { Gap = 10, Children = { gift.Select(item => new ItemRewardPopup(item.Prize, MathF.Min(134, (Inside / gift.Count) - 10))) } };
        var expiry = new Label("", Looks.Body with { Size = 20, Color = Looks.PaleBrown }, Inside, 28);
        var buttons = new Row { Gap = 12 };
        if (isOpen && !Mails.IsDoubled(mail.id))
            buttons.Children.Add(new TextButton("x2", "yellow", 250, ButtonHeight, () => ClaimGift_videoX2(mail), "ui/video"));
        if (isOpen) buttons.Children.Add(new TextButton(Texts.Of("Clam"), "green", 320, ButtonHeight, () => ClaimGift(mail, buttons, cells, expiry)));
        else if (gift.Count > 0) buttons.Children.Add(Claimed());
        if (isOpen) ShowExpiry(expiry, mail);
        Fill(new Row { Gap = 22, Children = { picture, words } }, cells, buttons, expiry);
    }

    /// <summary>Makes a label say how long the gift can still be taken; nothing where that is for ever.</summary>
    internal static void ShowExpiry(Label label, EmailData mail)
    {
        if (mail.TimeLeft is not null)
            label.Add(new Countdown(() => mail.TimeLeft!.Value, write: static left => Texts.Of("email_expire_after") + TimeText.Left(left)));
    }

    // As high as the buttons, so that nothing moves when it takes their place.
    private static Label Claimed() => new(Texts.Of("Mail/Claimed"), Looks.Number, 320, ButtonHeight);

    // No higher than it needs to be.
    private static Label Words(string text, float size, float width, float most)
    {
        var label = new Label(text, Looks.Body with { Size = size }, width, most) { Align = 0 };
        label.Height = label.TextSize.Y;
        return label;
    }

    private void Fill(params Node[] parts)
    {
        page.Children.Clear();
        page.Children.Add(new Column { Gap = 14, Children = { parts } });
    }

    private void ClaimGift(EmailData mail, Row buttons, Row cells, Node expiry) => Mails.Claim(mail, buttons.Children[^1], paid =>
    {
        OnItsWay.Add(this, paid);
        foreach (var cell in cells.Children.OfType<ItemRewardPopup>().Where(cell => paid.Any(prize => prize.Kind == cell.Type_))) cell.FlyCopy();
        buttons.Children.Clear();
        buttons.Children.Add(Claimed());
        expiry.Opacity = 0;
    });

    private void ClaimGift_videoX2(EmailData mail) => AllAdsController.Watch("inBox_email", "Reward_EmailDetail", () =>
    {
        MyFirebaseTracking.TrackAdsEmail();
        Mails.Double(mail);
        if (!IsDestroyed) ShowMailDetail(mail);
    });
}
