namespace Zestova.Game.Server;

/// <summary>The mail box: the player's letters on the left, and on the right the one that was chosen, with its gift.</summary>
[Template("Prefabs/UIMailbox")]
public sealed class MailManage : UIPopup
{
    private readonly Column letters = new() { Gap = 6 };
    private readonly EmailDetail detail = new();
    private EmailItem? chosen;

    // Counters come with a letter that brings something.
    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        RefreshData();
        var list = new ScrollView(letters, EmailItem.Wide, 466) { X = -ScrollBar.Side / 2 };
        var card = new Picture("ui/card", 378, 494) { Children = { list, new ScrollBar(list) } };
        return new Panel(Texts.Of("Mail/Title"), Close) { Children = { new Row { Gap = 10, Y = -9, Children = { card, detail } } } };
    }

    protected override void Enabled()
    {
        base.Enabled();
        EventManager.onMailEvent += RefreshData;
        Afterwards(() => EventManager.onMailEvent -= RefreshData);
        // What is known already can be read while newer letters are on their way.
        Mails.Load(isAwaited: GameSetting.datas is null);
    }

    /// <summary>Shows the letters there are now. The one that is being read stays open.</summary>
    private void RefreshData()
    {
        var former = chosen?.Mail.id;
        chosen = null;
        letters.Children.Clear();
        letters.Children.Add(Mails.InBox.Select(mail => new EmailItem(mail, Choose)));
        if (letters.Children.OfType<EmailItem>().FirstOrDefault(item => item.Mail.id == former) is not { } still)
        {
            detail.ShowNoMail(GameSetting.datas is null ? null : Mails.Number);
            if (former is not null) MiniTopbar.Ask(this, Above);
            return;
        }
        Mark(still);
        // Its gift may have come meanwhile.
        if (Mails.IsClaimed(still.Mail)) detail.ShowMailDetail(still.Mail);
    }

    private void Choose(EmailItem item)
    {
        if (item == chosen) return;
        Mails.MarkRead(item.Mail);
        Mark(item);
        detail.ShowMailDetail(item.Mail);
        MiniTopbar.Ask(this, Mails.GiftOf(item.Mail).Count > 0 && !Mails.IsClaimed(item.Mail)
            ? Counters.Coins | Counters.Gems | Counters.Lives
            : Counters.None);
    }

    private void Mark(EmailItem item)
    {
        chosen?.Show(isChosen: false);
        chosen = item;
        item.Show(isChosen: true);
    }

    [State]
    private static void WithoutLetters() => GameSetting.datas = [];

    [State("letters")]
    private static void WithLetters() => GameSetting.datas =
    [
        new(311, sent_by: "Thảo", time_send: In(-3), expire_time: In(600), email_type: EMAIL_TYPE.GIFT,
            gift: """[{"type":8,"quantity":1}]""", tracking_location: "help_boost"),
        new(298, sent_by: "Zestova", time_send: In(-50), expire_time: In(700), email_type: EMAIL_TYPE.GIFT,
            gift: """[{"type":15,"quantity":10}]""", tracking_location: "welcome")
        {
            is_read = 1,
        },
        new(120, "Season news", "A new season begins on Monday, with forty steps full of gifts.", In(-200), "Zestova"),
    ];

    [State("open letter")]
    private static void WithOpenLetter()
    {
        WithLetters();
        GameSetting.datas!.Insert(0, new(
            400, "Welcome back!", "The kitchen was quiet without you. Your guests have packed a suitcase full of gifts. Enjoy!",
            In(-1), "Zestova", In(51.13), EMAIL_TYPE.GIFT,
            """[{"type":15,"quantity":20},{"type":14,"quantity":500},{"type":0,"quantity":60},{"type":8,"quantity":3}]"""));
        OpenFirst();
    }

    [State("open letter with a doubled gift")]
    private static void WithDoubledGift()
    {
        WithOpenLetter();
        Mails.Double(GameSetting.datas![0]);
    }

    [State("open letter with a taken gift")]
    private static void WithTakenGift()
    {
        WithOpenLetter();
        Mails.Claimed.Add(GameSetting.datas![0].id);
    }

    [State("open letter with news")]
    private static void WithOpenNews()
    {
        WithLetters();
        GameSetting.datas!.Reverse();
        OpenFirst();
    }

    private static void OpenFirst() => App.Stage.Root.After(0.1f, static () => App.Stage.Root.FindAll<EmailItem>().First().Tap());

    private static string In(double hours) => GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(hours));
}
