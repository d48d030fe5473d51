namespace Zestova.Game.Store;

/// <summary>The piggy bank: how many gems are in it, and from how many on it can be opened.</summary>
[Template("Prefab/PiggyBank/PiggyPopup")]
public sealed class PiggyBankManage : UIPopup
{
    private const float BarWidth = 556;

    private static bool hadAd;

    private readonly int gems = DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT);

    protected override Counters Above => Counters.Gems;

    private static PiggyData Rules => Table.PiggyData.Value;

    private bool IsRipe => gems >= Rules.GemPiggyMin;

    private bool IsFull => gems >= Rules.GemPiggyMax;

    protected override void OnClose()
    {
        base.OnClose();
        GameSetting.showAdsInterOnce(ref hadAd, "Ads inter PiggyBank");
    }

    protected override Node Build()
    {
        if (!OfferTimes.Piggy.IsSet) OfferTimes.Piggy.Start();
        var clock = PackLook.Clock(new Countdown(
            static () => OfferTimes.Piggy.Left, write: static left => TimeText.Left(left, countsBegunDay: true)), size: 24);
        (clock.Position, clock.Zoom) = (new Vector2(-176, 212), 0.9f);
        var price = IAPItem.Make(Packs.PiggyBank, 330, 88, HidePopup);
        var locked = new TextButton("", "grey", 330, 88, ShowPopupTut, "ui/lock");
        locked.Label.Components.Add(new PriceTag(Packs.PiggyBank.Product));
        var text =
            IsFull ? Texts.Of("PiggyBank/PiggyContentFull")
            : IsRipe ? Texts.Of("PiggyBank/Ripe", Rules.GemPiggyMax)
            : Texts.Of("PiggyBank/PigContent", Rules.GemPiggyMin);
        return new Panel(760, 630, Texts.Of("PiggyBank/Title"), Close)
        {
            Y = -32,
            Components = { new MakesWay() },
            Children =
            {
                new Picture("store/stage-blue-low") { Y = 108, Zoom = 1.12f },
                IsFull || !IsRipe
                    ? new Picture($"ui/piggy-{(IsFull ? 3 : Math.Min(gems, 1))}") { Y = 116, Zoom = 1.08f }
                    : new Figure("ui/piggy", "idle") { Y = 116, Zoom = 1.08f },
                clock,
                new InfoButton(ShowPopupTut) { Position = new Vector2(244, 212), Zoom = 1.25f },
                Bar(),
                (IsRipe ? price : locked).At(Spot.Center, 0, -168),
                new Label(text, Looks.Small with { Size = 20 }, 640, 30) { Y = -232 },
                new Label(Texts.Of("Purchase/StandIn"), Looks.Small with { Size = 16 }, 600, 22) { Y = -258 },
            },
        };
    }

    private Node Bar()
    {
        var bar = new Picture("ui/bar-back", BarWidth, 46) { Y = -80 };
        var share = MathF.Min(1, gems / (float)Math.Max(1, Rules.GemPiggyMax));
        if (share > 0)
        {
            bar.Children.Add(new Picture("ui/bar-fill", MathF.Max(40, (BarWidth - 14) * share), 30)
            {
                Corner = Spot.Left, Position = new Vector2(7, 0),
            });
        }
        var mark = BarWidth * Rules.GemPiggyMin / Math.Max(1, Rules.GemPiggyMax);
        var count = new Row
        {
            Gap = 6,
            Children =
            {
                new Picture("ui/icons/gem").Within(36, 36),
                new Label(IsFull ? Texts.Of("PiggyBank/Full") : $"{gems}", Looks.Number with { Size = 26 }),
            },
        };
        // Clear of the flag: that number is what is bought.
        bar.Children.Add(IsFull ? count : count.At(Spot.Left, MathF.Max(60, MathF.Min(BarWidth * share / 2, mark - 60)), 1));
        bar.Children.Add(new Label($"{Rules.GemPiggyMax}", Looks.Number with { Size = 26 }) { Anchor = Spot.Right, Position = new Vector2(-44, 1) });
        if (IsFull) return bar;
        bar.Children.Add(
        [
            new Picture("store/bar-mark") { Anchor = Spot.Left, Position = new Vector2(mark + 12, 17) },
            new Label($"{Rules.GemPiggyMin}", Looks.Number with { Size = 24 }) { Anchor = Spot.Left, Position = new Vector2(mark + 54, 40) },
        ]);
        return bar;
    }

    private void ShowPopupTut()
    {
        HidePopup();
        UIController.Instance.InitPopupTutPiggy();
    }

    [State]
    private static void Example()
    {
        OfferStates.Prepare();
        DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 35);
    }

    [State("empty")]
    private static void Empty() => DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 0);

    [State("ripe")]
    private static void Ripe() => DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 81);

    [State("full")]
    private static void Full() => DataUtils.SetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT, 120);
}
