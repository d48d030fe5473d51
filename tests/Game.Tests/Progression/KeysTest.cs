using Zestova.Game.Tests.WorldMap;

namespace Zestova.Game.Tests.Progression;

/// <summary>Keys: where the missing ones are, how they fly to a gate, and what they open there.</summary>
public sealed class KeysTest : MapTest
{
    [Fact]
    public void ALevelWithoutTheMissingKeyLeadsToTheOneThatHasIt()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        Tap(LevelScreen.instance!.Node.FindAll<Button>().Single(static button => button.Name == "FindKey"), 2);
        Assert.Equal((3, true), (GameSetting.Num_Levels, LevelScreen.instance is not null));
    }

    /// <summary>There it would only close the window and open it again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLevelThatIsWorthPlayingNextLeadsToNoOther(bool areAllStarsWon)
    {
        if (areAllStarsWon)
        {
            WorldMapScene.PlayedUpTo(WorldMapScene.BeyondTheLast);
            for (var level = 1; level <= GameData.TotalLevels(1); level++) DataManager.SetLevelStage(1, level, 3);
        }
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var levels = ManageLevel.Instance!.Drag_Level;
        var extra = levels.Where(static level => level.isLevelExtra).ToArray();
        Assert.Equal((true, false), (Leads(areAllStarsWon ? extra[0] : levels[3]), Leads(areAllStarsWon ? extra[^1] : levels[2])));

        bool Leads(DragSelectLevel level)
        {
            level.ClickButton();
            Step(1);
            var leads = LevelScreen.instance!.Node.FindAll<Button>().Any(static button => button.Name == "FindKey");
            LevelScreen.instance.Close();
            Step(1);
            return leads;
        }
    }

    /// <summary>He comes from a shift to the closed gate, for the first time.</summary>
    [Fact]
    public void TheChefShowsWhereTheMissingKeyIs()
    {
        MoreTutorialBase.Forget(TypeMoreTutorial.TutorialReplay);
        (GameSetting.Num_Levels, GameSetting.Num_LevelsTmp, GameSetting.isFirstTimeLoginGame) = (15, 15, false);
        Scenes.Open(GameConstan.id_map1);
        Step(5);
        Assert.Equal((true, null), (TutorialManage.IsRunning, LevelScreen.instance));
        App.Stage.Input.Tap(TutorialManage.Instance!.AskedFor!.Value);
        Step(2);
        Assert.Equal((false, 3), (TutorialManage.IsRunning, GameSetting.Num_Levels));
        Assert.NotNull(LevelScreen.instance);
    }

    /// <summary>In the moment between the two windows a restaurant is tapped.</summary>
    [Fact]
    public void NothingOpensBelowTheLevelThatHasTheKey()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        ManageLevel.Instance!.Drag_Level[3].ClickButton();
        Step(1);
        var level = LevelScreen.instance!;
        level.Node.FindAll<Button>().Single(static button => button.Name == "FindKey").Tap();
        Until(() => level.IsDestroyed);
        Tap(ObjectMap.Instance!.Restaurants[1], 1);
        Assert.IsType<LevelScreen>(App.Stage.Root.FindAll<UIPopup>().Single());
    }

    [Fact]
    public void AWonKeyFliesToTheKeys()
    {
        WorldMapScene.PlayedUpTo(13);
        (GameSetting.Num_Levels, GameSetting.isShowKey) = (12, true);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var site = ObjectMap.Instance!.Restaurants[1].FindFirst<CurrencyBar>()!;
        Assert.Equal(("11/15", "11/15"), (site.Text, Infokey.Instance!.FindFirst<Label>()!.Text));
        var key = App.Stage.Root.FindFirst<KeyEffect>()!;
        var last = key.StagePosition;
        for (var i = 0; i < 200 && !key.IsDestroyed; i++)
        {
            last = key.StagePosition;
            Step();
        }
        Assert.True(Vector2.Distance(TopBarMap.Instance!.imgKey.StagePosition, last) < 60);
        Step(1.5f);
        Assert.Equal((false, "12/15"), (GameSetting.isShowKey, site.Text));
    }

    [Fact]
    public void ATapSendsOnWhatWasWonAndAllOfItArrives()
    {
        WorldMapScene.PlayedUpTo(13);
        (GameSetting.Num_Levels, GameSetting.isShowKey, GameSetting.isShowCard) = (12, true, true);
        Scenes.Open(GameConstan.id_map1);
        Step(0.2f);
        App.Stage.Input.Tap(default);
        Step(1);
        Assert.Equal((false, false, false), (GameSetting.isShowKey, GameSetting.isShowCard, ManageLevel.Instance!.imgOvelay.IsActive));
    }

    /// <summary>The bar above has it first. Until it has come to the gate, the counter there lacks one.</summary>
    [Theory]
    [InlineData(16)]
    [InlineData(26)]
    public void AHandInvitesToTheGateOnceTheLastKeyHasLanded(int gate)
    {
        WorldMapScene.PlayedUpTo(gate);
        (GameSetting.Num_Levels, GameSetting.isShowKey) = (gate - 1, true);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        Node sight = ObjectMap.Instance!.SightOf(Gates.At(1, gate)) ?? (Node)ObjectMap.Instance.Restaurants[1];
        var (hand, counter) = (sight.FindFirst<Pointer>()!, Infokey.Instance!.FindFirst<Label>()!);
        do
        {
            Assert.False(hand.IsActive);
            Step();
        }
        while (counter.Text == $"{gate - 2}/{gate - 1}");
        Assert.Equal(($"{gate - 1}/{gate - 1}", true), (counter.Text, hand.IsActive));
        Assert.InRange(Vector2.Distance(counter.StagePosition, ManageLevel.Instance!.Drag_Level[gate - 1].StagePosition), 30, 90);
    }

    /// <summary>The player has come further than his gate, as in saves of former versions.</summary>
    [Fact]
    public void TheNextGateInvitesAsSoonAsThisOneIsOpen()
    {
        WorldMapScene.PlayedUpTo(40);
        DataManager.GetDataWorld(1).KeyUnlock = 16;
        DataManager.GetDataRes(2).UnlockRes = DataManager.GetDataRes(3).UnlockRes = "";
        DataUtils.DeleteKey(Gates.At(1, 26)!.Mark);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var hand = ObjectMap.Instance!.SightOf(Gates.At(1, 26))!.FindFirst<Pointer>()!;
        Assert.False(hand.IsActive);
        // He has the keys of the third restaurant, too, and wins another one.
        DataManager.GetDataWorld(1).TotalKeys++;
        Step();
        Assert.Equal([2], ObjectMap.Instance.Restaurants.Where(static house => house.FindFirst<Pointer>()!.IsActive).Select(static house => house.Id));
        Gates.Open(Gates.At(1, 16)!);
        UIMapHandle.Instance!.GoToGate(Gates.Due(1)!);
        Assert.True(hand.IsActive);
    }

    [Fact]
    public void WhatIsUnlockedAppearsWhenTheKeyArrives()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var level = ManageLevel.Instance!.Drag_Level[15];
        level.TakeKey(level.StagePosition + new Vector2(300, 40));
        var key = App.Stage.Root.FindFirst<EffectUnlockLevel>()!.Node;
        var number = level.FindFirst<Label>()!;
        while (Vector2.Distance(key.StagePosition, level.StagePosition) > 20)
        {
            Assert.False(number.IsActive);
            Step();
        }
        Step(0.3f);
        Assert.Equal((true, true), (key.IsDestroyed, number.IsActive));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapLetsNewLevelsComeAllAtOnce(bool isHurried)
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Gates.Open(Gates.Due(1)!);
        UIMapHandle.Instance!.EffectUnlock();
        Step(0.5f);
        if (isHurried) App.Stage.Input.Tap(default);
        Step(0.8f);
        Assert.Equal(!isHurried, UIMapHandle.Instance.effectUnlock);
        Step(2);
        Assert.All(ManageLevel.Instance!.Drag_Level.Take(26), static level => Assert.Equal((true, 1f), (level.IsAwake, level.Opacity)));
    }

    [Fact]
    public void EachWorldHasItsOwnKeysAndCards()
    {
        Table.ControlKey_1.Value[5] = new TableControlKey { Key = 1, Card = 2 };
        Table.ControlKey_2.Value[5] = new TableControlKey { Key = 2, Card = 3 };
        Assert.Equal((1, 2), (ConnectDB.GetKeyLevel(5, 1), ConnectDB.GetCardLevel(5, 1)));
        Assert.Equal((2, 3), (ConnectDB.GetKeyLevel(5, 2), ConnectDB.GetCardLevel(5, 2)));
    }
}
