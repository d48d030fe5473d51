namespace Zestova.Game.Upgrades;

/// <summary>The right side of the upgrade screen: what the next level of an item brings, and the button that buys it. An upgrade on its way: InfoUpgrade.Waiting.cs.</summary>
public sealed partial class InfoUpgrade : Node, IInfoUpgrade
{
    private const float Inner = 348;

    private static readonly TextLook better = Looks.Number with { Size = 25, Color = 0xFFB8F26E };
    private static InfoUpgrade? instance;

    private readonly PopupUpgrade popup;
    private readonly Node content = new("Content");

    public InfoUpgrade(PopupUpgrade popup) : base("Info")
    {
        this.popup = popup;
        instance = this;
        Size = new Vector2(388, 436);
        Children.Add([new Picture("ui/card", Width, Height), content]);
    }

    public static InfoUpgrade? Instance => instance.Alive();

    /// <summary>The item that is shown.</summary>
    public KitchenItem? Item { get; private set; }

    public void Show(KitchenItem item)
    {
        Item = item;
        content.Children.Clear();
        signs = null;
        if (!item.IsUnlocked)
        {
            ShowLockItem(item);
        }
        else if (item.Next is not { } next)
        {
            ShowUpgradeFull(item);
        }
        else
        {
            content.Children.Add(BeforeAndAfter(item));
            if (TimedUpgrades.Of(item) is null) ShowOffer(item.Now, next);
            else ShowWait(next);
        }
        content.Children.Add(new Label(Texts.Of(NameTerm(item)), Looks.Body with { Size = 28 }, Inner, 40) { Y = 186 });
    }

    /// <summary>Buys what is shown.</summary>
    public void OnClickUpgradeButton()
    {
        if (Item?.Next is { } next && !StoreDoor.IsDeaf && !Buy(next.Price, next.Price2)) OnCheckConvertGem(next);
    }

    /// <summary>Whoever lacks gems is led to the store; whoever lacks coins only may pay the rest with gems.</summary>
    private static void OnCheckConvertGem(TableUpgrade next)
    {
        if (GameConstan.GetGem() < next.Price2) StoreDoor.OfferGems(next.Price2 - GameConstan.GetGem());
        else if (GameConstan.GetCoin() < next.Price) UIController.Instance.InitPopupConvertCoinToGem(next.Price, 1);
    }

    /// <summary>Pays this much for what is shown. False, and nothing happens, when it can't be bought so.</summary>
    internal bool Buy(int coins, int gems)
    {
        if (Item is not { } item || !ManageUpgrade.Buy(item, coins, gems)) return false;
        // Whoever has upgraded something once knows how.
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialUpgrade);
        MiniTopbar.Instance?.UpdateTopbar();
        popup.UpdateItem(item);
        // The next price comes a moment later: nobody pays it with the same hand.
        if (content.FindFirst<TextButton>() is { } button)
        {
            button.Zoom = 0;
            button.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Delay(0.5f).RealTime();
        }
        return true;
    }

    /// <summary>The newer name of an item, where it has one.</summary>
    private static string NameTerm(KitchenItem item)
    {
        var newer = item.Term + Restaurant.Of(item.Restaurant)!.NewerNames;
        return Texts.Has(newer) ? newer : item.Term;
    }

    private static Row BeforeAndAfter(KitchenItem item) => new()
    {
        Y = 100, Gap = 10,
        Children =
        {
            new Picture(item.Look).Within(130, 110),
            new Picture("ui/arrow").Within(40, 34),
            new Node("After") { Size = new Vector2(140, 116), Children = { new Rays { Zoom = 0.3f, Opacity = 0.8f }, new Picture(item.LookAt(item.Level + 1)).Within(130, 110) } },
        },
    };

    private void ShowOffer(TableUpgrade now, TableUpgrade next)
    {
        var column = new Column { Y = 0, Gap = 2 };
        foreach (var (term, before, after) in Values(Item!, now, next))
        {
            column.Children.Add(new Node("Value")
            {
                Size = new Vector2(Inner, 32),
                Children =
                {
                    new Label(Texts.Of(term), Looks.Body with { Size = 21 }, 180, 30) { Align = 0, Corner = Spot.Left },
                    new Label(before, Looks.Body with { Size = 21 }, 60, 30) { Align = 1, Corner = Spot.Right, X = -104 },
                    new Picture("ui/arrow").Within(24, 20).At(Spot.Right, -82, 0),
                    new Label(after, after == before ? Looks.Body with { Size = 21 } : better, 60, 32) { Align = 0, Corner = Spot.Right },
                },
            });
        }
        var more = new Label("", Looks.Body with { Size = 20, Color = 0xFFC0392B }, Inner, 26) { Y = -102 };
        var button = new TextButton(Texts.Of("Upgrade/Button"), "green", 336, 84, OnClickUpgradeButton) { Y = -162, Components = { new TutorialTarget(PosTarget.ClickUpgrade) } };
        button.Follow(() => next.Price - GameConstan.GetCoin(), missing =>
        {
            more.Text = missing > 0 ? Texts.Of("Upgrade/MoreCoins", missing) : "";
            // It can be tapped without enough coins, too: gems may pay the rest.
            button.Face!.Source = missing > 0 ? "ui/button-grey" : "ui/button-green";
        });
        content.Children.Add([column, Price(next), more, button]);
    }

    /// <summary>What an item does, as far as there is something to tell: term, before and after.</summary>
    internal static IEnumerable<(string Term, string Before, string After)> Values(KitchenItem item, TableUpgrade now, TableUpgrade next)
    {
        if (item.Kind == ItemKind.Goods)
        {
            yield return ("Up3", $"{now.Index}", $"{next.Index}");
        }
        else if (item.Kind == ItemKind.Holder)
        {
            yield return ("Up11", $"{now.Index}", $"{next.Index}");
        }
        else
        {
            yield return ("Up10", Seconds(now.Index), Seconds(next.Index));
            if (item.Kind == ItemKind.Pan) yield return ("Upgrade/Burn", Seconds(now.TimeBurn), Seconds(next.TimeBurn));
            if (next.Slot > 0) yield return ("Up11", $"{now.Slot}", $"{next.Slot}");
        }

        static string Seconds(float time) => TimeText.Of(TimeSpan.FromSeconds(time));
    }

    private static Row Price(TableUpgrade next)
    {
        var row = new Row { Y = -75, Gap = 10 };
        if (next.Price > 0) row.Children.Add([new Picture(CoinPicture.Icon, 36, 36), Looks.Number.Price(next.Price, static () => GameConstan.GetCoin())]);
        if (next.Price2 > 0) row.Children.Add([new Picture("ui/icons/gem", 36, 36), Looks.Number.Price(next.Price2, GameConstan.GetGem)]);
        if (next.TimeWait > 0) row.Children.Add([new Picture("kitchen1/hud/clock").Within(36, 36), new Label(TimeText.Running(TimeSpan.FromSeconds(next.TimeWait)), Looks.Number)]);
        row.Arrange();
        row.Zoom = MathF.Min(1, Inner / row.Width);
        return row;
    }

    private void ShowLockItem(KitchenItem item) => content.Children.Add(
    [
        new Picture("ui/icons/gift") { Y = 56 }.Within(170, 170),
        new Picture("ui/lock").Within(64, 64).At(Spot.Center, 0, -16),
        new Label(Texts.Of("Upgrade/Up51", item.Now.levelUnlock), Looks.Body, Inner, 70) { Y = -100 },
    ]);

    private void ShowUpgradeFull(KitchenItem item)
    {
        content.Children.Add([new Rays { Y = 74, Zoom = 0.42f }, new Picture(item.Look) { Y = 74 }.Within(190, 150)]);
        var column = new Column { Y = -66, Gap = 4 };
        foreach (var (term, _, value) in Values(item, item.Now, item.Now))
        {
            column.Children.Add(new Row { Gap = 12, Children = { new Label(Texts.Of(term), Looks.Body, 230, 34) { Hugs = true }, new Label(value, Looks.Number) } });
        }
        content.Children.Add([column, new Label(Texts.Of("Upgrade/Max"), Looks.Title with { Color = 0xFFFFE27A }, 300, 70) { Y = -160 }]);
    }
}
