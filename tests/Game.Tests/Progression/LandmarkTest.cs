namespace Zestova.Game.Tests.Progression;

public sealed class LandmarkTest : GameTest
{
    private static Landmark? First => ObjectMap.Instance!.lstLandMark.FirstOrDefault(static landmark => landmark.Opening.Level == 26);

    public LandmarkTest()
    {
        ConnectDB.LoadDataGame();
        GameSetting.isFirstTimeLoginGame = true;
        var store = DataManager.GetDataWorld(1);
        DataManager.GetDataRes(2).UnlockRes = "ok";
        (store.UnlockState, store.KeyUnlock, store.TotalKeys) = (26, 26, 24);
    }

    /// <summary>Its padlock says that all keys are there: whoever taps that has no second thing to look for.</summary>
    [Fact]
    public void TheGateOpensItsSight()
    {
        DataManager.AddWorldmapKeys(1, 1);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var place = First!.Position;
        ManageLevel.Instance!.Drag_Level[25].Tap();
        Step(4);
        Assert.Equal((36, null, true), (GameSetting.GetKeyUnlock(), First, MysteryGift.Instance is not null));
        Assert.Equal(place, App.Stage.Root.FindFirst<Plot>()?.Position);
    }

    [Fact]
    public void SleepsUntilItsKeysAreThereThenOpensTenLevelsAndAGiftAndIsGone()
    {
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        First!.Tap();
        Step(1);
        Tap(ButtonOf("FindKey/Button", App.Stage.Root.FindFirst<NewLandmark>()!.Node), 2);
        Assert.NotNull(LevelScreen.instance);

        DataManager.AddWorldmapKeys(1, 1);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        First!.Tap();
        First.Tap();
        Step(0.1f);
        Assert.Equal((36, 1, true), (GameSetting.GetKeyUnlock(), Gates.GiftsWaiting, GameSetting.isTapingLandmark));
        Assert.False(First.FindFirst<Pointer>()!.IsActive);

        // Left in the middle of it, the map is not stuck.
        Scenes.Open(GameConstan.id_map1);
        Assert.Equal((null, false), (First, GameSetting.isTapingLandmark));
        Step(4);
        Assert.NotNull(MysteryGift.Instance);
    }
}
