namespace Zestova.Game.Tests.Results;

public sealed class LifeTest : ResultTest
{
    [Fact]
    public void ALostShiftCostsOneLifeWhateverComesAfterIt()
    {
        Choose(5, 0);
        Open("Prefab/LevelFailed");
        // The map will open at this level.
        Assert.Equal((4, 5), (GameConstan.GetHeart(), GameSetting.Num_LevelsTmp));
        Step(2);
        Open("Prefab/LevelFailed").Close();
        Step(2);
        Assert.Equal(4, GameConstan.GetHeart());
        Assert.Equal(["Leave"], Shift.Heard);
    }

    [Fact]
    public void InfiniteLivesStayWhole()
    {
        GameConstan.AddInfinityHeart(30);
        Open("Prefab/LevelFailed");
        // The day's task to lose one is done all the same.
        Assert.Equal((5, 1), (GameConstan.GetHeart(), Deeds.GetScore((int)Deed.LoseLife)));
    }

    [Fact]
    public void AVisitToTheUpgradesAfterALossLeadsToTheNextTry()
    {
        Choose(12, 0);
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (Goals.Likes, 38, 271);
        var lost = Open("Prefab/LevelFailed").Node;
        Step(1);
        Assert.Contains(lost.FindAll<Label>(), static label => label.Text == "271");
        Assert.Contains(lost.FindAll<Picture>(), static picture => picture.Source == "kitchen1/hud/goal-like");
        Tap(ButtonWith("ui/upgrade"), 1);
        Assert.Null(GameLost.Instance);
        // Whoever presses twice doesn't leave what he hasn't seen.
        App.Stage.Input.Press(Key.Escape);
        Until(static () => GameLost.Instance is not null);
        App.Stage.Input.Press(Key.Escape);
        Step(1);
        Assert.Equal((true, true), (GameLost.Instance is not null, lost.IsDestroyed));
        Assert.Equal(4, GameConstan.GetHeart());
    }

    /// <summary>Whoever has asked for the next try needn't look at its window first. It is the same shift, without the boosters of the last one.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void QuickHandsBeginAgainAtOnce(bool isExtra, bool isBonus)
    {
        Choose(12, 0);
        (GameSetting.isPlayLevelExtra, GameSetting.IsBonusLevel, GameSetting.isDoubleCoin) = (isExtra, isBonus, true);
        Open("Prefab/LevelFailed");
        Step(1);
        Tap(ButtonOf("Lose/TryAgain"), 0.2f);
        Tap(ButtonOf("Lose/TryAgain", GameLost.Instance!.Node));
        Assert.Equal(
            (true, isExtra, isBonus, false),
            (LoadingNew.Instance.isStartLoading, GameSetting.isPlayLevelExtra, GameSetting.IsBonusLevel, GameSetting.isDoubleCoin));
    }

    /// <summary>Leaving costs a life, staying doesn't.</summary>
    [Theory]
    [InlineData("Quit/Stay", 5, 0)]
    [InlineData("Pause/Leave", 4, 1)]
    public void WhoLeavesInTheMiddlePays(string answer, int lives, int left)
    {
        Choose(5, 0);
        Open("UI/Gameplay/WarningPause");
        Step(1);
        var button = Buttons(Texts.Of(answer)).Single();
        button.Tap();
        button.Tap();
        Step(1);
        Assert.Equal(lives, GameConstan.GetHeart());
        Assert.Equal(left, Shift.Heard.Count);
    }

    /// <summary>Columns: what the player has, seconds from one "Leave" to the other, and whether he leaves.</summary>
    [Theory]
    [InlineData("", 0.5f, false)]
    [InlineData("", 0.8f, true)]
    [InlineData("infinite lives", 0.2f, false)]
    [InlineData("infinite lives", 0.5f, true)]
    [InlineData("infinite lives, festival", 0.5f, false)]
    [InlineData("infinite lives, booster", 0.5f, false)]
    public void WhoLeavesForNothingNeedntLookFirst(string states, float wait, bool isHeard)
    {
        Choose(5, 0);
        foreach (var state in states.Split(", ")) Templates.Prepare("UI/Gameplay/WarningPause", state);
        Open("UI/Gameplay/GamePause");
        Step(1);
        Tap(ButtonWith("ui/button-red"), wait);
        Tap(Buttons(Texts.Of("Pause/Leave")).Last(), 1);
        Assert.Equal(isHeard, Shift.Heard.Contains("Walk out"));
    }

    /// <summary>The question names the festival points that go, too.</summary>
    [Fact]
    public void WhoLeavesKnowsWhatItCostsAtTheFestival()
    {
        Choose(5, 0);
        Templates.Prepare("UI/Gameplay/WarningPause", "festival");
        Open("UI/Gameplay/WarningPause");
        Step(1);
        var (before, words) = (Festival.Score, App.Stage.Root.FindFirst<WarningPause>()!.Node.FindAll<Label>().Select(static label => label.Text).ToArray());
        Tap(Buttons(Texts.Of("Pause/Leave")).Single(), 1);
        Assert.True(Festival.Score < before);
        Assert.Contains($"{Festival.Score - before}", words);
    }

    [Fact]
    public void AnotherTryStillSaysWhatAHardLevelIsWorth()
    {
        Choose(5, 0);
        (GameSetting.isHardLevel, GameSetting.RewardHardLevel) = (true, 2);
        var words = Open("UI/Gameplay/GameLose").Node.FindAll<Label>().Select(static label => label.Text).ToArray();
        Assert.Contains(Texts.Of("LevelScreen/Hard"), words);
        Assert.Contains("+2", words);
    }

    [Fact]
    public void WithoutALifeTheNextTryCostsGems()
    {
        Choose(5, 0);
        GameConstan.AddHeart(-5, "");
        DataManager.m_DataCurrency.Gems = GameSetting.priceBuyHeart;
        Open("UI/Gameplay/GameLose");
        Step(1);
        GameLost.Instance!.Replay();
        Step(1);
        Assert.Null(GameManage.Instance);

        Tap(Buttons(Texts.Of("Lives/PlusOne")).Single(), 1);
        Assert.Equal((0, 1), (GameConstan.GetGem(), GameConstan.GetHeart()));
        Assert.NotNull(GameManage.Instance);
    }

    [Fact]
    public void WhoeverBuysNoLifeGetsToTheMap()
    {
        Choose(5, 0);
        GameConstan.AddHeart(-5, "");
        Open("UI/Gameplay/GameLose");
        Step(1);
        GameLost.Instance!.Replay();
        Step(1);
        Tap(ButtonOf("Lose/Map"), 1);
        Assert.Equal(["Leave"], Shift.Heard);
    }

    /// <summary>Impatient children tap on where the button was that started a shift or left it, also when a window without lives opens instead.</summary>
    [Theory]
    [InlineData("Prefabs/LevelScreen", "Play", "Prefabs/PopupHeart")]
    [InlineData("UI/Gameplay/GameLose", "Lose/TryAgain", "UI/Gameplay/WarningReply")]
    [InlineData("UI/Gameplay/WarningPause", "Pause/Leave", "Prefabs/PopupHeart")]
    [InlineData("UI/Gameplay/WarningReply", "Lose/Map", "Prefabs/PopupHeart")]
    [InlineData("Prefab/LevelFailed", "Lose/Map", "Prefabs/PopupHeart")]
    public void NoLifeIsSoldWhereAShiftIsStartedOrLeft(string window, string words, string offer)
    {
        Choose(5, 0);
        GameConstan.AddHeart(-5, "");
        var before = Open(window).Node;
        Step(1);
        var button = ButtonOf(words, before)!;
        float[] parts = [0, 0.49f, -0.49f];
        var places = parts.SelectMany(x => parts.Select(y => button.ToStage(new Vector2(x, y) * button.Size))).ToArray();
        before.Destroy();
        // The second time there is no video left.
        foreach (var videos in new[] { 0, 99 })
        {
            GameConstan.AddHeart(-5, "");
            DataManager.m_DataCurrency.Gems = 100;
            DataUtils.SetInt(PlayerPrefKey.ADS_HEART, videos);
            Open(offer);
            Step(2);
            var price = Buttons(Texts.Of("Lives/PlusOne")).Single();
            Assert.DoesNotContain(price, places.Select(App.Stage.Input.At));
            Tap(price, 1);
            Assert.Equal(100 - GameSetting.priceBuyHeart, GameConstan.GetGem());
        }
    }

    /// <summary>He has tapped Play while that stood for a video.</summary>
    [Fact]
    public void WhoeverBuysALifeForATryWithAVideoSeesTheVideoAtOnce()
    {
        Choose(40, 0);
        GameConstan.AddHeart(-5, "");
        DataManager.m_DataCurrency.Gems = GameSetting.priceBuyHeart;
        Open("UI/Gameplay/GameLose");
        Step(1);
        Tap(ButtonWith("ui/button-yellow"), 1);
        Tap(Buttons(Texts.Of("Lives/PlusOne")).Single(), 0.5f);
        Assert.Equal((0, 1, true), (GameConstan.GetGem(), GameConstan.GetHeart(), AllAdsController.IsShowing));
    }

    [Fact]
    public void ALifeFromAnAdLeadsIntoTheNextTry()
    {
        Choose(5, 0);
        GameConstan.AddHeart(-5, "");
        Open("UI/Gameplay/GameLose");
        Step(1);
        Templates.Create<RewardedInterstitialAds>("Prefabs/RewardedInterstitialAds", UIController.Instance.Node, static ad => (ad.ID, ad.ValueReward) = (6, 1));
        Step(9);
        Assert.NotNull(GameManage.Instance);
        Assert.Equal(1, GameConstan.GetHeart());
    }

    /// <summary>The booster that the video has paid for waits on a board that can be used again.</summary>
    [Fact]
    public void UnlimitedLivesMayEndDuringAVideo()
    {
        Choose(40, 0);
        GameConstan.SetHeart(0);
        GameConstan.AddInfinityHeart(1);
        Open("UI/Gameplay/GameLose");
        Step(1);
        Time.Advance(TimeSpan.FromSeconds(55));
        GameLost.Instance!.ReplayGameLose();
        Step(14);
        GameConstan.AddHeart(1, "");
        Step(2);
        Tap(Buttons(Texts.Of("Lose/TryAgain")).Single(), 1);
        Assert.NotNull(GameManage.Instance);
    }

    /// <summary>What is chosen in the pause is spent when the shift goes on, and only then.</summary>
    [Theory]
    [InlineData("ui/button-green", 2, "Booster 1")]
    [InlineData("ui/button-red", 3, null)]
    [InlineData("ui/restart", 3, null)]
    public void ABoosterChosenInThePauseIsSpentOnResume(string button, int rest, string? heard)
    {
        Choose(30, 0);
        DataManager.m_DataCurrency.Boost1 = 3;
        Open("UI/Gameplay/GamePause");
        Step(1);
        App.Stage.Root.FindAll<BoosterSlot>().First(slot => slot.Number == Booster.CoolPans).Tap();
        ButtonWith(button)!.Tap();
        Step(1);
        Assert.Equal((rest, heard is not null), (DataManager.m_DataCurrency.Boost1, GameSetting.ChosenBoosts[Booster.CoolPans]));
        Assert.Equal(heard, Shift.Heard.SingleOrDefault());
        // Nor does the question whether to leave name it as lost.
        Assert.DoesNotContain(App.Stage.Root.FindAll<Label>(), static label => label.Text == "-1");
    }

    /// <summary>What was taken along goes with the shift, also the last of its kind. What a video has paid for costs nothing.</summary>
    [Theory]
    [InlineData("UI/Gameplay/GamePause", false, 1)]
    [InlineData("UI/Gameplay/GamePause", true, 0)]
    [InlineData("UI/Gameplay/WarningPause", false, 1)]
    public void ANewBeginningAndAWayOutNameTheBoostersTheyCost(string path, bool isFree, int prices)
    {
        Choose(30, 0);
        GameSetting.ChosenBoosts[Booster.TurboStove] = true;
        GameSetting.FreeBoosts[Booster.TurboStove] = GameSetting.TimedBoosts[Booster.CoolPans] = isFree;
        Assert.Equal(prices, Open(path).Node.FindAll<Label>().Count(static label => label.Text == "-1"));
    }

    /// <summary>The festival's score falls back to the last gift that was reached, also for whoever closes the game now.</summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    public void ALossCostsFestivalPoints(int fromFirstGift, int gifts)
    {
        var first = Table.FoodFest.Value.Point1;
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, first + fromFirstGift);
        Open("Prefab/LevelFailed");
        Assert.Equal(first * gifts, DataUtils.GetInt(PlayerPrefKey.SCORE_FOODFEST));
    }

    [Theory]
    [InlineData("UI/Gameplay/GamePause", "Pause/Restart")]
    [InlineData("Prefabs/LevelScreen", "ExtraLevel/Content")]
    public void WordsFitTheBoardOfTheLevel(string path, string term)
    {
        GameSetting.isPlayLevelExtra = true;
        Assert.Equal(Looks.Brown, WordsColor());
        GameSetting.isHardLevel = GameSetting.isSuperHard = true;
        Assert.Equal(LevelScreen.BoardText.Color, WordsColor());

        uint WordsColor()
        {
            var screen = Open(path);
            var color = screen.Node.FindAll<Label>().Single(label => label.Text == Texts.Of(term)).Look.Color;
            screen.Node.DestroyNow();
            return color;
        }
    }
}
