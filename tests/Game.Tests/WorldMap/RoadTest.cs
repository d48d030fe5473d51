using System.Text.Json.Nodes;

namespace Zestova.Game.Tests.WorldMap;

/// <summary>The road of a new player, through the real screens. Only the cooking is left out: each shift is won or lost at once.</summary>
public sealed class RoadTest : GameTest
{
    private static object Save =>
        (GameConstan.GetCoin(), GameConstan.GetGem(), GameConstan.GetHeart(), DataManager.m_DataCurrency.TotalCard, Gates.GiftsWaiting,
            DataManager.GetWorldMapKeys(1), DataManager.GetWorldMapKeys(2), GameData.OnGetLevel(), GameSetting.GetKeyUnlock(), Stars);

    private static string Boosters => string.Join(' ', Enum.GetValues<BOOST_TYPE>().Select(DataManager.m_DataCurrency.GetBooster));

    private static int Stars => Levels.Sum(static level => DataManager.GetLevelStage(GameSetting.IDWorldMap, level));

    private static IEnumerable<int> Levels => Enumerable.Range(1, GameWorld.Now.Levels);

    [Fact]
    public void LeadsFromTheFirstLevelIntoTheSecondRestaurant()
    {
        Begin();
        // With the fifteenth key the restaurant opens by itself.
        while (!Gates.IsOpen(2)) Win();
        for (var i = 0; i < 30 && !IsOpen<NewRestaurant>(); i++) Step(0.5f);
        Step(1.5f);
        // Whoever closes it twice at once has one gift all the same.
        for (var i = 0; i < 2; i++) App.Stage.Input.Press(Key.Escape);
        Step(1.5f);
        Assert.Single(App.Stage.Root.FindAll<MysteryGift>());
        Tap(Texts.Of("Giftbox_Open"));
        Assert.Equal(0, Gates.GiftsWaiting);
        Step(3);
        MysteryGift.Instance!.Close();
        Step(5);
        Assert.True(Gates.IsOpen(2));
        Assert.Equal(26, GameSetting.GetKeyUnlock());
        Assert.Equal([true, false, false], new[] { 16, 17, 26 }.Select(static level => Button(level).unlock));
        Assert.True(Button(26).IsAwake);
        Assert.False(Button(27).IsAwake);
    }

    [Fact]
    public void GoesOnWhereverTheGameWasClosed()
    {
        Begin();
        while (Gates.Due(1) is null)
        {
            var stars = Stars;
            Win(close: Restart);
            Assert.Equal(stars + 1, Stars);
        }
        Restart();
        Tap(Button(16));
        Step(0.2f);
        // Saved before the first firework, and not a second time after it.
        Assert.Equal(26, GameSetting.GetKeyUnlock());
        Restart();
        Assert.Equal((26, 15, 1), (GameSetting.GetKeyUnlock(), DataManager.GetWorldMapKeys(1), Gates.GiftsWaiting));
        Assert.True(Button(16).unlock);
    }

    /// <summary>
    /// The win that opens a restaurant, and all that it brings:
    /// whatever was in the file at any moment holds each payment whole, and the road goes on from there.
    /// </summary>
    [Fact]
    public void EverySaveOnTheWayHoldsWholePayments()
    {
        Begin();
        WorldMapScene.PlayedUpTo(15);
        Begin();
        Choose();
        Tap(Texts.Of("Play"));
        Step(6);
        var file = Path.Combine(Folder, "preferences.json");
        var saves = new List<string>();
        var watcher = App.Stage.Root.AddChild(new Node { IsPersistent = true });
        watcher.Every(0.01f, Watch, first: 0);
        Watch();
        GameManage.Instance!.TestButton(1);
        for (var i = 0; i < 20 && GameWin.Instance is null; i++) Step(0.5f);
        Step(3);
        GameWin.Instance!.Close();
        for (var i = 0; i < 60 && !IsOpen<NewRestaurant>(); i++) Step(0.5f);
        Step(1.5f);
        Tap(Texts.Of("Button/Go"));
        Step(1.5f);
        Tap(Texts.Of("Giftbox_Open"));
        Step(3);

        var states = new HashSet<object>();
        foreach (var save in saves)
        {
            Fresh.Start();
            File.WriteAllText(file, save);
            Begin();
            states.Add((Save, DataManager.m_DataCurrency.TimeHeartInfinity, Boosters));
            Assert.True(Gates.Due(1) is not null || Button(NextJob.Find()).unlock);
        }
        // Before the win, after it, with the restaurant open, and with its gift unpacked.
        Assert.Equal(4, states.Count);

        void Watch()
        {
            App.Preferences.Flush();
            if (File.ReadAllText(file) is var save && save != saves.LastOrDefault()) saves.Add(save);
        }
    }

    /// <summary>Each text of the save in turn has lost its end, or those within it have lost theirs.</summary>
    [Fact]
    public void GoesOnWithoutWhatCantBeRead()
    {
        Begin();
        WorldMapScene.LivelyDay(40);
        TimedUpgrades.Start(KitchenItems.Find(1, 1)!, new TableUpgrade { TimeWait = 600 });
        Unseen.Add([(REWARD_TYPE.Gems, 5)]);
        Begin();
        App.Preferences.Flush();
        var file = Path.Combine(Folder, "preferences.json");
        var save = JsonNode.Parse(File.ReadAllText(file))!;
        var texts = save["texts"]!.AsObject();
        // Names needn't be read.
        foreach (var (key, text) in texts.Where(static text => $"{text.Value}".Contains(':', StringComparison.Ordinal)).ToArray())
        {
            var whole = $"{text}";
            foreach (var rest in (string[])[whole[..^1], whole.Replace("}\"", "\"", StringComparison.Ordinal)])
            {
                texts[key] = rest;
                Fresh.Start();
                File.WriteAllText(file, save.ToJsonString());
                Begin();
                Assert.True(LevelStart.Choose(1));
                LevelStart.Play();
            }
            texts[key] = whole;
        }
    }

    /// <summary>
    /// The last levels of the first world, its reward, the train, the first two gates of the second world, and back.
    /// The game is closed after every step.
    /// </summary>
    [Fact]
    public void LeadsIntoTheSecondWorldAndBack()
    {
        Begin();
        WorldMapScene.PlayedUpTo(GameData.TotalLevels(1) - 1);
        Begin();
        while (!Gates.IsComplete(1)) Win(close: Restart);
        var reward = Table.CompleteWorld.Value[1];
        var (coins, gems) = (GameConstan.GetCoin() + reward.Coin, GameConstan.GetGem() + reward.Gem);
        Tap<NextWorldSign>();
        Tap(Texts.Of("Clam"));
        Assert.Equal((coins, gems), (GameConstan.GetCoin(), GameConstan.GetGem()));
        Restart();
        // Paid once: now the sign leads on, and calls to a world that he hasn't seen.
        Assert.True(App.Stage.Root.FindFirst<NextWorldSign>()!.FindFirst<Pointer>()!.IsActive);
        Tap<NextWorldSign>();
        for (var i = 0; i < 40 && GameData.OnGetLevel(2) == 0; i++) Step(0.5f);
        Assert.Equal((2, coins), (Scenes.CurrentIndex, GameConstan.GetCoin(1)));
        // Its first restaurant opens by itself, and asks for no key.
        for (var i = 0; i < 20 && !Gates.IsOpen(5); i++) Step(0.5f);
        Restart();
        Unpack();
        foreach (var gate in new[] { 11, 21 })
        {
            Assert.Equal(gate, GameSetting.GetKeyUnlock());
            WorldMapScene.PlayedUpTo(gate - 1, 2);
            Begin();
            while (Gates.Due(2) is null) Win(close: Restart);
            Tap(Button(gate));
            Step(1);
            Tap(ObjectMap.Instance!.lstLandMark.First());
            Step(0.2f);
            Restart();
            Unpack();
        }

        ManageLevel.Instance!.Offset = 0;
        Step();
        Tap(App.Stage.Root.FindAll<Button>().Single(static button => button.Name == "PreviousWorld"));
        Step(8);
        Assert.Equal((1, GameData.TotalLevels(1)), (Scenes.CurrentIndex, GameSetting.GetKeyUnlock()));
        // Since the last start nobody was here: it opens at the newest level, not at the first.
        Assert.Equal(ManageLevel.Instance.Range, ManageLevel.Instance.Offset);
        Restart();
        Tap<NextWorldSign>();
        Step(8);
        Assert.Equal((2, 31, coins), (Scenes.CurrentIndex, GameSetting.GetKeyUnlock(), GameConstan.GetCoin(1)));

        void Unpack()
        {
            Assert.Equal(1, Gates.GiftsWaiting);
            Tap(Texts.Of("Giftbox_Open"));
            Step(3);
            MysteryGift.Instance!.Close();
            Step(5);
            LevelScreen.instance?.Close();
            Step(1);
        }
    }

    [Fact]
    public void LosesLivesOnTheWayAndBuysOne()
    {
        Begin();
        Win();
        for (var lives = GameConstan.maxHeart; lives > 0; lives--)
        {
            Assert.Equal(lives, GameConstan.GetHeart());
            Choose();
            Tap(Texts.Of("Play"));
            Step(6);
            GameManage.Instance!.TestButton(2);
            Step(3);
            if (lives % 2 == 0) Tap(Texts.Of("Lose/Map"));
            else Restart();
            Step(4);
        }
        // Without a life the level's button leads to the lives.
        Choose();
        DataManager.m_DataCurrency.Gems = GameSetting.priceBuyHeart;
        Tap(Texts.Of("Lives/PlusOne"));
        Assert.Equal((1, 0), (GameConstan.GetHeart(), GameConstan.GetGem()));
        Win();
        Assert.Equal(3, NextJob.Find());
    }

    private static DragSelectLevel Button(int level) => ManageLevel.Instance!.Drag_Level[level - 1];

    private static bool IsOpen<T>() where T : Component => App.Stage.Root.FindFirst<T>() is not null;

    private void Begin()
    {
        Restart(Folder);
        ConnectDB.LoadDataGame();
        GameSetting.isFirstTimeLoginGame = true;
        // This player knows the way.
        MoreTutorialBase.SkipAll();
        DataManager.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        GameSetting.IDWorldMap = DataUtils.GetInt("WorldMap", 1);
        foreach (var level in Levels) GameSetting.SetTutorial($"Tutorial{GameSetting.IDWorldMap}{level}", 1);
        Scenes.Open(GameSetting.IDWorldMap);
        Step(1);
    }

    /// <summary>Ends the game as when its process is killed, and starts it again: nothing may be lost or come twice.</summary>
    private void Restart()
    {
        var before = Save;
        App.Preferences.Flush();
        Begin();
        Assert.Equal(before, Save);
    }

    /// <summary>Plays the next level and wins it; in between the game can be closed at every step that leaves the player somewhere else.</summary>
    private void Win(Action? close = null)
    {
        Choose();
        if (close is not null)
        {
            close();
            Choose();
        }
        Tap(Texts.Of("Play"));
        Step(6);
        if (close is not null)
        {
            close();
            Choose();
            Tap(Texts.Of("Play"));
            Step(6);
        }
        GameManage.Instance!.TestButton(1);
        if (close is null)
        {
            for (var i = 0; i < 20 && GameWin.Instance is null; i++) Step(0.5f);
            Step(3);
            GameWin.Instance!.Close();
            Step(1.5f);
        }
        else
        {
            close();
        }
        Step(4);
    }

    // It may have opened by itself already.
    private void Choose()
    {
        for (var i = 0; i < 8 && LevelScreen.instance is null; i++) Step(0.5f);
        if (LevelScreen.instance is null)
        {
            var next = NextJob.Find();
            ManageLevel.Instance!.Scrollmap1(next);
            Step();
            Tap(Button(next));
        }
        Step(1);
    }

    // As soon as the button has come to rest.
    private void Tap(string word)
    {
        Label? Find() => App.Stage.Root.FindAll<Label>().LastOrDefault(label => label.IsAwake && label.Text == word);
        for (var i = 0; i < 20 && Find() is null; i++) Step(0.5f);
        Step(1);
        Tap(Find()!);
    }

    // At the end of the road.
    private void Tap<T>() where T : Node
    {
        ManageLevel.Instance!.Offset = ManageLevel.Instance.Range;
        Step();
        Tap(App.Stage.Root.FindFirst<T>()!);
    }
}
