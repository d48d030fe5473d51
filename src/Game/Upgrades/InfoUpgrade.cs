namespace Zestova.Game.Upgrades;

/// <summary>
/// An item on a board of its own in front of the list: what its next level brings, and the button that buys it.
/// An upgrade on its way: InfoUpgrade.Waiting.cs.
/// </summary>
public sealed partial class InfoUpgrade : Node
{
    // The list behind stays in sight.
    private const float Shade = 0.627f;

    private const float Inner = 440;

    // The upper edge of the list's board.
    private const float ListTop = 283;

    private static readonly TextLook better = Looks.Number with { Size = 27, Color = 0xFFB8F26E };
    private static readonly TextLook price = Looks.Number with { Size = 36 };
    private static InfoUpgrade? instance;

    private readonly PopupUpgrade popup;
    private readonly Block imgBlack = new(0xFF1B1A3D) { Stretch = Edges.None, Opacity = 0 };
    private Panel board;

    public InfoUpgrade(PopupUpgrade popup, KitchenItem item) : base("Info")
    {
        (this.popup, Item, instance) = (popup, item, this);
        Stretch = Edges.None;
        board = MakeBoard();
        Children.Add([new Blocker { Stretch = Edges.None }, imgBlack, board]);
        var shade = 0f;
        this.Animate(GameSupportUI.timeFade, part => shade = part * Shade).RealTime();
        // Windows above bring dark grounds of their own: only what is missing is added, so that the list gets neither brighter nor twice as dark.
        this.Follow(() => MathF.Max(0, 1 - ((1 - shade) / (1 - popup.DarkAbove))), missing => imgBlack.Opacity = missing);
        board.Zoom = 0;
        board.ScaleTo(1, GameSupportUI.timeStart3).Ease(Ease.OutBack).RealTime();
    }

    /// <summary>The open one, or null.</summary>
    public static InfoUpgrade? Instance => instance.Alive();

    public KitchenItem Item { get; }

    /// <summary>Back to the list.</summary>
    public void Close()
    {
        if (instance != this) return;
        instance = null;
        Dismiss();
        imgBlack.FadeTo(0, GameSupportUI.timeClose).RealTime();
        board.ScaleTo(GameSupportUI.endScale, GameSupportUI.timeClose).RealTime().Then(Destroy);
    }

    /// <summary>Buys what is shown.</summary>
    public void OnClickUpgradeButton()
    {
        if (Item.Next is { } next && !StoreDoor.IgnoresTap() && !Buy(next.Price, next.Price2)) OnCheckConvertGem(next);
    }

    /// <summary>Whoever lacks gems is led to the store; whoever lacks coins only may pay the rest with gems.</summary>
    private static void OnCheckConvertGem(TableUpgrade next)
    {
        if (!StoreDoor.LacksGems(next.Price2) && GameConstan.GetCoin() < next.Price) UIController.Instance.InitPopupConvertCoinToGem(next.Price, 1);
    }

    /// <summary>Pays this much for what is shown. False, and nothing happens, when it can't be bought so.</summary>
    internal bool Buy(int coins, int gems)
    {
        if (!ManageUpgrade.Buy(Item, coins, gems)) return false;
        // Whoever has upgraded something once knows how.
        MoreTutorialBase.Skip(TypeMoreTutorial.TutorialUpgrade);
        if (TimedUpgrades.Of(Item) is null)
        {
            Close();
        }
        else
        {
            board.Destroy();
            board = AddChild(MakeBoard());
        }
        popup.UpdateItem(Item);
        return true;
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

    /// <summary>Its name: the newer one, where it has two.</summary>
    private Label Caption(float size)
    {
        var newer = Item.Term + Restaurant.Of(Item.Restaurant)!.NewerNames;
        return new Label(Texts.Of(Texts.Has(newer) ? newer : Item.Term), Looks.Body with { Size = size }, 380, 44);
    }

    private Panel MakeBoard()
    {
        var made =
            !Item.IsUnlocked ? ShowLockItem()
            : Item.Next is not { } next ? ShowUpgradeFull()
            : TimedUpgrades.Of(Item) is null ? ShowOffer(next)
            : ShowWait(next);
        // Its ribbon lies on that of the list.
        made.Y = ListTop - (made.Height / 2);
        return made;
    }

    /// <summary>The item as it is and as it will be, and beside it whatever there is to say.</summary>
    private Panel Compare(Node words, params Node[] buttons) => Panel.Around(
        Texts.Of("Upgrade/Title"), Close,
        new Row
        {
            Gap = 18,
            Children =
            {
                new Picture("ui/card", 400, 250)
                {
                    Children =
                    {
                        new Picture(Item.Look) { Position = new Vector2(-104, -18) }.Within(148, 130),
                        new Picture("ui/arrow") { Position = new Vector2(0, -18) }.Within(40, 34),
                        new Picture(Item.LookAt(Item.Level + 1)) { Position = new Vector2(104, -18) }.Within(148, 130),
                        Caption(30).At(Spot.Center, 0, 92),
                    },
                },
                words,
            },
        },
        buttons);

    private Panel ShowOffer(TableUpgrade next)
    {
        var column = MakeValues(next);
        if (next.TimeWait > 0)
        {
            column.Children.Add(MakeRow(
                "map/car", "Upgrade/ContentTime", new Label(TimeText.Running(TimeSpan.FromSeconds(next.TimeWait)), Looks.Number)));
        }
        var button = new TextButton(Texts.Of("Upgrade/Button"), "green", 300, 96, OnClickUpgradeButton)
        {
            Components = { new TutorialTarget(PosTarget.ClickUpgrade) },
        };
        var more = new Label("", Looks.Body with { Size = 20, Color = 0xFFC0392B }, 220, 26) { Hugs = true };
        // The button works without them, too: gems may pay the rest.
        button.Follow(() => Math.Max(0, next.Price - GameConstan.GetCoin()), missing =>
        {
            more.Text = Texts.Of("Upgrade/MoreCoins", missing);
            more.IsActive = missing > 0;
        });
        return Compare(
            column,
            TileButton.Price(Texts.Of("Upgrade/Free"), "ui/video", $"+{VideoCoins}", "yellow", 230, 96, WatchAds),
            new Column { Gap = 2, Padding = new Edges(30, 0, 0, 0), Children = { Price(next), more } },
            button);
    }

    private static int VideoCoins => Table.AdsIntertitialReward.Value.UpgradeCoin;

    private void WatchAds() => AllAdsController.Watch("Convert", "Reward_Convert", () => BoxReward2020.Show(
        [(REWARD_TYPE.Coins, Rewards.Grant(
            REWARD_TYPE.Coins, VideoCoins, new("Convert_Ads") { Item = $"Upgrade_Res{Item.Restaurant}", Detail = "" }))]));

    private static InfoRow MakeRow(string icon, string term, Node value) => new(icon, Texts.Of(term), Inner, 58, value);

    /// <summary>What the next level does better.</summary>
    private Column MakeValues(TableUpgrade next) => new()
    {
        Gap = 6,
        Children = { Values(Item, Item.Now, next).Select(static value => MakeValue(value.Term, value.Before, value.After)) },
    };

    private static InfoRow MakeValue(string term, string before, string after)
    {
        var value = new Row
        {
            Gap = 8,
            Children =
            {
                new Label(before, Looks.Body),
                new Picture("ui/arrow").Within(24, 20),
                new Label(after, after == before ? Looks.Body : better),
            },
        };
        value.Arrange();
        return MakeRow(IconOf(term), term, value);
    }

    private static string IconOf(string term) => term switch
    {
        "Up3" => CoinPicture.Icon,
        "Up11" => "kitchen1/hud/goal-dish",
        "Upgrade/Burn" => "kitchen1/hud/no-burn",
        _ => "kitchen1/hud/clock",
    };

    private static Row Price(TableUpgrade next)
    {
        var row = new Row { Gap = 8 };
        if (next.Price > 0) row.Children.Add([new Picture(CoinPicture.Icon, 48, 48), new Label(NumberText.Of(next.Price), price)]);
        if (next.Price2 > 0) row.Children.Add([new Picture("ui/icons/gem", 48, 48), new Label(NumberText.Of(next.Price2), price)]);
        return row;
    }

    /// <summary>Things one before the other, with the item's name above.</summary>
    private Node Stage(params Node[] things)
    {
        foreach (var thing in things) thing.Y -= 24;
        return new Node { Size = new Vector2(570, 226), Children = { things, Caption(36).At(Spot.Top, 0, -20) } };
    }

    private Panel ShowLockItem() => Panel.Around(
        Texts.Of("Upgrade/Title"), Close,
        new Column
        {
            Gap = 20,
            Children =
            {
                Stage(new Picture("ui/icons/gift").Within(180, 170), new Picture("ui/lock").Within(76, 76).At(Spot.Center, 0, -62)),
                new Label(Texts.Of("Upgrade/Up51", Item.Now.levelUnlock), Looks.Body with { Size = 28 }, 520, 44),
            },
        });

    private Panel ShowUpgradeFull() => Panel.Around(
        Texts.Of("Upgrade/Title"), Close,
        new Column
        {
            Gap = 8,
            Children =
            {
                Stage(new Rays { Zoom = 0.5f }, new Picture(Item.Look).Within(210, 170)),
                new Label(Texts.Of("Upgrade/Max"), Looks.Title with { Color = 0xFFFFE27A }, 300, 64),
                new Column
                {
                    Gap = 6,
                    Children =
                    {
                        Values(Item, Item.Now, Item.Now)
                            .Select(static value => MakeRow(IconOf(value.Term), value.Term, new Label(value.After, Looks.Number))),
                    },
                },
            },
        });
}
