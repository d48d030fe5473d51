namespace Zestova.Game.WorldMap;

public sealed partial class DragSelectLevel
{
    /// <summary>A tap: into the level, or to what is in the way.</summary>
    public void ClickButton()
    {
        if (LevelScreen.instance is not null || GameSetting.isTapingLandmark) return;
        AudioManage.instance.PlayLvBtnClick();
        if (IsGate) TapGate();
        else if (unlock) TapLevel();
        else icon.Wobble();
    }

    private static void TapGate()
    {
        if (Gates.Due(World) is { } opening) UIMapHandle.Instance?.GoToGate(opening);
        else UIMapHandle.Instance?.OnShowFindKey();
    }

    // The player's own tap on a gate also opens the sight that waits beside it; the map itself only calls him there.
    private void TapByHand()
    {
        var sight = IsGate ? ObjectMap.Instance?.SightOf(Gates.Due(World)) : null;
        ClickButton();
        sight?.Tap();
    }

    private void TapLevel()
    {
        if (UIMapHandle.Instance?.LetChefSpeak() == true) return;
        var isDone = numberStar == 3 && !isLevelExtra;
        if (!isDone && !GameSetting.HasLife)
        {
            TopBarMap.Instance?.BuyHeart();
            return;
        }
        if (!LevelStart.Choose(idLevel, isLevelExtra))
        {
            Notice.ComingSoon();
            return;
        }
        if (isDone) UIController.Instance.InitPopupNojob();
        else if (numberStar > 0 && !isLevelExtra && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_REPLAY)) UIController.Instance.InitTutorialReplayPopup();
        else UIController.Instance.InitLevelScreen();
    }
}
