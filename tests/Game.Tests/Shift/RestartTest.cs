namespace Zestova.Game.Tests.Shift;

/// <summary>To begin a shift again costs no life, so of all that it collected only deeds and achievements stay.</summary>
public sealed class RestartTest : GameTest
{
    // The pans for donuts, among the kitchen's items.
    private const int Donut = 2;

    [Fact]
    public void NothingIsLeftOfAShiftThatWasBegunAgain()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(40);
        GameSetting.EventInfo = new EventTournamentInfo { id = 61, status = 1, time_from = In(-24), time_to = In(53), time_show_to = In(100) };
        Tournament.Join();
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.True(LevelStart.Choose(12));
        LevelStart.Play();
        for (var tries = 0; tries < 3; tries++)
        {
            for (var i = 0; i < 300 && (GameManage.Phase == ShiftPhase.Closed || LoadingNew.Instance.isStartLoading); i++) Step(0.1f);
            TutorialManage.Instance?.Node.Destroy();
            Assert.Equal((0, 0, 0, false), (GameSetting.ScorePlus, GameSetting.Current_Dishes, GameSetting.numUseBoost, GameSetting.BurnDaily));
            Assert.InRange(GameSetting.ducation, 0, 5);
            // Nobody is waited for who stayed behind in the last one.
            Assert.DoesNotContain(GameSetting.LstCustomerCreate, static guest => guest.IsDestroyed);
            // Each try has a Turbo Stove of its own, which ends with it.
            Assert.Equal(ConnectDB.UpgradeRow(1, Donut, 1)!.Index, ManageRestarant.Instance!.CookSeconds(Donut));
            GameManage.Instance!.StartBooster(Booster.TurboStove);
            Assert.Equal(GameSetting.valueBoost_6, ManageRestarant.Instance.CookSeconds(Donut));
            Serve(5);
            GameManage.CountBooster(Booster.CoolPans);
            GameSetting.BurnDaily = true;
            if (tries == 2) break;
            UIGameplayManager.Instance!.onShowGamePause();
            Step(1);
            Tap(ButtonWith("ui/restart"), 0.2f);
            // Nobody comes in and orders any more while the screen fades.
            Assert.True(GameSetting.isOnPause);
        }
        Assert.Contains(TopBar.instance!.Node.FindAll<Label>(), static label => label is { IsAwake: true, Text: "5" });
        GameManage.Instance!.TestButton(1);
        Assert.Equal(5, GameSetting.ScorePlus);
    }

    /// <summary>The same pan burns again in the next try, and all but that gets dark again.</summary>
    [Fact]
    public async Task WhatBurntIsSeenInEachTry()
    {
        WorldMapScene.PlayedUpTo(16);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        MoreTutorialBase.SkipAll();
        GameManage? last = null;
        for (var tries = 0; tries < 2; tries++)
        {
            Assert.True(LevelStart.Choose(12));
            GameSetting.Condition_Level = Goals.NoBurning;
            LevelStart.Play();
            await WaitUntil(() => GameManage.Instance is { } shift && shift != last && GameManage.Phase == ShiftPhase.Open);
            last = GameManage.Instance!;
            last.LstItemClick.First(static station => station.Station is Pan)._clock!.IsOn = true;
            await WaitUntil(static () => GameManage.Phase == ShiftPhase.RuleBroken);
            Assert.Single(TopBar.instance!.Node.FindFirst<Spotlight>()!.Holes);
        }
    }

    private void Serve(int dishes)
    {
        for (var i = 0; dishes > 0; i++)
        {
            Assert.True(i < 600, "Nobody wants anything.");
            Step(0.1f);
            if (GameSetting.LstCustomerCreate.Find(static guest => guest is { IsSeated: true, ProductID.Count: > 0 }) is not { } guest) continue;
            GameManage.Instance!.ServeCustomer(guest.ProductID[0], default, isCreateFoodEffect: false, isCombo: false);
            dishes--;
        }
        Step(1);
    }

    private string In(double hours) => GameSetting.ConvertTimeToString(Time.GetUtcNow().UtcDateTime.AddHours(hours));
}
