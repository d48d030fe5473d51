namespace Zestova.Game.Tests.Decoration;

public sealed class AreaDoorTest : GameTest
{
    [Theory]
    [InlineData(1, 4, typeof(OpenDecoInfo))]
    [InlineData(1, 5, null)]
    [InlineData(2, 5, typeof(ChooseDecorate))]
    public void TheRoundButtonLeadsIntoTheGardenOrToTheChoice(int world, int level, Type? popup)
    {
        Arrive(world, level);
        Tap(ButtonMap.Instance!.Find("decorate"));
        Step(1.9f);
        Assert.Equal(popup, UIController.Instance.Newest?.GetType());
        Assert.Equal(popup is null, DecorateController.Instance is not null);
        if (popup == typeof(ChooseDecorate))
        {
            Tap(App.Stage.Root.FindAll<TextButton>().Last(button => button.Parent is ChooseDecorateItem));
            Step(2);
            Assert.Equal(2, DecorateController.Instance!.IDDecorate);
        }
        if (DecorateController.Instance is null) return;
        foreach (var comesAgain in (bool[])[false, true])
        {
            if (comesAgain) AreaDoor.Enter(1);
            Step(3);
            Tap(ButtonMap.Instance!.Find("map"));
            Step(3);
            Assert.Equal((world, world), (Scenes.CurrentIndex, GameSetting.IDWorldMap));
        }
    }

    [Fact]
    public void EachPlayerHasAGardenOfHisOwn()
    {
        Arrive(1, 5);
        DataManager.m_DataCurrency.TotalCard = 4;
        Assert.True(new AreaState(1).Choose(1, 1));
        Assert.Equal(1, new AreaState(1).Built);
        Assert.True(DataSyncUtils.ChangeOwner("guest"));
        Assert.Equal(0, new AreaState(1).Built);
    }

    [Fact]
    public void TheChefShowsHowToBuildTheGateAndToChangeIt()
    {
        Arrive(1, 5, isTaught: false);
        var cards = DataManager.m_DataCurrency.TotalCard;
        DataLoginUtils.SyncFullName = "Zoe";
        var hearsHisName = false;
        for (var i = 0; i < 120 && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE) | TutorialManage.IsRunning; i++)
        {
            hearsHisName |= App.Stage.Root.FindFirst<ConversationTutorial>()?.Text.Contains("Zoe", StringComparison.Ordinal) == true;
            // No key leads away from what he asks for.
            if (SelectOptionController.Instance is not null) App.Stage.Input.Press(Key.Escape);
            if (TutorialManage.Instance!.AskedFor is { } place) App.Stage.Input.Tap(place);
            // The chef waits until another look was tried on, or the gate itself was tapped.
            else if (SelectOptionController.Instance is { } book) Tap(App.Stage.Root.FindAll<LookPage>()[book.Option % 3]);
            else if (DecorateController.Instance is { } area && area.State.IsBuilt(1)) App.Stage.Input.Tap(area.lstClone[0].ToStage(new Vector2(0, 100)));
            for (var part = 0; part < 10; part++)
            {
                Step(0.05f);
                Assert.False(HangsInTheAir(App.Stage.Root.FindFirst<ConversationTutorial>()!.FindFirst<Figure>()!));
            }
        }
        Assert.Equal((1, cards - Table.Mission[1].Card, false),
            (DecorateController.Instance!.State.Built, DataManager.m_DataCurrency.TotalCard, TutorialManage.IsRunning));
        Assert.True(hearsHisName);
        // The second look was a present.
        Assert.Equal(2, Enumerable.Range(1, 3).Count(static look => DecorateController.Instance!.State.Owns(1, look)));
    }

    /// <summary>The loading screen has just begun to go.</summary>
    [Fact]
    public void WhoOpensTheListAtOnceIsShownAroundTheNextTime()
    {
        Arrive(1, 5, isTaught: false);
        for (var i = 0; i < 400 && DecorateController.Instance is null; i++)
        {
            if (TutorialManage.Instance!.AskedFor is { } place) App.Stage.Input.Tap(place);
            Step(0.1f);
        }
        UIController.Instance.InitMissionNew();
        Step(5);
        Assert.NotNull(DecorateController.Instance);
        Assert.False(TutorialManage.IsRunning || MoreTutorialBase.IsKnown(TypeMoreTutorial.TutorialDecorate));
    }

    [Fact]
    public void WhoLooksAwayFromTheGateIsNotHeldBack()
    {
        Arrive(1, 5, isTaught: false);
        for (var i = 0; i < 120 && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DECORATE_BUILD) | TutorialManage.IsRunning; i++)
        {
            var gate = DecorateController.Instance is { } area && area.State.IsBuilt(1) ? area.lstClone[0] : null;
            if (gate is not null) PichZoom.instance!.Camera.Look(-9 * gate.Position, 13);
            if (TutorialManage.Instance!.AskedFor is { } place) App.Stage.Input.Tap(place);
            else if (SelectOptionController.Instance is { } book) Tap(App.Stage.Root.FindAll<LookPage>()[book.Option % 3]);
            Step(0.5f);
        }
        Assert.True(DecorateController.Instance!.State.IsBuilt(1));
        Assert.False(TutorialManage.IsRunning);
    }

    // The chef is drawn as far as his belt: that lies below the screen, or on the open book.
    private static bool HangsInTheAir(Figure chef) =>
        chef.IsAwake && chef.Opacity >= 1 && SelectOptionController.Instance is null && chef.ToStage(new Vector2(0, -chef.Height / 2)).Y > -360;

    private void Arrive(int world, int level, bool isTaught = true)
    {
        WorldMapScene.PlayedUpTo(level, world);
        ContentPack.MarkShipped();
        MoreTutorialBase.SkipAll();
        if (!isTaught) MoreTutorialBase.Forget(TypeMoreTutorial.TutorialDecorate);
        Scenes.Open(world);
        Step(1);
    }
}
