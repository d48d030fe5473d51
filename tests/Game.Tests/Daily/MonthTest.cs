using System.Globalization;

namespace Zestova.Game.Tests.Daily;

/// <summary>A month of a player who travels, misses a day and plays past midnight: what the clock does to the day's present and the wheel's free turn.</summary>
public sealed class MonthTest : GameTest
{
    // Clocks go an hour ahead in the night to 10 January.
    private static readonly TimeZoneInfo home = Zone(
        1, TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
            new DateTime(2026, 1, 1), new DateTime(2028, 12, 31), TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 2, 0, 0), 1, 10),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 3, 0, 0), 6, 10)));

    private static readonly TimeZoneInfo east = Zone(10), west = Zone(-8);

    public MonthTest()
    {
        ConnectDB.LoadDataGame();
        LuckyWheel.Rules.FreeSpin = 1;
        GameSetting.IDWorldMap = 1;
    }

    /// <summary>Each line: when the player looks at the map, by the clock there, and which day of the row is paid; "-" where nothing is offered.</summary>
    [Fact]
    public void EachDayBringsItsPresentOnce()
    {
        (TimeZoneInfo Zone, string Days)[] month =
        [
            (home, "12/15 08:00 1, 12/15 23:59 -, 12/16 00:01 2, 12/17 23:00 3, 12/18 01:00 4, 12/19 12:00 5, "
                + "12/20 12:00 6, 12/21 12:00 7, 12/22 12:00 1, 12/23 12:00 2"),
            (home, "12/24 20:00 3, 12/25 09:00 4, 12/26 09:00 5, 12/27 09:00 6, 12/28 09:00 7, 12/29 09:00 1, 12/30 09:00 2"),
            // The last day of the year is missed: the row begins anew.
            (home, "01/01 00:10 1, 01/02 12:00 2, 01/03 12:00 3"),
            // East: a day later on the wall. Back in the west it is still the day before, and that was paid.
            (east, "01/04 12:00 4, 01/05 07:00 5"),
            (west, "01/04 16:00 -, 01/05 12:00 -, 01/06 12:00 6, 01/07 12:00 7"),
            (home, "01/08 12:00 1, 01/09 23:30 2, 01/10 03:10 3, 01/10 23:59 -, 01/11 00:00 4, 01/12 12:00 5, 01/13 12:00 6, 01/14 12:00 7"),
        ];
        foreach (var (zone, days) in month)
        {
            foreach (var line in days.Split(", "))
            {
                SetWall(zone, line[..11]);
                Assert.Equal(line, $"{line[..11]} {LookAtTheMap()}");
            }
        }
    }

    /// <summary>
    /// Columns: now, how many hours later by the clock, and how long that takes: a day may have an hour less or more,
    /// and half an hour is half an hour, also where the clock skips or repeats one.
    /// </summary>
    [Theory]
    [InlineData("01/09 23:30", 24, 23)]
    [InlineData("01/10 00:30", 24, 23)]
    [InlineData("01/10 12:00", 24, 24)]
    [InlineData("06/09 12:00", 24, 25)]
    [InlineData("01/10 01:45", 0.5, 0.5)]
    [InlineData("06/10 01:45", 0.5, 0.5)]
    public void ACountdownKnowsWhenClocksAreSet(string now, double later, double hours)
    {
        SetWall(home, now);
        var end = new Deadline(PlayerPrefKey.SampleOffer, TimeOf.Local, Length: TimeSpan.FromHours(later));
        end.Start();
        Assert.Equal(TimeSpan.FromHours(hours), end.Left);
        Time.Advance(TimeSpan.FromHours(hours) - TimeSpan.FromSeconds(1));
        Assert.True(end.IsAhead);
        Time.Advance(TimeSpan.FromSeconds(1));
        Assert.True(end.IsOver);
    }

    /// <summary>What the map offers is taken, with a second tap in the same moment, and paid as the table says.</summary>
    private string LookAtTheMap()
    {
        // It begins the new day, and went with the last look's stage.
        _ = GameController.Instance;
        MapOffers.AreOff = false;
        MapOffers.Begin();
        var isOffered = LoginBonus.IsDue;
        MapOffers.ShowNext();
        Step(1);
        Assert.Equal(isOffered, DailyBonusController.Instance is not null);
        Assert.Equal(isOffered, LuckyWheel.Price == SpinPrice.Free);
        if (!isOffered) return "-";
        var before = Owned;
        var day = LoginBonus.Day;
        DailyBonusController.Instance!.OnclickBtnClaim();
        DailyBonusController.Instance?.OnclickBtnClaim();
        Assert.False(LoginBonus.IsDue);
        Assert.Empty(LoginBonus.Claim(day, 1));
        var row = Table.DailyBonus[day];
        Assert.Equal((before.Coins + row.Coins, before.Gems + row.Gems, before.Cupcakes + (row.Boost == 10 ? 1 : 0)), Owned);
        Assert.NotNull(LuckyWheel.Spin());
        Assert.NotEqual(SpinPrice.Free, LuckyWheel.Price);
        App.Stage.Clear();
        return $"{day}";
    }

    private static (int Coins, int Gems, int Cupcakes) Owned =>
        (GameConstan.GetCoin(), GameConstan.GetGem(), DataManager.m_DataCurrency.GetBooster(BOOST_TYPE.BOOST10));

    private void SetWall(TimeZoneInfo zone, string time)
    {
        var year = time[0] == '1' ? "2026" : "2027";
        var wall = DateTime.ParseExact($"{year}/{time}", "yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);
        Time.SetLocalTimeZone(zone);
        Time.AdjustTime(new DateTimeOffset(wall, zone.GetUtcOffset(wall)).ToUniversalTime());
    }

    private static TimeZoneInfo Zone(int hours, params TimeZoneInfo.AdjustmentRule[] rules) =>
        TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null, null, rules);
}
