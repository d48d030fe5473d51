namespace Zestova.Game.Events;

/// <summary>The grand finale behind the last level of the season pass: a treasure for those who have the pass and go on winning.</summary>
public sealed class LastGiftSSP : Node
{
    // So wide that at the road's end no level is cut off by the cards at the left.
    public const float CardWidth = 260;

    private readonly SeasonPassControl pass;
    private readonly Node foot = new("Foot") { Y = -138 };
    private readonly Button card;
    private Picture? padlock;

    public LastGiftSSP(SeasonPassControl pass) : base("LastGift")
    {
        this.pass = pass;
        Size = new Vector2(CardWidth, 372);
        card = AddChild(new Button("festive/cell-ready", Tap, CardWidth, 372));
        var gifts = new Row { Y = -62 };
        foreach (var gift in Season.Gifts(ID, isPaid: true))
        {
            gifts.Children.Add(new Column
            {
                Gap = 2,
                Children =
                {
                    new Picture(RewardCell.Icon(gift.Kind), 48, 48),
                    new Label(RewardCell.Amount(gift.Kind, gift.Amount), Looks.Number with { Size = 20 }, 62, 28),
                },
            });
        }
        card.Children.Add(
        [
            new Label(Texts.Of("SSP/LastGift"), Looks.Number with { Size = 28 }, 224, 38) { Y = 158 },
            new Picture("festive/bundle-3", 160, 144) { Y = 58 }, gifts, foot,
        ]);
        Refresh();
    }

    private static int ID => PointSeasonPass.FinaleLevel;

    public void Refresh()
    {
        foot.Children.Clear();
        var (isReached, isTaken) = (Season.IsReached(ID), Season.IsTaken(ID, isPaid: true));
        card.Face!.Source = isTaken ? "festive/cell-done" : "festive/cell-ready";
        if (isTaken)
        {
            foot.Children.Add(new Picture("festive/check-stamp", 72, 72));
        }
        else if (isReached && !Season.IsBought)
        {
            foot.Children.Add(new Picture("ui/button-yellow", 180, 70)
            {
                Children = { new Picture("festive/season-ticket") { Y = 5 }.Within(110, 48) },
            });
        }
        else if (isReached)
        {
            foot.Children.Add(new Picture("ui/button-green", 180, 70)
            {
                Children = { new Label(Texts.Of("Clam"), Looks.Button, 156, 46) { Y = 5 } },
            });
        }
        if (!Season.IsBought && !isTaken) foot.Children.Add(padlock = new Picture("festive/season-lock", 46, 55) { Position = new Vector2(96, 6) });
    }

    /// <summary>Its lock springs open, too.</summary>
    public void Unlock() => SeasonCell.Open(padlock, Refresh);

    private void Tap()
    {
        var isReached = Season.IsReached(ID);
        if (isReached && Season.IsTaken(ID, isPaid: true)) pass.Say(card, Texts.Of("SSP/info_item_free_lock"));
        else if (!isReached) pass.Say(card, Texts.Of(Season.IsBought ? "SSP/info_item_claimed" : "SSP/info_item_buy_lock"));
        else if (!Season.IsBought) pass.ShowIAPSeasonPass();
        else Take();
    }

    private void Take()
    {
        BoxReward2020.Show(
            Season.Take(ID, isPaid: true),
            screen: nameof(UIController.InitBoxRewardSSP), package: $"festive/bundle-{Math.Clamp(PointSeasonPass.Finale!.TypeBundle, 1, 3)}");
        Refresh();
    }
}
