namespace Zestova.Game.Store;

/// <summary>
/// Everything that was in a pack, on a board: "Claim" throws coins and gems to where they are counted, boosters gather and hop into the backpack, and the
/// offer behind it closes, too. It pays nothing, the purchase has done that. Testers can open it; players see <see cref="RewardIAP2020"/>.
/// </summary>
[Template("Prefabs/GroupRewardIAP")]
public sealed class GroupRewardIAP : UIPopup
{
    private const int Columns = 4;
    private const float Flight = 2.5f, OfferStays = 1, WayBack = 3;

    // How fast coins and gems go sideways, and how deep they dip on their way up.
    private const float speedEffect = 288, radius = -380;

    private readonly List<ItemRewardPopup> items = [];
    private readonly Column rows = new() { Gap = 12 };
    private readonly TextButton ClaimBtn;

    // Where boosters meet before they hop on.
    private readonly Node Point1 = new("Gathering") { Y = -60 };
    private readonly Backpack backpack = new();
    private bool isClaimed;

    public GroupRewardIAP() => ClaimBtn = new TextButton(Texts.Of("Clam"), "green", 280, 96, Claim_IAP);

    protected override Counters Above => Counters.Coins | Counters.Gems | Counters.Lives;

    protected override void OnClose() => Claim_IAP();

    public void Claim_IAP()
    {
        if (isClaimed) return;
        isClaimed = true;
        ClaimBtn.IsEnabled = false;
        ClaimBtn.FadeTo(0, 0.15f).RealTime();
        backpack.Await(items.Select(static item => item.Type_));
        foreach (var item in items) Send(item);
        After(Flight, End);
        if (ShopController.Instance is null && GameManage.Phase == ShiftPhase.Won) After(WayBack, static () => UIGameplayManager.Instance?.CheckBackMap());
    }

    protected override Node Build()
    {
        // Nobody says which pack was bought: this one stands for all.
        items.AddRange(Packs.Combos[2].Prizes.Select(static prize => new ItemRewardPopup(prize.Kind, prize.Amount, 124)));
        rows.Children.Add(items.Chunk(Columns).Select(static line => new Row { Gap = 12, Children = { line } }));
        return Panel.Around(Texts.Of("Purchase/AllYours"), null, rows, ClaimBtn);
    }

    protected override void Created()
    {
        base.Created();
        Node.Children.Add([Point1, backpack]);
    }

    private void Send(ItemRewardPopup item)
    {
        var target = ItemRewardPopup.GetPosEnd(item.Type_) ?? backpack;
        if (item.Type_ is REWARD_TYPE.Coins or REWARD_TYPE.Gems) Throw(item, target);
        else if (target == backpack) Hop(item);
        else item.Fly();
        item.FadeTo(0, 0.2f).RealTime();
    }

    private static void Throw(ItemRewardPopup item, Node target)
    {
        var (from, to) = (item.StagePosition, target.StagePosition);
        var isCoin = item.Type_ == REWARD_TYPE.Coins;
        if (isCoin) AudioManage.instance.PlayClickCoin();
        EffectController.Instance.MoveObjectTriple(isCoin ? EffectName.CoinFly : EffectName.GemFly, from, to, speedEffect, radius, () =>
        {
            if (isCoin) AudioManage.instance.PlayRunCoin();
            else AudioManage.instance.PlayRunGem();
            if (!target.IsDestroyed) EffectController.Instance.RunEffect(target, EffectName.EffectCollectCoin);
        });
        EffectController.Instance.MoveEffectParabol(EffectName.EffectPoint, from, to, speedEffect, radius);
        EffectController.Instance.MoveEffectParabol(EffectName.EffectPointV3, from, to, speedEffect, radius);
    }

    private void Hop(ItemRewardPopup item)
    {
        var face = item.Face;
        var flying = EffectController.Instance.ParentEffect.AddChild(new Picture(face.Source, face.Width, face.Height) { Position = face.StagePosition });
        flying.Add(new CoinGemEffect()).JumpEffect(Point1, backpack, flying.Destroy);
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

    [State("on its way")]
    private static void OnItsWay() => App.Stage.Root.After(0.5f, static () => App.Stage.Root.FindFirst<GroupRewardIAP>()?.Claim_IAP());
}
