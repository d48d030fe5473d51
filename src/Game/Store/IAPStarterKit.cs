namespace Zestova.Game.Store;

/// <summary>Two kits side by side, each with its own sale.</summary>
[Template("Prefabs/Starter_Kits")]
public sealed class IAPStarterKit : SalePopup
{
    protected override void Vanish(Action gone) => BG.Add(new StarterPackControler()).closeStarterPack(gone);

    protected override IReadOnlyList<Pack> Offered => Packs.Kits;

    protected override Node Build() => OnBoard(new Panel(Texts.Of("Offer/StarterKits"), Close));

    protected override IEnumerable<Node> MakePage() =>
    [
        .. Packs.Kits.Select(static (kit, i) => Card(kit, i == 0 ? -257 : 257)),
        new Label(Texts.Of("Purchase/StandIn"), Looks.Small, 500, 24) { Y = -265 },
    ];

    private static Node Card(Pack kit, float x) => new(kit.Name)
    {
        Position = new Vector2(x, 9),
        Children =
        {
            PackLook.Picture(kit, 0.92f, 6, "-low").At(Spot.Center, 0, 122),
            new Tag(kit.Title(), 300, 24) { Y = 28 },
            PackLook.Badge(kit, 0.86f).At(-196, 200),
            PackLook.Line(kit.Prizes, 488, 108).At(Spot.Center, 0, -56),
            PackLook.OldPrice(kit, 27).At(-170, -160),
            IAPItem.Make(kit, 330, 88).At(Spot.Center, kit.IsLow ? 62 : 0, -160),
            PackLook.Clock(kit, 0.92f).At(62, -232),
        },
    };

    [State("one bought")]
    private static void Bought() => Packs.Kits[0].Bought!("");
}
