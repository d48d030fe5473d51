using SDL;

namespace Zestova.Game.Tests.Tutorials;

/// <summary>What the chef shows where presents come every day.</summary>
public sealed class DailyTutorialTest : TutorialTest
{
    [Fact]
    public void TwoClaimedTasksBringTheFirstGift()
    {
        Arrive(30);
        Follow();
        UIController.Instance.InitDailyTask();
        Step(1);
        foreach (var task in DailyTasks.List().Take(2).ToArray())
        {
            Deeds.AddScore(task.idTask, task.Goal);
            DailyTasks.Claim(task);
        }
        DailyTaskController.Instance!.Close();
        Step(1);
        UIController.Instance.InitDailyTask();
        Step(2);
        Assert.True(Tutorial.isTutorial);
        Follow();
        Assert.True(DailyTasks.IsGiftClaimed(0));
        Assert.NotNull(BoxReward2020.Instance);
    }

    /// <summary>The second medal has just landed when the list closes: the chef would keep all taps from the map for seconds.</summary>
    [Fact]
    public void AListThatClosesIsNotExplained()
    {
        Arrive(30);
        Follow();
        UIController.Instance.InitDailyTask();
        Step(1);
        foreach (var task in DailyTasks.List().Take(2))
        {
            Deeds.AddScore(task.idTask, task.Goal);
            DailyTasks.Claim(task);
        }
        var list = DailyTaskController.Instance!;
        list.Take(list.Node.FindFirst<DailyTaskItem>()!);
        Until(() => list.Node.FindFirst<LoadingBar>()!.Progress > 0.99f * DailyTasks.Claimed / DailyTasks.Number);
        list.Close();
        Step(0.3f);
        Assert.Equal((true, false), (list.IsDestroyed, Tutorial.isTutorial));
    }

    [Fact]
    public void TheStoreShowsItsGiftsOnce()
    {
        Arrive(30);
        Follow();
        for (var visit = 1; visit <= 2; visit++)
        {
            StoreDoor.Open(TAB_IAP.BOOST);
            Step(3);
            Assert.Equal(visit == 1, Tutorial.isTutorial);
            Follow();
            UIController.Instance.Newest!.Hide();
            Step(1);
        }
        Assert.True(GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_DAILY_GIFT));
    }

    /// <summary>
    /// A calm finger, always in one place, and a price lies below: after the last words a second tap is meant for that
    /// if it follows at once or after a while, but not if the finger only goes on as before.
    /// </summary>
    [Theory]
    [InlineData(0.4f, true)]
    [InlineData(0.75f, false)]
    [InlineData(1.05f, true)]
    public void WhoTapsTheChefsWordsAwayBuysNothingBelowThem(float pause, bool isMeant)
    {
        Arrive(30);
        Follow();
        AddGems(100);
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(3);
        var (price, gems) = (Middle(ShopController.Instance!.Node.FindAll<ItemShopBoost>()[0].FindFirst<TextButton>()!), GameConstan.GetGem());
        while (Tutorial.isTutorial) TapThere();
        TapThere(pause);
        Assert.Equal(gems, GameConstan.GetGem());
        TapThere();
        Assert.Equal(isMeant, gems != GameConstan.GetGem());

        void TapThere(float pause = 1.5f)
        {
            App.Stage.Input.Tap(price);
            Step(pause);
        }
    }

    /// <summary>Whoever comes back from another window by a click has read nothing yet. The next click goes on.</summary>
    [Fact]
    public unsafe void TheClickThatBringsTheWindowBackTakesNoWordsAway()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new Window("Test", "memory");
        Arrive(30);
        Follow();
        StoreDoor.Open(TAB_IAP.BOOST);
        Step(5);
        var chef = Tutorial.Node.FindFirst<ConversationTutorial>()!;
        var said = new List<string> { chef.Text };
        Tutorial.Node.After(0.1f, static () =>
        {
            var back = new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED } };
            SDL3.SDL_PushEvent(&back);
            App.Stage.Input.Tap(default);
        });
        Tutorial.Node.After(0.8f, () =>
        {
            said.Add(chef.Text);
            App.Stage.Input.Tap(default);
        });
        Tutorial.Node.After(1, () =>
        {
            said.Add(chef.Text);
            window.IsClosing = true;
        });
        Assert.True(window.Run());
        Assert.Equal((true, true, false), (said[0].Length > 0, said[1] == said[0], said[2] == said[0]));
    }
}
