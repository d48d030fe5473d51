namespace Zestova.Game.Tests.Statistics;

public sealed class MyFirebaseTest : GameTest
{
    private const string All = """ "Rate_Num":9,"Ads_Num":"8","Ads_On":0,"SP_Num":7,"SP_On":0 """;

    private static string AdsAndOffers => $"{GameSetting.Rate_Num} {GameSetting.Ads_Num} {GameSetting.Ads_On} {GameSetting.SP_Num} {GameSetting.SP_On}";

    /// <summary>Columns: the segment that holds, the segment that was reported, the five settings, whether the download's switch was read.</summary>
    [Theory]
    [InlineData("", "DEFAULT", null, "5 3 1 4 1", true)]
    [InlineData("no json", "DEFAULT", null, "5 3 1 4 1", false)]
    [InlineData("""{"type_user":2,""" + All + "}", "MORE_IAP", "MORE_IAP", "9 8 0 7 0", true)]
    [InlineData("""{"type_user":7,""" + All + "}", "DEFAULT", "DEFAULT", "9 8 0 7 0", true)]
    [InlineData("""{"type_user":1,"Rate_Num":9}""", "DEFAULT", "MORE_ADS", "5 3 1 4 1", true)]
    public void RemoteSettingsHoldWholeOrNotAtAll(string prediction, string segment, string? reported, string settings, bool isSwitchRead)
    {
        var config = new LocalRemoteConfig { Values = { ["User_Prediction"] = prediction, ["AB_Test"] = "ON", ["DB_URL"] = "https://example.com/db" } };
        MyFirebase.getInstance().RemoteConfig = config;
        Step();
        Assert.Equal(segment, GameSetting.TypeOfPredict.ToString());
        Assert.Equal(reported, Reported("User_Prediction"));
        Assert.Equal(settings, AdsAndOffers);
        Assert.Equal(isSwitchRead ? "ON" : "", GameSetting.AB_Test);
        Assert.Equal("https://example.com/db", GameSetting.DB_URL);
    }

    /// <summary>The tables are read when the player taps "Play", and again for whoever signs in later. An answer that lacks something is none.</summary>
    [Theory]
    [InlineData("""{"type_user":2,""" + All + "}", "9 8 0 7 0")]
    [InlineData("{" + All + "}", null)]
    public void AnAnswerHoldsAboveTheTablesThatAreReadLater(string prediction, string? settings)
    {
        MyFirebase.getInstance().RemoteConfig = new LocalRemoteConfig { Values = { ["User_Prediction"] = prediction } };
        Step();
        ConnectDB.LoadDataGame();
        ConnectDB.LoadDataGame();
        var table = Table.RateAds.Value;
        Assert.Equal(settings ?? $"{table.Rate_Num} {table.Ads_Num} {table.Ads_On} {table.SP_Num} {table.SP_On}", AdsAndOffers);
    }

    [Fact]
    public void WithoutAServiceTheContentTablesHold()
    {
        GameSetting.Ads_Num = 8;
        GameSetting.SP_On = 0;
        MyFirebase.TrackEvent("First");
        Step(0.1f);
        Assert.Equal((8, 0), (GameSetting.Ads_Num, GameSetting.SP_On));
    }

    [Fact]
    public void NobodyWaitsForAServiceThatIsNotReady()
    {
        var slow = new SlowAnalytics();
        MyFirebase.getInstance().Analytics = slow;
        MyFirebase.TrackEvent("Lost");
        Step();
        slow.Answer(false);
        Step();
        MyFirebase.TrackEvent("LostToo");
        slow.Answer(true);
        Step();
        MyFirebase.TrackEvent("Heard", ("level", 3), ("first", true), ("price", 0.99f));
        MyFirebase.TrackEvent("Incomplete", ("location", null));
        Assert.Equal(["SESSION_COUNT 1", "Heard 3 True 0.99"], slow.Heard);
    }

    private static string? Reported(string property) =>
        LocalTrace.Recent.LastOrDefault(line => line.Kind == "property" && line.Name == property)?["value"] as string;

    private sealed class SlowAnalytics : IAnalytics
    {
        private TaskCompletionSource<bool> ready = new();

        public List<string> Heard { get; } = [];

        public void Answer(bool isReady) => ready.SetResult(isReady);

        public Task<bool> Start() => (ready = new()).Task;

        public void LogEvent(string name, (string Key, object Value)[] parameters) => Heard.Add($"{name} {string.Join(' ', parameters.Select(p => p.Value))}");

        public void SetUserProperty(string name, string value) => Heard.Add($"{name} {value}");
    }
}
