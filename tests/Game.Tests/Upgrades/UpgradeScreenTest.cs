using Zestova.Game.Tests.Tutorials;

namespace Zestova.Game.Tests.Upgrades;

/// <summary>Base of tests that buy upgrades by taps.</summary>
public abstract class UpgradeScreenTest : TutorialTest
{
    /// <summary>The first upgrade of an item of the donut shop.</summary>
    protected static int PriceOf(int item) => ConnectDB.UpgradeRow(1, item, 2)!.Price;

    /// <summary>Starts the game with what was saved, as a player who has come so far.</summary>
    protected void StartAgain(int level, Action? prepare = null)
    {
        Restart(Folder);
        ConnectDB.LoadDataGame();
        if (GameData.OnGetLevel(1) < level) WorldMapScene.PlayedUpTo(level);
        GameSetting.isFirstTimeLoginGame = true;
        prepare?.Invoke();
        if (level > 3) MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(4);
    }

    protected void ShowUpgrades(int restaurant)
    {
        UIController.Instance.OnShowUpgradeRes(restaurant);
        Step(2);
    }

    /// <summary>Looks at what the chef recommends.</summary>
    protected void Choose()
    {
        Tap(PositionTarget.Find(PosTarget.ItemUpgrade), 1);
    }

    protected void Buy()
    {
        Choose();
        Tap(ButtonOf("Upgrade/Button"), 1);
    }
}
