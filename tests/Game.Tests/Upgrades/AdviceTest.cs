using Zestova.Game.Tests.WorldMap;

namespace Zestova.Game.Tests.Upgrades;

/// <summary>The upgrades that a level asks for.</summary>
public sealed class AdviceTest : MapTest
{
    [Fact]
    public void WhatCanBePaidIsAdvisedFirst()
    {
        // Enough for better pans alone.
        AddCoins(ConnectDB.UpgradeRow(1, 2, 2)!.Price - GameConstan.GetCoin());
        Assert.True(ConnectDB.NeededUpgrade(1, 12, 1)!.IsPayable);
    }

    [Theory]
    [InlineData(12, 0, PosTarget.ButtonPlay)]
    [InlineData(12, 9999, PosTarget.ButtonUpgradeLS)]
    // This one has the missing key, too.
    [InlineData(3, 9999, PosTarget.ButtonUpgradeLS)]
    public void OneButtonIsGreenWhereAnUpgradeIsDue(int level, int coins, PosTarget leadsOn)
    {
        AddCoins(coins - GameConstan.GetCoin());
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[level - 1].ClickButton();
        Step(1);
        Assert.Equal(
            PositionTarget.Find(leadsOn),
            LevelScreen.instance!.Node.FindAll<Button>().Single(static button => button.Face?.Source == "ui/button-green"));
    }

    [Fact]
    public void AnAdviceThatWasFollowedIsGone()
    {
        AddCoins(9999);
        MoreTutorialBase.SkipAll();
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[11].ClickButton();
        Step(1);
        Tap(PositionTarget.Find(PosTarget.ButtonUpgradeLS), 1);
        while (NeededUpgrades.OfChosenLevel is { } needed) needed.Raise();
        PopupUpgrade.Instance!.Close();
        Step(1);
        Assert.Equal("ui/button-green", ((Button)PositionTarget.Find(PosTarget.ButtonPlay)!).Face!.Source);
        Assert.DoesNotContain(LevelScreen.instance!.Node.FindAll<Label>(), static label => label.Text == Texts.Of("LevelScreen/UpgradeHelps"));
    }

    [Fact]
    public void AdviceLeadsToWhatItNamesAndNotToWhatIsOnItsWay()
    {
        AddCoins(9999);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADE, 1);
        var coming = Needed()!;
        // Only the second upgrade takes time.
        coming.Raise();
        TimedUpgrades.Start(coming, coming.Next!);
        var advised = Needed();
        Assert.NotEqual(coming, advised);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[11].ClickButton();
        Step(1);
        Tap(PositionTarget.Find(PosTarget.ButtonUpgradeLS), 1);
        Assert.Equal(advised, ((ItemUpgradeBase)PositionTarget.Find(PosTarget.ItemUpgrade)!).Item);

        static KitchenItem? Needed() => ConnectDB.NeededUpgrade(1, 12, DataManager.GetLevelStage(1, 12) + 1);
    }

    [Theory]
    [InlineData("0", false)]
    [InlineData("2_2", false)]
    [InlineData("2_2,4_3", true)]
    [InlineData("x,4_3", false)]
    public void ALevelHintsAtMissingUpgrades(string needs, bool isMissing)
    {
        StartWithDownloads();
        Download("GamePlay13", $$"""{ "7": { "Level": 7, "CusNum": 9, "Goal": 9, "TimeWait": 9, "NeedToUpgrade": "{{needs}}" } }""");
        GameSetting.IDRestaurant = 1;
        KitchenItems.Find(1, 2)!.Raise();
        KitchenItems.Find(1, 4)!.Raise();

        Assert.Equal(isMissing, ConnectDB.NeededUpgrade(1, 7, 4) is not null);
    }
}
