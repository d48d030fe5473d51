namespace Zestova.Game.Server;

/// <summary>A letter in the mail box's list. One that was opened lies there open.</summary>
public sealed class EmailItem : Button
{
    public const float Wide = 332;

    private const float Left = 78;

    private readonly Picture frame = new("ui/row", Wide, 88), envelope = new("festive/envelope") { Corner = Spot.Left };
    private readonly Node arrow = new Picture("ui/arrow").Within(32, 32).At(Spot.Right, -26, 18);

    public EmailItem(EmailData mail, Action<EmailItem> chosen) : base(null)
    {
        Mail = mail;
        Size = frame.Size;
        Tapped = () => chosen(this);
        var when = new Label("", Looks.Body with { Size = 18, Color = Looks.PaleBrown }, 130, 26)
        {
            Align = 1,
            Corner = Spot.Right,
            Position = new Vector2(-14, -16),
        };
        if (GameSetting.TryParseExactFormat(mail.time_send, out var sent)) when.Every(10, () => when.Text = GameUtils.TimeAgo2(sent), first: 0);
        Children.Add(
        [
            frame, envelope, arrow,
            Word(mail.Headline, Looks.Body with { Size = 22 }, Wide - Left - 46, 30, Left, 16),
            Word(mail.Sender, Looks.Body with { Size = 19, Color = Looks.PaleBrown }, 108, 26, Left, -16),
            when,
        ]);
        Show(isChosen: false);
    }

    public EmailData Mail { get; }

    public void Show(bool isChosen)
    {
        frame.Source = isChosen ? "ui/row-on" : "ui/row";
        arrow.IsActive = isChosen;
        // Nothing to tap: it is open.
        (IsEnabled, IsGrey) = (!isChosen, false);
        envelope.Source = Mail.is_read == 1 ? "festive/envelope-open" : "festive/envelope";
        envelope.Within(66, 60);
        envelope.Position = new Vector2(10, 3);
    }

    private static Label Word(string text, TextLook look, float width, float height, float x, float y) =>
        new(text, look, width, height) { Align = 0, Corner = Spot.Left, Position = new Vector2(x, y) };
}
