using Zestova.Game.Tests.Upgrades;

namespace Zestova.Game.Tests.Tutorials;

/// <summary>What the chef shows where upgrades are bought.</summary>
public sealed class UpgradeTutorialTest : UpgradeScreenTest
{
    [Fact]
    public void TheChefLeadsThroughTwoUpgradesBeforeTheThirdLevel()
    {
        StartAgain(3, static () => (GameSetting.isFirstTimeLoginGame, GameSetting.Num_LevelsTmp, DataManager.GetDataWorld(1).Coins) = (false, 2, 300));
        Assert.NotNull(LevelScreen.instance);
        Follow();
        Step(1);
        var paid = PriceOf(2) + PriceOf(9);
        Assert.Equal((3, 3, 300 - paid), (DataManager.GetItemUpgradeData(1, 2), DataManager.GetItemUpgradeData(1, 9), GameConstan.GetCoin()));
        Assert.Equal((null, null), (PopupUpgrade.Instance, LevelScreen.instance));
        Assert.True(TopBarMap.Instance!.Showing);
        Assert.Empty(Complaints);
    }

    /// <summary>Whoever has found the upgrades before the chef could point at their button isn't sent there again.</summary>
    [Fact]
    public void TheChefBeginsWhereThePlayerIs()
    {
        StartAgain(3, static () => DataManager.GetDataWorld(1).Coins = 300);
        ManageLevel.Instance!.Drag_Level[2].Tap();
        Until(static () => PositionTarget.Find(PosTarget.ButtonUpgradeLS) is { } button && App.Stage.Input.At(Middle(button)) == button);
        Tap(PositionTarget.Find(PosTarget.ButtonUpgradeLS));
        Until(() => Tutorial.AskedFor is not null);
        Assert.Equal((true, PosTarget.ItemUpgrade), (PopupUpgrade.Instance is not null, Tutorial.Target));
        Follow();
        Assert.Empty(Complaints);
    }

    /// <summary>He needs coins for both upgrades of his lesson.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void TheChefTeachesWhoStillHasTheCoinsWhenHeComes(int missing, bool teaches)
    {
        StartAgain(9);
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialUpgrade);
        DataManager.GetDataWorld(1).Coins = 3000;
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.5f);
        DataManager.GetDataWorld(1).Coins = PriceOf(2) + PriceOf(9) - missing;
        // What he begins with is on the other tab, behind something that the player looks at.
        App.Stage.Root.FindFirst<TabCard>()!.Show(1);
        Tap(App.Stage.Root.FindAll<ItemUpgradeBase>().First(), 1);
        Assert.Equal(teaches, Tutorial.isTutorial);
        Follow();
        Assert.Equal((teaches, teaches), (KitchenItems.Find(1, 2)!.IsComplete, KitchenItems.Find(1, 9)!.IsComplete));
    }

    /// <summary>Whoever has bought something before the chef could speak isn't made to spend his coins on that lesson some levels later.</summary>
    [Fact]
    public void TheChefDoesNotTeachWhoeverHasUpgradedSomethingByHimself()
    {
        StartAgain(3, static () => DataManager.GetDataWorld(1).Coins = 0);
        DataManager.GetDataWorld(1).Coins = PriceOf(2) + PriceOf(9);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.5f);
        Tap(PositionTarget.Find(PosTarget.ItemUpgrade), 0.2f);
        ((Button)PositionTarget.Find(PosTarget.ClickUpgrade)!).Tap();
        Assert.Equal((PriceOf(9), false), (GameConstan.GetCoin(), Tutorial.isTutorial));
        PopupUpgrade.Instance!.Close();
        Step(1);

        DataManager.GetDataWorld(1).UnlockState = 9;
        DataManager.GetDataWorld(1).Coins = 3000;
        ShowUpgrades(1);
        Assert.False(Tutorial.isTutorial);
    }

    /// <summary>Just before the chef begins, quick hands close what he would talk about: he doesn't hold up the game for it.</summary>
    [Theory]
    [InlineData(TypeMoreTutorial.TutorialUpgrade)]
    [InlineData(TypeMoreTutorial.TutorialUpgradeDone)]
    public void TheChefDoesNotTalkAboutWhatHasClosed(TypeMoreTutorial lesson)
    {
        StartAgain(9);
        MoreTutorialBase.Forget(lesson);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        DataManager.GetDataWorld(1).Coins = 5000;
        if (lesson == TypeMoreTutorial.TutorialUpgradeDone) ManageUpgrade.Buy(machine, 0, 0);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.85f);
        if (lesson == TypeMoreTutorial.TutorialUpgradeDone) App.Stage.Root.FindFirst<ItemUpgradeBase>()!.Tap();
        App.Stage.Input.Press(Key.Escape);
        Step(0.5f);
        Assert.False(Tutorial.isTutorial);
    }

    /// <summary>The question has lost nothing of what it asks about.</summary>
    [Fact]
    public void TheChefLeavesAQuestionAlone()
    {
        StartAgain(9);
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialUpgrade);
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (130, 50);
        UIController.Instance.OnShowUpgradeRes(1);
        Step(0.5f);
        App.Stage.Root.FindFirst<ItemUpgradeBase>()!.Tap();
        InfoUpgrade.Instance!.OnClickUpgradeButton();
        Step(1);
        ConvertCoinToGem.Instance!.OnUpgrade();
        Assert.Equal((2, 0), (KitchenItems.Find(1, 1)!.Level, GameConstan.GetCoin()));
    }

    /// <summary>With the player's own gems: whoever has too few isn't asked.</summary>
    [Theory]
    [InlineData(5, 3, 3)]
    [InlineData(1, 2, 1)]
    public void TheChefShowsHowGemsBringAnUpgradeNow(int gems, int level, int gemsLeft)
    {
        StartAgain(9);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADEDONE, 0);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (machine.Next!.Price, gems);
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        Tap(ButtonOf("Upgrade/Button"), 1);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Step(1);
        Assert.Equal((level, 0, gemsLeft), (machine.Level, GameConstan.GetCoin(), GameConstan.GetGem()));
        Assert.Equal(level == 2 ? typeof(PopupUpgrade) : null, UIController.Instance.Newest?.GetType());
        Assert.Empty(Complaints);
    }
}
