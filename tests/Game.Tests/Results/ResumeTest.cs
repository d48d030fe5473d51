using Zestova.Game.Tests.Shift;

namespace Zestova.Game.Tests.Results;

/// <summary>A real shift that ends too early, and goes on after the tap on Continue.</summary>
public sealed class ResumeTest : ShiftTest
{
    [Fact]
    public void MoreTimeLetsTheClockRunOn()
    {
        Open("2, 2", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 3));
        Continue<NeedBuyTimes>();
        Wait(3);
        Assert.InRange(GameSetting.CUS_NUM, 25, 28);
        Assert.NotEmpty(Shift.Customers);
    }

    [Fact]
    public void MoreGuestsComeAndCanBeServed()
    {
        Open("2", () => GameSetting.TIME_CUS = 2);
        Continue<NeedBuyCus>();
        GameSetting.TIME_CUS = 40;
        Until(() => Shift.Customers.Any(guest => guest.isOrder));
        Assert.True(Serve(2));
        Assert.False(Manage.IsOver);
    }

    [Fact]
    public void ABrokenRuleIsForgivenOnceForEachChance()
    {
        Open("2, 2", () => GameSetting.Condition_Level = 2);
        Seat(1);
        GameSetting.isItemFire = true;
        Continue<UIChanceHandle>();
        Wait(2);
        Assert.True(Serve(2));

        GameSetting.isItemFire = true;
        Until(() => ContinueOffer.Open is not null);
        ContinueOffer.Open!.Close();
        Wait(2);
        Assert.NotNull(App.Stage.Root.FindFirst<LevelFailed>());
        Assert.Equal(4, GameConstan.GetHeart());
    }

    private void Continue<T>() where T : ContinueOffer
    {
        Until(() => ContinueOffer.Open is not null);
        Wait(1);
        Assert.IsType<T>(ContinueOffer.Open);
        ContinueOffer.Open!.OnClickUseBoostItem();
        Wait(0.5f);
        Assert.False(GameSetting.isOnPause);
    }
}
