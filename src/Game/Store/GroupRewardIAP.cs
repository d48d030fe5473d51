namespace Zestova.Game.Store;

/// <summary>
/// Everything that was in a pack, on a board: "Claim" sends it to where it is counted, and the offer behind it closes, too. It pays nothing, the purchase
/// has done that. Testers can open it; players see <see cref="RewardIAP2020"/>.
/// </summary>
[Template("Prefabs/GroupRewardIAP")]
public sealed class GroupRewardIAP : UIPopup
{
    private const int Columns = 4;
    private const float Flight = 2.5f, OfferStays = 1, WayBack = 3;

    private readonly List<ItemRewardPopup> items = [];
    private readonly Column rows = new() { Gap = 12 };
    private bool isClaimed;

    /// <summary>The pack that was bought.</summary>
    public Pack Pack { get; set; } = Packs.Combos[2];

    protected override Counters Above => Counters.Coins | Counters.Gems;

    public override void Close() => Claim_IAP();

    public void Claim_IAP()
    {
        if (isClaimed || IsClosing) return;
        isClaimed = true;
        foreach (var item in items) item.Fly();
        After(Flight, End);
        if (ShopController.Instance is null && GameSetting.isGamewin) After(WayBack, static () => UIGameplayManager.Instance?.CheckBackMap());
    }

    protected override Node Build()
    {
        items.AddRange(Pack.Prizes.Select(static prize => new ItemRewardPopup(prize.Kind, prize.Amount, 124)));
        rows.Children.Add(items.Chunk(Columns).Select(static line => new Row { Gap = 12, Children = { line } }));
        return Panel.Around(Texts.Of("Purchase/AllYours"), null, rows, new TextButton(Texts.Of("Clam"), "green", 280, 96, Claim_IAP));
    }

    private void End()
    {
        if (App.Stage.Root.FindFirst<SalePopup>() is not { } offer)
        {
            HidePopup();
            return;
        }
        After(OfferStays, () =>
        {
            offer.HidePopup();
            HidePopup();
        });
    }

    [State]
    private static void Example() => OfferStates.Prepare();
}
