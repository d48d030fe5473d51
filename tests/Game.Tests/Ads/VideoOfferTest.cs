namespace Zestova.Game.Tests.Ads;

public sealed class VideoOfferTest : GameTest
{
    private readonly List<int> paid = [];

    public VideoOfferTest()
    {
        Services.Add(new SkeletonIRVExample());
        Step(1);
    }

    private static VideoOffer Life => VideoOffer.Life;

    [Fact]
    public void PaysWhatWasPromisedAndRestsUntilTheNextOneOrTheNextDay()
    {
        GameSetting.IDRestaurant = 1;
        var rules = ConnectDB.FreeVideo(Life.Row);
        // One that is closed early pays nothing, and isn't one of the day's.
        PracticeAds.Instance.Answer = AdEnd.ClosedEarly;
        Watch();
        PracticeAds.Instance.Answer = AdEnd.Rewarded;
        for (var i = 0; i < rules.Quantity; i++)
        {
            Assert.True(Life.IsOpen);
            Watch();
            Assert.False(Life.IsOpen);
            Time.Advance(TimeSpan.FromMinutes(rules.Time));
        }
        Assert.Equal(Enumerable.Repeat(rules.Reward, rules.Quantity), paid);
        Assert.False(Life.IsOpen);

        // The game stays open over midnight.
        Time.Advance(TimeSpan.FromHours(13));
        Step();
        Assert.True(Life.IsOpen);
    }

    [Fact]
    public void AClockThatWasSetBackHoldsNobodyUp()
    {
        Watch();
        Time.AdjustTime(Time.GetUtcNow().AddHours(-3));
        Assert.True(Life.IsOpen);
    }

    /// <summary>Of free coins with that of the world's clock, else with the player's own: in New York it is seven in the evening.</summary>
    [Fact]
    public void ARestEndsWithTheDay()
    {
        GameSetting.IDRestaurant = 1;
        Time.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(-5), null, null));
        Time.Advance(TimeSpan.FromHours(11.9));
        Watch(VideoOffer.FreeCoins);
        Watch(VideoOffer.Card);
        Assert.Equal((false, false), (VideoOffer.FreeCoins.IsOpen, VideoOffer.Card.IsOpen));
        Time.Advance(TimeSpan.FromMinutes(10));
        Assert.Equal((true, false), (VideoOffer.FreeCoins.IsOpen, VideoOffer.Card.IsOpen));
    }

    /// <summary>Once in each of them, and only in the restaurants that the table names.</summary>
    [Fact]
    public void AShiftOffersItsVideoOnce()
    {
        GameSetting.IDRestaurant = 2;
        ConnectDB.FreeVideo(VideoOffer.MoreTime.Row).ShowOneGame = 1;
        for (var shift = 0; shift < 2; shift++)
        {
            Assert.True(VideoOffer.MoreTime.IsOpen);
            Watch(VideoOffer.MoreTime);
            Assert.False(VideoOffer.MoreTime.IsOpen);
            GameSetting.ResetDataGameplay();
        }
        ConnectDB.FreeVideo(VideoOffer.MoreTime.Row).Res2 = 0;
        Assert.False(VideoOffer.MoreTime.IsOpen);
    }

    /// <summary>Also those of an offer that is new: its counter is a key of <see cref="Owner.Day"/>.</summary>
    [Fact]
    public void EachDayHasItsOwnVideos()
    {
        var counters = typeof(VideoOffer).GetFields().Select(static offer => ((VideoOffer)offer.GetValue(null)!).Counter).ToArray();
        Assert.Distinct(counters);
        foreach (var counter in counters) DataUtils.SetInt(counter, 3);
        GameSetting.ResetVariableNewDay();
        Assert.DoesNotContain(counters, DataUtils.HasKey);
    }

    /// <summary>Where hardly anybody buys, more videos are offered; whoever has bought something all the same has his own.</summary>
    [Theory]
    [InlineData(null, 0, nameof(Table.FreeBoostAds))]
    [InlineData("US", 0, nameof(Table.FreeBoostAds))]
    [InlineData("ZZ", 0, nameof(Table.FreeBoostAdsCountry))]
    [InlineData("ZZ", 0.99f, nameof(Table.FreeBoostAdsIAP))]
    public void VideosGoByWhoThePlayerIs(string? country, float paid, string table)
    {
        if (country is not null) DataUtils.SetString(PlayerPrefKey.PLAYER_COUNTRY, country);
        DataManager.m_DataCurrency.TotalPurchases = paid;
        ConnectDB.LoadDataGame();
        Assert.Same(((Rows<TableFreeBoostAds>)typeof(Table).GetProperty(table)!.GetValue(null)!)[1], ConnectDB.FreeVideo(1));
        Assert.Equal(country == "ZZ" ? 2 : 1, ConnectDB.CountryRow);
    }

    private void Watch(VideoOffer? offer = null)
    {
        (offer ?? Life).Watch(paid.Add);
        Step(6);
    }
}
