namespace Zestova.Game.Results;

public sealed partial class GameWin
{
    /// <summary>Continue: on to the map. Only the first tap counts.</summary>
    public void btnGameWin()
    {
        if (CancelShow || IsClosing) return;
        CancelShow = true;
        StopRoutines();
        Array.Clear(GameSetting.ChosenBoosts);
        Array.Clear(GameSetting.TimedBoosts);
        GameSetting.ResetAddScoreBoost();
        checkShowPopUp();
    }

    private void checkShowPopUp()
    {
        var level = GameData.OnGetLevel(0);
        var isRateDue = level == GameSetting.LEVEL_UNLOCK_RATE
            || (GameSetting._showRate >= 1 && GameSetting._showRate % GameSetting.Rate_Num == 0 && level > GameSetting.LEVEL_UNLOCK_RATE && GameConstan.HasInternet());
        if (isRateDue) GameSetting._showRate = 0;
        // The question for a rating goes on to the map by itself.
        if (isRateDue && !DataUtils.HasKey("Rate") && Templates.Exists("UI/Gameplay/Rate")) Templates.Create("UI/Gameplay/Rate", UIController.Instance.Node);
        else IShift.Now?.Leave(showsOffers: !isRateDue);
    }
}
