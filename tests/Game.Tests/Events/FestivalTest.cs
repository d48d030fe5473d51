namespace Zestova.Game.Tests.Events;

public sealed class FestivalTest : GameTest
{
    [Fact]
    public void AnOpenScreenShowsTheBoxesOfTheNewWeek()
    {
        Prepare();
        Begin(1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Most);
        UIController.Instance.InitFoodFest();
        Step(1);
        Assert.Equal((3, Texts.Of("OK")), (Waiting, Next));

        Time.Advance(TimeSpan.FromDays(3));
        Festival.PayForgotten();
        Begin(2);
        Assert.Equal((0, Texts.Of("Play")), (Waiting, Next));
    }

    /// <summary>He has played at two servers, and each has one of its own.</summary>
    [Fact]
    public void NoOtherFestivalTakesThePlaceOfTheOneThatRuns()
    {
        Prepare();
        Begin(1);
        Festival.AddScore();
        Begin(2);
        Assert.Equal((1, 1), (GameSetting.OpenFoodFest, Festival.Score));
    }

    /// <summary>It ends while he cooks.</summary>
    [Fact]
    public void AShiftThatBeganInTimeCounts()
    {
        Prepare();
        Begin(1);
        EventPoints.Begin(UIController.Instance);
        Time.Advance(TimeSpan.FromDays(3));
        EventDispatcher.Instance.Dispatch(EventName.WinLevel, new WinResult(1, 0, 0, 0, 0, 0, HasKey: false, HasCard: false, HasStar: true));
        Assert.Equal((false, 1), (Festival.Counts, Festival.Score));
        Assert.NotNull(App.Stage.Root.FindFirst<FoodFestNotice>());
    }

    /// <summary>
    /// It has ended while he was away, the game open on its map: an hour of endless lives would have begun without him.
    /// Two boxes had been won, and one was opened.
    /// </summary>
    [Fact]
    public void WhoeverMissedTheEndGetsWhatHeHadWon()
    {
        Prepare();
        Begin(1);
        // Whatever the newest tables say.
        (Table.FoodFest.Value.TypeReward2, Table.FoodFest.Value.CountReward2) = ("15,10", "5,2");
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[1].Points);
        Festival.Boxes[0].Take();
        var (coins, gems, boosters) = (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST10));
        MapEvents.Arrive(UIController.Instance);
        Time.Advance(TimeSpan.FromDays(40));
        // Nor does the next one bring them meanwhile.
        Begin(2);
        Assert.Equal((1, false), (GameSetting.OpenFoodFest, Festival.Boxes[1].IsTaken));
        MapEvents.Arrive(UIController.Instance);
        Assert.True(Festival.Boxes[1].IsTaken);
        Begin(2);
        Assert.Equal((coins, gems + 5, boosters + 2), (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST10)));
        Assert.True(Unseen.ShowNext());
    }

    [Fact]
    public void AnOpenScreenStillPaysAfterTheEnd()
    {
        Prepare();
        Begin(1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[0].Points);
        UIController.Instance.InitFoodFest();
        Step(1);
        Time.Advance(TimeSpan.FromDays(3));
        Step(1);
        Assert.Equal(1, Waiting);
        Screen.FindAll<Button>().First(static button => button.Parent!.Name == "Boxes").Tap();
        Assert.Equal((true, true), (Festival.Boxes[0].IsTaken, BoxReward2020.Instance is not null));
        Step(0.1f);
        Assert.Equal(0, Waiting);
    }

    /// <summary>One was taken, the others lie ahead.</summary>
    [Fact]
    public void ATapOnABoxTakesNothingThatIsNotDue()
    {
        Prepare();
        Begin(1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[0].Points);
        Festival.Boxes[0].Take();
        var gems = GameConstan.GetGem();
        UIController.Instance.InitFoodFest();
        Step(1);
        Tap(Box(0), 1);
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.IsAwake && label.Text == Texts.Of("FoodFest/E_claimed"));
        Tap(Box(2), 1);
        Assert.Equal(Festival.Boxes[2].Prizes.Count, ReviewRewardMSB.Instance!.Node.FindAll<Label>().Count());
        Assert.Equal((gems, null), (GameConstan.GetGem(), BoxReward2020.Instance));

        static Button Box(int number) => Screen.FindAll<Button>().Where(static button => button.Parent!.Name == "Boxes").ElementAt(number);
    }

    /// <summary>A life too many, a booster that nobody can use, gems, and freedom from ads for good.</summary>
    [Fact]
    public void ABoxHoldsOnlyWhatEventsPay()
    {
        (Table.FoodFest.Value.TypeReward1, Table.FoodFest.Value.CountReward1) = ("13,2,15,27", "2,3,5,1");
        Assert.Equal([(REWARD_TYPE.Gems, 5)], Festival.Boxes[0].Prizes);
    }

    /// <summary>The box that was won is what the festival opens for after a start; it needn't come a second time.</summary>
    [Fact]
    public void TheFestivalOpensOnceAfterAStart()
    {
        WinFestivalBoxes(2);
        GameSetting.OpenGame = true;
        var opened = 0;
        for (var second = 0; second < 40; second++)
        {
            // From the map to the map again.
            if (second % 20 == 0) Scenes.Open(GameConstan.id_map1);
            Step(1);
            if (UIController.Instance.Newest is not UIPopup { IsClosing: false } popup) continue;
            if (popup is FoodFestController) opened++;
            popup.HidePopup();
        }
        Assert.Equal(1, opened);
    }

    /// <summary>The gift waited behind a season's level and a guest for other visits, and was lost with the festival.</summary>
    [Fact]
    public void AWonBoxComesOnTheSameVisitAsAllElse()
    {
        WinFestivalBoxes(1);
        (GameSetting.OpenGame, PointSeasonPass.isUnlockNextLevel, GameSetting.isFirstTimeLoginGame) = (false, true, false);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        Assert.IsType<SeasonPassControl>(UIController.Instance.Newest).Close();
        Step(3);
        Assert.IsType<FoodFestController>(UIController.Instance.Newest);
    }

    /// <summary>Of all that may open, only the festival is due: the player knows it, and hasn't seen these boxes.</summary>
    private static void WinFestivalBoxes(int count)
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(30);
        LoginBonus.Claim(1, 1);
        DataUtils.SetString(PlayerPrefKey.ShowFoodFest, "Ok");
        (GameSetting.OpenFoodFest, GameSetting.FeaturePack) = (61, 1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[count - 1].Points);
        Festival.End.Start(TimeSpan.FromHours(60));
    }

    /// <summary>Boxes that ask to be taken.</summary>
    private static int Waiting => Screen.FindAll<Node>().Count(static gift => gift.Get<EffectGift>() is { IsOn: true });

    private static string Next => Screen.FindAll<TextButton>().Single().Label.Text;

    private static Node Screen => App.Stage.Root.FindFirst<FoodFestController>()!.Node;

    private void Prepare()
    {
        WorldMapScene.PlayedUpTo(40);
        Services.Add(new SkeletonIRVExample());
        _ = APIServerManager.Instance;
        Step();
    }

    private void Begin(int id)
    {
        FakeServer.Answer(
            "event_fsc_get_event_info_this_week",
            $$"""{"id":{{id}},"status":1,"time_to":"{{GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(2))}}"}""");
        Festival.Ask();
        Step(1);
    }
}
