using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

/// <summary>The day's present.</summary>
public sealed class LoginBonusTest : ResultTest
{
    /// <summary>No button leads to the day's present, and a day without it begins the row of seven anew. A special offer is due, too.</summary>
    [Fact]
    public void APresentThatWasClosedComesAgainOnTheNextVisit()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        for (var visit = 0; visit < 3; visit++)
        {
            Scenes.Open(GameConstan.id_map1);
            Step(6);
            Assert.IsType<DailyBonusController>(UIController.Instance.Newest).Close();
        }
    }

    /// <summary>It opens by itself, and "Claim" comes below an impatient finger, perhaps one that taps on and on where another button was.</summary>
    [Fact]
    public void NobodyTakesTheDaysPresentBeforeHeHasSeenThatItCanBeDoubled()
    {
        MapOffers.AreOff = false;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        Visit();
        Step(1.5f);
        var claim = ButtonOf("Clam")!.StagePosition;
        Visit();
        var other = App.Stage.Root.AddChild(new Button { Size = new Vector2(100), Position = claim, Order = 99 });
        other.Tapped = other.Destroy;
        Hammer(2.4f);
        Assert.Equal((true, true), (other.IsDestroyed, LoginBonus.IsDue));
        // Nor does he think that the game hangs.
        Hammer(2);
        Assert.False(LoginBonus.IsDue);

        void Hammer(float seconds)
        {
            for (; seconds > 0; seconds -= 0.4f)
            {
                App.Stage.Input.Tap(claim);
                Step(0.4f);
            }
        }

        void Visit()
        {
            Scenes.Open(GameConstan.id_map1);
            Until(static () => DailyBonusController.Instance is not null);
        }
    }

    /// <summary>Somebody else has come every day on this computer.</summary>
    [Fact]
    public void WhoIsNewBeginsWithTheFirstPresent()
    {
        DataUtils.SetInt(PlayerPrefKey.DAILY_BONUS, 6);
        Assert.Equal((true, 1), (LoginBonus.IsDue, LoginBonus.Day));
        Open("Prefabs/DailyBonus");
        Step(3);
        var (kind, amount) = LoginBonus.PrizesOf(1).Single();
        Assert.Contains(App.Stage.Root.FindFirst<ItemDailyBonus>()!.FindAll<Label>(), label => label.IsAwake && label.Text == RewardCell.Amount(kind, amount));
    }

    /// <summary>The last one of the row is unpacked, the others fly.</summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(2, 2)]
    [InlineData(7, 1)]
    [InlineData(7, 2)]
    public void AVideoDoublesThePresentOfTheDay(int day, int times)
    {
        DataManager.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(App.Clock.Now.AddDays(-1));
        DataManager.m_DataCurrency.DayLoginGame = day;
        var before = Count();
        Open("Prefabs/DailyBonus");
        Step(4);
        if (times == 2) Tap(Buttons("x2").Single(), 6);
        // Nobody watches another one for nothing.
        Assert.Equal(2 - times, Buttons("x2").Count());
        var words = App.Stage.Root.FindAll<ItemDailyBonus>().ElementAt(day - 1).FindAll<Label>().Select(static label => label.Text);
        Assert.Superset(LoginBonus.PrizesOf(day).Select(prize => RewardCell.Amount(prize.Kind, prize.Amount * times)).ToHashSet(), words.ToHashSet());
        Tap(Buttons(Texts.Of("Clam")).Single(), 3);
        Assert.Equal(LoginBonus.PrizesOf(day).Select(prize => prize.Amount * times), Count().Zip(before, static (now, then) => now - then));
        Assert.Equal((day == 7, null), (BoxReward2020.Instance is not null, DailyBonusController.Instance));
        Assert.Equal((false, (day % 7) + 1), (LoginBonus.IsDue, DataManager.m_DataCurrency.DayLoginGame));

        int[] Count() =>
        [
            .. LoginBonus.PrizesOf(day).Select(static prize => prize.Kind switch
            {
                REWARD_TYPE.Coins => GameConstan.GetCoin(),
                REWARD_TYPE.Gems => GameConstan.GetGem(),
                REWARD_TYPE.HeartIntiny => DataUtils.GetInt(PlayerPrefKey.TIME_INFINITY_HEART),
                _ => BoosterRow.Owned((int)prize.Kind),
            }),
        ];
    }

    /// <summary>It was asked for on the day before: the new day has its own, unless that was taken while the date was ahead.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void APresentWhoseVideoGoesOnPastMidnightLeavesTheNextOne(int ahead)
    {
        var today = Time.GetUtcNow();
        foreach (var days in (int[])[ahead, 0])
        {
            Time.AdjustTime(today.AddDays(days));
            LoginBonus.Claim(1, 1);
        }
        Time.Advance(TimeSpan.FromHours(35.999));
        Open("Prefabs/DailyBonus");
        Step(1);
        Tap(Buttons("x2").Single(), 6);
        Assert.Equal((ahead == 0, 3), (LoginBonus.IsDue, LoginBonus.Day));
    }
}
