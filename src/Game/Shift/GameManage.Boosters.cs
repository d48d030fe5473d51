using System.Collections;

namespace Zestova.Game.Shift;

/// <summary>Boosters that work in a shift: they are announced, counted, and one of them serves by itself.</summary>
public sealed partial class GameManage
{
    private const float GrabTime = 0.6f;

    private readonly Queue<int> toAnnounce = new();
    private double? helpsFrom;

    /// <summary>Counts a booster towards the daily task, once a shift.</summary>
    public static void CountBooster(int number)
    {
        if (GameSetting.UsedBoosts[number]) return;
        GameSetting.UsedBoosts[number] = true;
        GameSetting.numUseBoost++;
        DailyTasks.CheckBoosterVariety();
    }

    private void ShowBoosters()
    {
        // Easy Combo is seen on the combos' board instead.
        var announced = BoosterRow.Numbers.Where(static number => number != Booster.EasyCombo).ToArray();
        foreach (var number in announced)
        {
            if (GameSetting.ChosenBoosts[number]) CountBooster(number);
        }
        if (GameSetting.isDoubleCoin) Deeds.Count(Deed.UseDoubleCoins);
        foreach (var number in announced.Where(GameSetting.HasBoost)) Announce(number);
    }

    internal void Announce(int number, float delay) => After(delay, () => Announce(number));

    private void Announce(int number)
    {
        toAnnounce.Enqueue(number);
        if (toAnnounce.Count == 1) Run(AnnounceAll());
    }

    /// <summary>One after the other, and not into the chef's words, behind a pause or over the result.</summary>
    private IEnumerator AnnounceAll()
    {
        while (toAnnounce.TryPeek(out var number))
        {
            yield return Wait.Until(static () => IsRunning);
            BoostpriceEffect.Show(number);
            yield return BoostpriceEffect.Reading;
            toAnnounce.Dequeue();
        }
    }

    private void PlayLiveMusic() => After(2, () =>
    {
        var above = new Vector2(0, 400);
        EffectController.Instance.RunEffectTransForm(above, EffectName.EffectLiveMusic1);
        EffectController.Instance.RunEffectTransForm(above, EffectName.EffectLiveMusic2);
    });

    // Asked on every frame: the helper reaches out when somebody sits down, and from then on takes whatever gets ready.
    private void CheckServeFoodUsingBoost(EventName key, object? data)
    {
        if (!lstBar.Any(static bar => bar.ObjCustomerCurrent is not null))
        {
            helpsFrom = null;
            return;
        }
        helpsFrom ??= App.Clock.Game + GrabTime;
        if (App.Clock.Game < helpsFrom) return;
        foreach (var station in LstItemClick) station.ServerFood();
        EventDispatcher.Instance.Dispatch(EventName.AutoServeStorage);
    }
}
