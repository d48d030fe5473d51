namespace Zestova.Game.Tests.Statistics;

public sealed class MyFirebaseTrackingTest : GameTest
{
    public MyFirebaseTrackingTest()
    {
        GameSetting.IDWorldMap = 1;
        GameSetting.IDRestaurant = 2;
        GameSetting.Num_Levels = 7;
    }

    private static TraceLine Last => LocalTrace.Recent.Last();

    [Theory]
    [InlineData(0, "Gamewin_2_1_7")]
    [InlineData(1, "Gamewin_2_2_7")]
    [InlineData(2, "Gamewin_2_3_7")]
    [InlineData(3, "Gamewin_2_3_7")]
    public void ALevelIsNamedByHowOftenItWasWon(int stars, string name)
    {
        DataManager.SetLevelStage(1, 7, stars);
        MyFirebaseTracking.TrackingGamewin();
        Assert.Equal(name, Last.Name);
    }

    [Fact]
    public void AnEventFromALevelBeginsWithThePlace()
    {
        MyFirebaseTracking.CompleteTutorial("Tutorial 11");
        Assert.Equal("CompleteTutorial_Tutorial_11 level=7 res_id=2 res_level_id=0 sceneName= tutorialName=Tutorial_11", Last.ToString());
    }

    [Theory]
    [InlineData(STATUSGAME.SceneMap, false,
        "GemChange change_type=Shop desc=Boost detail=Cupcake value_change_new=-30 value_after=70 value_before=100 location=MAP")]
    [InlineData(STATUSGAME.SceneDownload, true,
        "GemChange change_type=Shop desc=Boost detail=LevelExtra value_change_new=-30 value_after=70 value_before=100")]
    public void AChangeSaysWhereAndWhatWasBefore(STATUSGAME place, bool isExtra, string line)
    {
        DataManager.m_DataCurrency.Gems = 70;
        GameSetting.STATUSGAME = place;
        GameSetting.isPlayLevelExtra = isExtra;
        MyFirebaseTracking.TrackGemChange("Shop", "Boost", "Cupcake", -30);
        Assert.Equal(line, Last.ToString());
    }

    [Theory]
    [InlineData(4.99f, "User_Purchase")]
    [InlineData(5f, "User_PurchaseVIP")]
    [InlineData(10f, "User_PurchaseVIP")]
    [InlineData(10.01f, "User_PurUnlimited")]
    public void BuyersAreSortedByWhatTheySpent(float total, string name)
    {
        DataManager.m_DataCurrency.TotalPurchases = total;
        MyFirebaseTracking.SendEventTypeUser();
        Assert.Equal(name, Last.Name);
    }

    [Fact]
    public void OwnedBoostersAreOneText()
    {
        DataManager.m_DataCurrency.AddBooster(BOOST_TYPE.BOOST1, 2);
        Assert.StartsWith("""BOOST value={"boost_1":{"Value":2},"boost_2":{"Value":0},""", Last.ToString(), StringComparison.Ordinal);
    }
}
