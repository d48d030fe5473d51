using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

public sealed class AchievementScreenTest : ResultTest
{
    private const int Likes = Achievements.Likes, Guests = Achievements.ServedGuests, Dishes = Achievements.Dishes;

    private static DataAchievement Store => DataManager.GetDataAchievement();

    /// <summary>Each tier pays its gems once; the last one completes the row.</summary>
    [Fact]
    public void TiersArePaidOneAfterTheOther()
    {
        var row = Table.Achievement.Value[Likes];
        Store.AddScoreAchiment(Likes, row.Level5);
        Assert.True(Achievements.HasNews);
        Open("Prefabs/UIAchievements");
        Assert.False(Achievements.HasNews);
        List<int> paid = [];
        for (var tier = 1; tier <= 6; tier++)
        {
            Step(1);
            if (Buttons(Texts.Of("Clam")).FirstOrDefault() is not { } button) break;
            Assert.Contains(button.Parent!.FindAll<Picture>(), badge => badge.Source == $"festive/achievement-{tier}");
            var before = GameConstan.GetGem();
            button.Tap();
            button.Tap();
            paid.Add(GameConstan.GetGem() - before);
            CloseBoxes(1);
        }
        Assert.Equal([row.Reward1, row.Reward2, row.Reward3, row.Reward4, row.Reward5], paid.Take(5));
        Assert.Equal(5, Store.GetLevelDoneAchiment(Likes));
        Assert.Empty(Achievements.Claim(Likes));
    }

    /// <summary>Each comes back with its next tier, in its place, also when the other one is claimed at once. Then a third makes its way up.</summary>
    [Fact]
    public void WhatWasClaimedStaysUntilItWasSeen()
    {
        foreach (var type in (int[])[Likes, Guests, Dishes]) Store.SetScoreAchiment(type, Table.Achievement.Value[type].Level1);
        Open("Prefabs/UIAchievements");
        Step(1);
        foreach (var type in (int[])[Likes, Guests])
        {
            Shown().First(row => row.archivnetType == type).FindFirst<TextButton>()!.Tap();
            CloseBoxes();
            Step(0.1f);
            Assert.Equal(type, Shown().Single(static row => row.X != 0).archivnetType);
        }
        Step(1);
        Assert.Equal([Likes, Guests, Dishes], Shown().Take(3).Select(static row => row.archivnetType));
        Assert.Equal([false, false, true], Shown().Take(3).Select(static row => row.FindFirst<TextButton>()!.IsEnabled));
        Step(2);
        Assert.Equal(Dishes, Shown().First().archivnetType);

        static IEnumerable<AchievementItem> Shown() => AchievementControl.Instance!.Node.FindAll<AchievementItem>()
            .Where(static row => row is { IsActive: true, Zoom: > 0 })
            .OrderByDescending(static row => row.Y);
    }

    /// <summary>It turns complete in its place, and goes, also when the next one is claimed at once.</summary>
    [Fact]
    public void WhatIsCompleteMakesWayForAllOthers()
    {
        var row = Table.Achievement.Value[Likes];
        Store.SetScoreAchiment(Likes, row.Level5);
        Store.SetLevelDoneAchiment(Likes, 4);
        Store.SetScoreAchiment(Guests, Table.Achievement.Value[Guests].Level1);
        Open("Prefabs/UIAchievements");
        Step(1);
        foreach (var type in (int[])[Likes, Guests])
        {
            var claimed = App.Stage.Root.FindAll<AchievementItem>().First(row => row.IsActive && row.archivnetType == type);
            claimed.FindFirst<TextButton>()!.Tap();
            CloseBoxes();
            Step(0.2f);
            Assert.Equal(type == Likes, claimed.X == 0);
        }
        Step(4);
        Assert.DoesNotContain(App.Stage.Root.FindAll<AchievementItem>(), static row => row.IsActive && row.archivnetType == Likes);
    }

    [Fact]
    public void TheGemsOfATierBringTheCollectorOfGemsNearerToHis()
    {
        Store.AddScoreAchiment(Likes, Table.Achievement.Value[Likes].Level5);
        Store.SetScoreAchiment(DataAchievement.Gems, Table.Achievement.Value[DataAchievement.Gems].Level1 - 1);
        Open("Prefabs/UIAchievements");
        Step(1);
        Tap(Buttons(Texts.Of("Clam")).First(), 3);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.Equal(2, Buttons(Texts.Of("Clam")).Count());
    }

    [Fact]
    public void ADayThatBeginsCountsInTheOpenList()
    {
        const int days = 1;
        Achievements.CountDay();
        Store.SetScoreAchiment(days, Table.Achievement.Value[days].Level1 - 1);
        Open("Prefabs/UIAchievements");
        Step(1);
        Time.Advance(TimeSpan.FromDays(1));
        Achievements.CountDay();
        Step();
        Assert.Single(Buttons(Texts.Of("Clam")));
    }

    /// <summary>The notice is still on its way out when the list opens: whoever taps it then doesn't get a second list.</summary>
    [Fact]
    public void TheListOpensOnce()
    {
        Store.SetScoreAchiment(Likes, Table.Achievement.Value[Likes].Level1);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(1);
        UIController.Instance.InitPopupUIAchievements();
        Step(0.1f);
        notice.Node.FindFirst<TextButton>()!.Tap();
        Assert.Single(App.Stage.Root.FindAll<AchievementControl>());
    }

    /// <summary>The next level waits for the notice. Columns: when and how far above it the player taps, and whether it goes for that.</summary>
    [Theory]
    [InlineData(0.1f, 300, false)]
    [InlineData(1, 0, false)]
    [InlineData(1, 300, true)]
    public void ATapBesideTheNoticeSendsItAway(float after, float above, bool isGone)
    {
        Store.SetScoreAchiment(Likes, Table.Achievement.Value[Likes].Level1);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(after);
        App.Stage.Input.Down(notice.Node.FindFirst<Button>()!.StagePosition + new Vector2(0, above));
        Step(0.6f);
        Assert.Equal(isGone, notice.IsDestroyed);
    }

    /// <summary>His mouse is on its way to the button.</summary>
    [Fact]
    public void TheNoticeLeavesByItselfButNotUnderTheHand()
    {
        Store.SetScoreAchiment(Likes, Table.Achievement.Value[Likes].Level1);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(1);
        var place = notice.Node.FindFirst<Button>()!.StagePosition;
        App.Stage.Input.Move(place);
        Step(8);
        Assert.Equal((false, place), (notice.IsDestroyed, notice.Node.FindFirst<Button>()!.StagePosition));
        App.Stage.Input.Move(Vector2.Zero);
        Step(1);
        Assert.True(notice.IsDestroyed);
    }

    /// <summary>It would cover buttons.</summary>
    [Fact]
    public void TheNoticeMakesWayForAScreen()
    {
        Store.SetScoreAchiment(Likes, Table.Achievement.Value[Likes].Level1);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(1);
        UIController.Instance.InitSetting();
        Step(0.6f);
        Assert.True(notice.IsDestroyed);
    }

    /// <summary>Others wait to be claimed, and have reached another tier since the player heard of them. Those before it stay in sight if they can.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(int.MaxValue, false)]
    public void TheNoticeLeadsToWhatIsNew(int others, bool isFirstInSight)
    {
        var (last, news) = Table.Achievement.Value.MaxBy(static entry => entry.Key);
        var waiting = Table.Achievement.Value.Where(entry => entry.Key != last).Take(others).ToArray();
        foreach (var (kind, row) in waiting) Store.SetScoreAchiment(kind, row.Level1);
        Achievements.Tell();
        foreach (var (kind, row) in waiting) Store.SetScoreAchiment(kind, row.Level2);
        Store.SetScoreAchiment(last, news.Level1);
        var notice = Templates.Create<achievementNotice>("Prefabs/achievement", UIController.Instance.Node)!;
        Step(1);
        Tap(notice.Node.FindFirst<Button>(), 1);
        var view = AchievementControl.Instance!.Node.FindFirst<ScrollView>()!;
        var found = view.FindAll<AchievementItem>().Single(row => row.IsActive && row.archivnetType == last);
        Assert.InRange(-found.Y, view.Offset, view.Offset + view.Height - found.Height);
        Assert.Equal(isFirstInSight, view.Offset == 0);
    }

    /// <summary>Columns: scores of two kinds, claimed tiers of the first; what the notice says, "" for none.</summary>
    [Theory]
    [InlineData(0, 0, 0, "")]
    [InlineData(3, 0, 0, "I")]
    [InlineData(3, 0, 1, "II")]
    [InlineData(3, 1, 0, "I")]
    [InlineData(0, 1, 0, "Hero")]
    [InlineData(1, 0, 1, "")]
    [InlineData(2, 0, 1, "II")]
    public void ANewTierIsToldOnce(int tier, int shore, int claimed, string line)
    {
        var row = Table.Achievement.Value[Likes];
        Store.SetScoreAchiment(Likes, new[] { 0, row.Level1, row.Level2, row.Level3 }[tier]);
        Store.SetScoreAchiment(Achievements.LevelsOfWorld1, shore * Table.Achievement.Value[Achievements.LevelsOfWorld1].Level1);
        Store.SetLevelDoneAchiment(Likes, claimed);
        Assert.Equal(line.Length > 0, Achievements.HasNews);
        var told = Achievements.Tell();
        Assert.Equal(line switch { "" => "", "Hero" => Texts.Of("Achievement/AchieName23"), _ => Texts.Of("Achievement/AchieName2", line) }, told.Name);
        Assert.Equal(line switch { "" => 0, "II" => 2, _ => 1 }, told.Tier);
        Assert.False(Achievements.HasNews);
        Assert.Equal((0, "", 0), Achievements.Tell());
    }
}
