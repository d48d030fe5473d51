using Zestova.Game.Tests.Shift;

namespace Zestova.Game.Tests.Results;

/// <summary>A real shift that ends too early, and goes on after the tap on Continue.</summary>
public sealed class ResumeTest : ShiftTest
{
    /// <summary>Also where something burns in the last seconds, and must not: nobody buys a second chance first, which would bring no time.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MoreTimeLetsTheClockRunOn(bool isBurnt)
    {
        Open("2, 2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (1, 3, Goals.NoBurning));
        GameSetting.BrokenRules[Goals.NoBurning] = isBurnt;
        Continue<NeedBuyTimes>();
        Wait(3);
        Assert.InRange(GameSetting.CUS_NUM, 25, 28);
        Assert.NotEmpty(Shift.Customers);
    }

    /// <summary>Nothing may burn here, and something was about to when time ran out: it would cost a second chance as soon as more time is paid.</summary>
    [Fact]
    public void MoreTimeIsEnoughToTakeWhatIsDone()
    {
        Open("2, 2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.Condition_Level) = (1, 60, Goals.NoBurning));
        Shift.Stations.First(static station => station.Station is Ingredient).RestaurantAction();
        var pan = Shift.Stations.Select(static station => station._clock).First(static clock => clock is { Phase: ClockPhase.Cooking })!;
        Until(() => pan.Phase == ClockPhase.Done);
        GameSetting.CUS_NUM = 1;
        Until(static () => GameManage.Phase == ShiftPhase.TimeUp);
        pan.time = pan.TimeCook + pan.TimeBurnt - 0.5f;
        Continue<NeedBuyTimes>();
        Wait(2);
        Assert.False(GameSetting.BrokenRules[Goals.NoBurning]);
    }

    /// <summary>Also where the last one has left hungry, and must not: nobody buys a second chance first, which would bring no guests.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(Goals.NobodyLeaves)]
    public void MoreGuestsComeAndCanBeServed(int condition)
    {
        Open("2", () => (GameSetting.TIME_CUS, GameSetting.Condition_Level) = (2, condition));
        Seat(1);
        Assert.True(IsSeen("sign-closed"));
        Continue<NeedBuyCus>();
        var left = TopBar.instance!.IconTypeLevel.Parent!.FindFirst<Label>()!;
        Assert.Equal("3", left.Text);
        Until(static () => IsSeen("sign-open"), 1);
        GameSetting.TIME_CUS = 40;
        Until(() => Shift.Customers.Any(guest => guest.IsSeated));
        Assert.True(Serve(2));
        Assert.False(GameManage.HasStopped);
        Until(() =>
        {
            Serve(2);
            return GameManage.HasStopped;
        });
        Assert.Equal((3, "0"), (GameSetting.Current_Dishes, left.Text));

        static bool IsSeen(string sign) => App.Stage.Root.FindAll<Picture>().Any(picture => picture.Source == $"kitchen1/hud/{sign}");
    }

    [Fact]
    public void ABrokenRuleIsForgivenOnceForEachChance()
    {
        Open("2, 2", () => GameSetting.Condition_Level = Goals.NoBurning);
        Seat(1);
        GameSetting.BrokenRules[Goals.NoBurning] = true;
        Continue<UIChanceHandle>();
        Wait(2);
        Assert.True(Serve(2));
        // The bar still says what it is.
        Assert.Equal(1, TopBar.instance!.iconFinish.Opacity);

        GameSetting.BrokenRules[Goals.NoBurning] = true;
        Until(() => ContinueOffer.Open is not null);
        ContinueOffer.Open!.Close();
        Wait(2);
        Assert.NotNull(App.Stage.Root.FindFirst<LevelFailed>());
        Assert.Equal(4, GameConstan.GetHeart());
    }

    /// <summary>Nobody may leave hungry here, and one has: the next one is about to.</summary>
    [Fact]
    public void ASecondChanceCalmsWhoeverStillWaits()
    {
        Open("2, 2", static () => (GameSetting.TIME_CUS, GameSetting.Condition_Level) = (10, Goals.NobodyLeaves));
        var next = Seat(2)[1];
        Continue<UIChanceHandle>();
        Assert.Equal((CustomerPhase.Waiting, true), (next.Phase, next.StatusObj.TimeLest.timeTemp > 9));
    }

    /// <summary>
    /// The gems over an offer slide away from where the boosters are:
    /// a quick tap on one of those opens no store, behind which the shift would go on.
    /// </summary>
    [Fact]
    public void AShiftThatGoesOnHasNoStoreInFrontOfIt()
    {
        Open("2, 2", () => GameSetting.Condition_Level = Goals.NoBurning);
        Seat(1);
        GameSetting.BrokenRules[Goals.NoBurning] = true;
        Until(() => ContinueOffer.Open is not null);
        Wait(1);
        ContinueOffer.Open!.OnClickUseBoostItem();
        for (var taps = 0; taps < 5; taps++)
        {
            if (MiniTopbar.Instance is { } bar) App.Stage.Input.Tap(bar.imgGem.StagePosition);
            Wait(0.1f);
        }
        Assert.Null(ShopController.Instance);
    }

    private void Continue<T>() where T : ContinueOffer
    {
        Until(() => ContinueOffer.Open is not null);
        Wait(1);
        Assert.IsType<T>(ContinueOffer.Open);
        ContinueOffer.Open!.OnClickUseBoostItem();
        Wait(0.5f);
        // The kitchen's tune goes on with it.
        Assert.Equal((false, 0), (GameSetting.isOnPause, Audio.GetVolume(Audio.Music)));
    }
}
