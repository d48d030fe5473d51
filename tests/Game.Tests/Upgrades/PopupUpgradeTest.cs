namespace Zestova.Game.Tests.Upgrades;

/// <summary>The upgrade screen, by taps.</summary>
public sealed class PopupUpgradeTest : UpgradeScreenTest
{
    /// <summary>The level counts on one thing, the chef would buy another first.</summary>
    [Fact]
    public void TheTipLiesOnWhatTheLevelHasAdvised()
    {
        StartAgain(63);
        DataManager.SetLevelStage(1, 63, 2);
        LevelStart.Choose(63);
        UIController.Instance.InitLevelScreen();
        Step(1);
        while (NeededUpgrades.OfChosenLevel is { } same && same == LikedBeside(same)) same.Raise();
        var needed = NeededUpgrades.OfChosenLevel!;

        UIController.Instance.OnShowUpgrade();
        Step(1);
        Assert.Equal(needed, Tip());

        // Then the level needs no more, and the chef says what he likes best.
        while (NeededUpgrades.OfChosenLevel is { } more) more.Raise();
        PopupUpgrade.Instance!.UpdateItem(needed);
        Assert.Null(Tip());
        Step(1);
        Assert.Equal(LikedBeside(needed), Tip());

        static KitchenItem? LikedBeside(KitchenItem item) => PopupUpgrade.Recommended(KitchenItems.Of(item.Restaurant)
            .Where(other => (other.Kind == ItemKind.Goods) == (item.Kind == ItemKind.Goods)));
    }

    /// <summary>The list is open behind the chef while he explains the van.</summary>
    [Fact]
    public void TheLessonAboutDeliveriesLeavesTheTipWhereTheLevelWantsIt()
    {
        StartAgain(63);
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_UPGRADEDONE, 0);
        LevelStart.Choose(63);
        UIController.Instance.InitLevelScreen();
        Step(1);
        var machine = KitchenItems.Of(GameSetting.IDRestaurant).First(static item => item.Kind != ItemKind.Goods);
        machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (machine.Next!.Price, machine.Next.Price2);
        UIController.Instance.OnShowUpgrade();
        Step(1);
        PopupUpgrade.Instance!.ClickTabCook();
        App.Stage.Root.FindAll<ItemUpgradeBase>().Single(cell => cell.Item == machine).Tap();
        Step(1);
        Tap(ButtonOf("Upgrade/Button"), 1);
        Assert.True(Tutorial.isTutorial);
        Follow();
        InfoUpgrade.Instance!.Close();
        Step(1);
        // It lies on the other tab.
        Assert.Equal(ItemKind.Goods, NeededUpgrades.OfChosenLevel?.Kind);
        Assert.Null(Tip());
    }

    /// <summary>Whatever was in the file at any moment after the tap: price and upgrade have changed hands together.</summary>
    [Theory]
    [InlineData(1, PosTarget.ClickUpgrade)]
    [InlineData(2, PosTarget.ClickUpgrade)]
    [InlineData(2, PosTarget.BtnGetNow)]
    public void AStopOfTheGameLosesNeitherThePriceNorTheUpgrade(int level, PosTarget button)
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        if (level == 2) machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (5000, 50);
        if (button == PosTarget.BtnGetNow) ManageUpgrade.Buy(machine, 0, 0);
        ShowUpgrades(1);
        App.Preferences.Flush();
        var file = Path.Combine(Folder, "preferences.json");
        var saves = new List<string> { File.ReadAllText(file) };
        App.Stage.Root.FindFirst<ItemUpgradeBase>()!.Tap();
        ((Button)PositionTarget.Find(button)!).Tap();
        for (var frame = 0; frame < 120; frame++)
        {
            Step();
            App.Preferences.Flush();
            if (File.ReadAllText(file) is var save && save != saves[^1]) saves.Add(save);
        }

        var states = new HashSet<(bool IsPaid, bool IsThere)>();
        foreach (var save in saves)
        {
            Fresh.Start();
            File.WriteAllText(file, save);
            Restart(Folder);
            var isThere = machine.Level > level || (button == PosTarget.ClickUpgrade && TimedUpgrades.Of(machine) is not null);
            states.Add((GameConstan.GetCoin(1) < 5000 || GameConstan.GetGem() < 50, isThere));
        }
        Assert.Equal([(false, false), (true, true)], states);
    }

    /// <summary>The button that brings an upgrade at once for gems comes where the one was that bought it: quick hands don't pay for both.</summary>
    [Theory]
    [InlineData(0.5f, 2)]
    [InlineData(1, 3)]
    public void GemsAreNotPaidWithTheHandThatPaidCoins(float pause, int level)
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (5000, 50);
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        var place = PositionTarget.Find(PosTarget.ClickUpgrade)!.StagePosition - new Vector2(80, 0);
        App.Stage.Input.Tap(place);
        Step(pause);
        App.Stage.Input.Tap(place);
        Step(1);
        Assert.Equal((level, level == 2), (machine.Level, GameConstan.GetGem() == 50));
    }

    /// <summary>After a purchase the list is there again: whoever taps on opens what lies below his hand, but buys neither that nor the next level.</summary>
    [Fact]
    public void QuickHandsBuyOneThing()
    {
        StartAgain(9);
        DataManager.GetDataWorld(1).Coins = 5000;
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        var (price, place) = (InfoUpgrade.Instance!.Item.Next!.Price, PositionTarget.Find(PosTarget.ClickUpgrade)!.StagePosition);
        for (var tap = 0; tap < 12; tap++)
        {
            App.Stage.Input.Tap(place);
            Step(tap < 3 ? 0.07f : 0.2f);
        }
        Assert.Equal(5000 - price, GameConstan.GetCoin());
    }

    /// <summary>Escape, and in the same moment a tap on the price.</summary>
    [Fact]
    public void ABoardThatClosesSellsNothing()
    {
        StartAgain(9);
        var machine = KitchenItems.Find(1, 1)!;
        machine.Raise();
        DataManager.GetDataWorld(1).Coins = 5000;
        ShowUpgrades(1);
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        App.Stage.Input.Press(Key.Escape);
        Tap(PositionTarget.Find(PosTarget.ClickUpgrade), 1);
        Assert.Equal((5000, null), (GameConstan.GetCoin(), App.Stage.Root.FindFirst<InfoUpgrade>()));
    }

    /// <summary>First what stands in front of it. The map's own music is heard there again.</summary>
    [Fact]
    public void EscapeLeadsBackToTheListAndThenToTheMap()
    {
        StartAgain(9);
        ShowUpgrades(1);
        Choose();
        List<(bool, bool, bool)> open = [];
        for (var press = 0; press < 3; press++)
        {
            open.Add((InfoUpgrade.Instance is not null, PopupUpgrade.Instance is not null, AudioManage.instance.Music.IsPlaying));
            App.Stage.Input.Press(Key.Escape);
            Step(0.5f);
        }
        Assert.Equal([(true, true, false), (false, true, false), (false, false, true)], open);
    }

    /// <summary>Columns: the item, its level, its stars and whether its box is still closed.</summary>
    [Theory]
    [InlineData(2, 1, 0, false)]
    [InlineData(2, 2, 2, false)]
    [InlineData(3, 2, 1, false)]
    [InlineData(8, 1, 0, true)]
    public void ACardShowsHowFarAnItemHasCome(int id, int level, int stars, bool isClosed)
    {
        StartAgain(9);
        var item = KitchenItems.Find(1, id)!;
        if (level > 1) item.Raise();
        ShowUpgrades(1);
        if (item.Kind == ItemKind.Goods) PopupUpgrade.Instance!.ClickTabCarrot();
        Step(2);
        var pictures = App.Stage.Root.FindAll<ItemUpgradeBase>().Last(cell => cell.Item == item).FindAll<Picture>()
            .Where(static picture => picture.Zoom > 0)
            .Select(static picture => picture.Source)
            .ToArray();
        Assert.Equal((stars, isClosed), (pictures.Count(static source => source == "ui/star-on"), !pictures.Contains(item.Look)));
    }

    /// <summary>Coins, gems and a time to wait are a long row.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("Vietnamese")]
    public void EveryPriceStaysOnItsCard(string language)
    {
        StartAgain(60, () => Texts.Language = language);
        ShowUpgrades(2);
        foreach (var item in KitchenItems.Of(2).Where(static item => item.IsUnlocked))
        {
            if (item.Kind == ItemKind.Goods) PopupUpgrade.Instance!.ClickTabCarrot();
            else PopupUpgrade.Instance!.ClickTabCook();
            for (; !item.IsComplete; item.Raise())
            {
                App.Stage.Root.FindAll<ItemUpgradeBase>().Single(cell => cell.Item == item).Tap();
                Step(0.4f);
                var board = InfoUpgrade.Instance!.FindFirst<Panel>()!;
                Assert.InRange(board.Width, 1, 1160);
                var price = new[] { item.Next!.Price, item.Next.Price2 }.Where(static part => part > 0).Select(static part => NumberText.Of(part)).ToArray();
                Assert.Contains(board.FindAll<Row>(), row => row.Children.OfType<Label>().Select(static label => label.Text).SequenceEqual(price));
                Assert.All(board.FindAll<Row>(), row => Assert.InRange(row.Width * row.Zoom, 1, board.Width - 80));
                InfoUpgrade.Instance.Close();
                Step(0.2f);
            }
        }
    }

    /// <summary>Windows bring a dark ground of their own, and a reward box loses it while what was in it still flies.</summary>
    [Fact]
    public void TheListBehindABoardStaysAsDarkWhateverOpensAndCloses()
    {
        StartAgain(9);
        ShowUpgrades(1);
        var below = PopupUpgrade.Instance!.Node.FindFirst<Block>();
        Tap(App.Stage.Root.FindFirst<ItemUpgradeBase>(), 1);
        // Nor does a tap beside the board open another one over it.
        Assert.DoesNotContain(Reachable(), static thing => thing is ItemUpgradeBase);
        var (usual, brightest) = (Light(), 0f);
        UIController.Instance.InitPopupConvertCoinToGem(1000, 1);
        Watch(1);
        ((UIPopup)UIController.Instance.Newest!).Close();
        Watch(1);
        BoxReward2020.Show([(REWARD_TYPE.Coins, 100)]);
        Watch(3);
        BoxReward2020.Instance!.Close();
        Watch(2);
        Assert.Null(BoxReward2020.Instance);
        Assert.InRange(usual, 0.1f, 0.5f);
        Assert.Equal(usual, Light(), 0.01f);
        Assert.Equal(usual, brightest, 0.01f);

        float Light() => App.Stage.Root.FindAll<Block>()
            .Where(block => block.IsAwake && block != below)
            .Aggregate(1f, static (light, block) => light * (1 - block.Opacity));

        void Watch(float seconds)
        {
            for (; seconds > 0; seconds -= 0.05f)
            {
                Step(0.05f);
                brightest = MathF.Max(brightest, Light());
            }
        }
    }

    /// <summary>The first box opens just as the player leaves.</summary>
    [Fact]
    public void NothingBurstsOverWhatComesAfterTheUpgrades()
    {
        StartAgain(30);
        var frames = 0;
        for (UIController.Instance.OnShowUpgradeRes(1); Bursts() == 0 && frames < 300; frames++) Step();
        PopupUpgrade.Instance!.Close();
        Step(7);
        UIController.Instance.OnShowUpgradeRes(2);
        Step((frames - 1) / 60f);
        PopupUpgrade.Instance!.Close();
        Step(1);
        Assert.Equal(0, Bursts());

        static int Bursts() => EffectController.Instance.ParentEffect.Children.Count(static effect => effect.Name == EffectName.EffectDefaul);
    }

    /// <summary>What the chef's tip lies on, in the tab that is open.</summary>
    private static KitchenItem? Tip() => App.Stage.Root.FindAll<ItemUpgradeBase>()
        .SingleOrDefault(static cell => cell.FindAll<Label>()
            .Any(static label => label.Text == Texts.Of("Upgrade/Recommended") && label.Parent!.IsActive))?.Item;
}
