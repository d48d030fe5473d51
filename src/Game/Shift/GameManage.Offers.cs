namespace Zestova.Game.Shift;

/// <summary>What the screens over the shift ask of it.</summary>
public sealed partial class GameManage : IShift
{
    public void GoOn(int amount)
    {
        GameSetting.CUS_NUM = amount;
        countSeconds = 0;
        if (!GameSetting.IsTimed) CusNum_Level = totalCusLevel = amount;
        TopBar.instance?.ShowBudget(amount);
        TopBar.instance?.ShowCloseCus(false);
        // The rule is forgiven, too. Otherwise food that burnt while the last guests left would ask for a second payment.
        Forgive();
        CreateCusUsingBoost();
    }

    public void Forgive()
    {
        Array.Clear(GameSetting.BrokenRules);
        if (GameSetting.Condition_Level == Goals.NoBurning)
        {
            foreach (var clock in ManageRestarant.Instance?.Clocks ?? [])
            {
                // Only a second chance finishes what still cooks.
                if (clock.IsOn && (Phase == ShiftPhase.RuleBroken || clock.Phase == ClockPhase.Done)) clock.ResetUsingBoost();
            }
        }
        if (GameSetting.Condition_Level == Goals.NobodyLeaves)
        {
            foreach (var customer in GameSetting.LstCustomerCreate)
            {
                if (customer.Phase == CustomerPhase.Waiting) customer.StatusObj.TimeLest.AddTimesBoost(GameData.OnGetTimeWait());
            }
        }
        if (CountCusTus >= GameSetting.Max_Cus) CountCusTus = 0;
        Phase = ShiftPhase.Open;
        GameSetting.UnPauseGame();
    }

    public WinResult Win()
    {
        if (won is not null) return won;
        Phase = ShiftPhase.Won;
        LogLevel(LevelStatus.Pass);
        if (GameSetting.isPlayLevelExtra) MyFirebaseTracking.TrackingGamewinExtra();
        else MyFirebaseTracking.TrackingGamewin();
        Close();
        return won = WinResult.Pay();
    }

    public void StartBooster(int number)
    {
        GameSetting.ChosenBoosts[number] = true;
        CountBooster(number);
        switch (number)
        {
            case Booster.DoubleCoins:
                Deeds.Count(Deed.UseDoubleCoins);
                break;
            case Booster.TurboStove:
                GameSetting.UsingBoostCook();
                break;
            case Booster.EasyCombo:
                TopBar.instance?.UseBoost11();
                return;
        }
        Announce(number, number is Booster.DoubleCoins or Booster.HelpingHand ? 0.5f : 0);
    }

    public void Leave(bool showsOffers = true)
    {
        if (showsOffers) UIGameplayManager.Instance?.CheckShowWelcomePack();
        else UIGameplayManager.Instance?.CheckBackMap();
    }
}
