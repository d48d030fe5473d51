namespace Zestova.Game.Social;

/// <summary>The mail tab of the social screen: lives from team mates, each with a button to take it. It keeps itself up to date.</summary>
public sealed class SocialMail : Node
{
    private const float RowHeight = 84, ExpiryWidth = 230;

    private readonly Column rows = new() { Gap = 6 };
    private readonly EmptyPlace none = new("festive/envelope", Texts.Of("Friends/NothingSent"));

    public SocialMail(float width, float height) : base("SocialMail")
    {
        Size = new Vector2(width, height);
        var list = new ScrollView(rows, width - ScrollBar.Side, height) { X = -ScrollBar.Side / 2 };
        Children.Add([list, new ScrollBar(list), none]);
        Add(new Listener(RefreshData));
    }

    private void RefreshData()
    {
        rows.Children.Clear();
        rows.Children.Add(Mails.Lives.Select(MakeRow));
        none.IsActive = rows.Children.Count == 0;
    }

    private Picture MakeRow(EmailData mail)
    {
        var width = Width - ScrollBar.Side;
        var words = new Column
        {
            Corner = Spot.Left,
            Position = new Vector2(100, 3),
            Align = Spot.Left,
            Children =
            {
                new Label(mail.Sender, Looks.Body with { Size = 25 }, width - 320 - ExpiryWidth, 34) { Align = 0 },
                new Label(mail.Text, Looks.Body with { Size = 20, Color = Looks.PaleBrown }, width - 320, 28) { Align = 0 },
            },
        };
        var expiry = new Label("", Looks.Body with { Size = 18, Color = Looks.PaleBrown }, ExpiryWidth, 26)
        {
            Align = 1, Corner = Spot.Right, Position = new Vector2(-206, 20),
        };
        EmailDetail.ShowExpiry(expiry, mail);
        var heart = new Picture("ui/icons/heart") { Corner = Spot.Left, Position = new Vector2(20, 4) }.Within(60, 56);
        // When a life is taken, the next one comes under the same finger, and is as welcome.
        var claim = new TextButton(Texts.Of("Clam"), "green", 176, 62) { Corner = Spot.Right, Position = new Vector2(-12, 3), IsForQuickHands = true };
        claim.Tapped = () => Mails.Claim(mail, claim, paid =>
        {
            // The row goes at once, what it held flies on; from a tab that was left by then nothing flies.
            if (paid.Count > 0 && IsAwake)
            {
                OnItsWay.Add(this, paid);
                heart.AddChild(new ItemRewardPopup(REWARD_TYPE.Heart, 1)).FlyCopy();
            }
            RefreshData();
        });
        return new Picture("ui/row", width, RowHeight) { Children = { heart, words, expiry, claim } };
    }

    private sealed class Listener(Action refresh) : Component
    {
        protected override void Enabled()
        {
            refresh();
            EventManager.onMailEvent += refresh;
            Afterwards(() => EventManager.onMailEvent -= refresh);
        }
    }
}
