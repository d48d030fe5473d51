namespace Zestova.Game.Shift;

/// <summary>The screens over a shift. One that is missing must not leave the player in a shift that has ended.</summary>
public sealed partial class UIGameplayManager
{
    public void onShowGamePause() => Show("UI/Gameplay/GamePause");

    /// <summary>The player is away, or has just come back: the shift waits. One that begins later waits, too, if he is still away.</summary>
    public void TurnAway()
    {
        if (GameManage.CanPause) onShowGamePause();
        else if (!IsWaiting(StayAway)) After(0.2f, StayAway);
    }

    // Whoever is back before it opens finds it running.
    private void StayAway()
    {
        if (Window.Current is { IsAway: true }) TurnAway();
    }

    /// <summary>Offers more customers.</summary>
    public void onShowNMC() => Offer("UI/Gameplay/NeedBuyCus", IShift.GoalMissed);

    /// <summary>Offers more time.</summary>
    public void onShowNMT() => Offer("UI/Gameplay/NeedBuyTime", IShift.GoalMissed);

    /// <summary>Offers to forgive the broken rule.</summary>
    public void onShowChance()
    {
        AudioManage.instance.PalySoundOpen2nd();
        Offer("UI/Gameplay/UIChance", LevelRule.Now!.Loss);
    }

    public void onShowGamewin()
    {
        if (!Show("UI/Gameplay/GameWin")) CheckShowWelcomePack();
    }

    public void onShowGameLose()
    {
        if (!Show("UI/Gameplay/GameLose")) CheckShowWelcomePack();
    }

    /// <summary>A new one for every loss.</summary>
    public void onShowLevelFail()
    {
        if (Templates.Create("Prefab/LevelFailed", canvas) is null) onShowGameLose();
    }

    private bool OnKey(Key key)
    {
        if (key != Key.Escape || !GameManage.CanPause) return false;
        AudioManage.instance.PlayButtonClick();
        TopBar.instance?.PauseGame();
        return true;
    }

    /// <summary>Without the offer the shift is lost.</summary>
    private void Offer(string path, int typelost)
    {
        if (!Show(path)) GameManage.Instance?.InitGameLose(typelost);
    }

    // One that was only hidden is shown again rather than made anew.
    internal bool Show(string path)
    {
        if ((UIController.Instance.Find(path) ?? Templates.Create(path, canvas)) is not { } screen) return false;
        screen.IsActive = true;
        return true;
    }
}
