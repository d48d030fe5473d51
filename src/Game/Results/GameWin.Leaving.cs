using System.Collections;

namespace Zestova.Game.Results;

public sealed partial class GameWin
{
    private const float Flight = 0.25f;

    /// <summary>Continue: on to the map. Only the first tap counts.</summary>
    public void btnGameWin()
    {
        if (CancelShow) return;
        CancelShow = true;
        StopRoutines();
        BoosterRow.Clear();
        ShowTotals();
        Run(FlyCoinGem());
    }

    /// <summary>Whoever doesn't wait for the counting sees its end at once.</summary>
    private void ShowTotals()
    {
        foreach (var (label, text) in (ReadOnlySpan<(Label, string)>)
            [(coins, $"{result.Coins + doubled}"), (tips, More(result.Tips)), (combos, More(result.Combo))])
        {
            label.StopMotion();
            label.Text = text;
        }
        foreach (var item in (ReadOnlySpan<Node>)[coins.Parent!, tips.Parent!, combos.Parent!, .. items.Hidden])
        {
            item.StopMotion();
            item.Zoom = 1;
        }
        boostx2.StopMotion();
        boostx2.Zoom = 0;
    }

    // As the counting leaves it: nothing is counted to a line that has nothing.
    private static string More(int amount) => amount == 0 ? "0" : $"+{amount}";

    /// <summary>Coins and gems fly into the bar, which counts up from what there was before the win. Nothing is paid here: a tap goes on at once.</summary>
    private IEnumerator FlyCoinGem()
    {
        Node.AddChild(new Blocker { Stretch = Edges.None });
        EventDispatcher.Instance.Dispatch(EventName.DestroyHand);
        // The bar needs the place above the cook's head, and nothing is left to choose.
        foreach (var gone in (ReadOnlySpan<Node>)[host, txtLevel, btnTaptpContinue.Parent!]) gone.FadeTo(0, 0.2f).RealTime();
        MiniTopbar.Ask(this, result.Gems > 0 ? Counters.Coins | Counters.Gems : Counters.Coins);
        var flight = Run(Fly());
        // The store behind the counters would open for a moment only.
        var shield = Node.Parent!.AddChild(new Blocker(flight.Stop) { Stretch = Edges.None, Order = 21 });
        yield return flight;
        OnItsWay.Land(Node);
        MiniTopbar.Release(this, showsMap: false);
        shield.Destroy();
        checkShowPopUp();
    }

    private IEnumerator Fly()
    {
        yield return Wait.Real(0.3f);
        if (MiniTopbar.Instance is not { } bar) yield break;
        if (result.Coins > 0) Fly(EffectName.CoinFly, coins, bar.imgCoin, EventName.AnimCoinTopbar);
        if (result.Gems > 0) Fly(EffectName.GemFly, items, bar.imgGem, EventName.AnimGemTopbar);
        yield return Wait.Real(1.1f);
    }

    private void Fly(string what, Node from, Node to, EventName landed)
    {
        var isCoin = what == EffectName.CoinFly;
        if (isCoin) AudioManage.instance.PlayClickCoin();
        else AudioManage.instance.PlayClickGem();
        this.InvokeSafe(isCoin ? AudioManage.instance.PlayRunCoin : AudioManage.instance.PlayRunGem, Flight);
        for (var i = 0; i < 4; i++)
        {
            this.InvokeSafe(
                () =>
                {
                    // The player has gone on, and the bar leaves.
                    if (MiniTopbar.Instance is not { show: true }) return;
                    EffectController.Instance.MoveEffectDuration(what, from.StagePosition, to.StagePosition, Flight, () =>
                    {
                        EventDispatcher.Instance.Dispatch(landed);
                        OnItsWay.Land(Node);
                    });
                },
                0.1f * i);
        }
    }

    private void checkShowPopUp()
    {
        // A table switches the question off with 0.
        var isRateDue = Feedback.HasAddresses
            && GameSetting.Rate_Num > 0 && GameSetting._showRate >= 1 && GameSetting._showRate % GameSetting.Rate_Num == 0
            && GameConstan.HasInternet();
        var isAsked = isRateDue && !Feedback.IsGiven;
        if (isRateDue) GameSetting._showRate = 0;
        if (isAsked) Templates.Create<PopupBase>("UI/Gameplay/Rate", Node.Parent!)!.Closed += static () => IShift.Now?.Leave(showsOffers: false);
        else IShift.Now?.Leave(showsOffers: !isRateDue);
        // Behind that question or an offer the board has had its time: the way leads on from there.
        if (isAsked || SalePopup.IsOpen) BG.FadeTo(0, GameSupportUI.timeClose).RealTime();
    }
}
