namespace Zestova.Game.Tests.Events;

public sealed class FestivalTest : GameTest
{
    [Fact]
    public void AnOpenScreenShowsTheBoxesOfTheNewWeek()
    {
        WorldMapScene.PlayedUpTo(40);
        Services.Add(new SkeletonIRVExample());
        _ = APIServerManager.Instance;
        Begin(1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Most);
        UIController.Instance.InitFoodFest();
        Step(1);
        Assert.Equal((3, "Claim"), (Waiting, Next));

        Time.Advance(TimeSpan.FromDays(3));
        Begin(2);
        Assert.Equal((0, "Play"), (Waiting, Next));
    }

    /// <summary>The one large button closed the window, and the box that had just been won stayed shut.</summary>
    [Fact]
    public void TheButtonOpensWhatWasWon()
    {
        WorldMapScene.PlayedUpTo(40);
        _ = APIServerManager.Instance;
        Begin(1);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[0].Points);
        UIController.Instance.InitFoodFest();
        Step(1);
        Screen.FindAll<TextButton>().Single().Tap();
        Assert.Equal((true, true, "Play"), (Festival.Boxes[0].IsTaken, BoxReward2020.Instance is not null, Next));
    }

    /// <summary>Boxes that ask to be taken.</summary>
    private static int Waiting => Screen.FindAll<Figure>().Count(static figure => figure.Clip == "wait");

    private static string Next => Screen.FindAll<TextButton>().Single().Label.Text;

    private static Node Screen => App.Stage.Root.FindFirst<FoodFestController>()!.Node;

    private void Begin(int id)
    {
        FakeServer.Answer("event_fsc_get_event_info_this_week", $$"""{"id":{{id}},"status":1,"time_to":"{{GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(2))}}"}""");
        Festival.Ask();
        Step(1);
    }
}
