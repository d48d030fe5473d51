using Zestova.Game.Tests.Shift;

namespace Zestova.Game.Tests.Events;

public sealed class EventPointsTest : ShiftTest
{
    /// <summary>What each event still has for the player, and the picture beside which the warnings name what goes of it.</summary>
    private static readonly (string Icon, Func<int> Left)[] events =
    [
        (PointSeasonPass.Icon, static () => GameManage.Phase == ShiftPhase.Lost ? Season.Points() ?? 0 : GameSetting.PointPlusTag),
        ("map/button-tournament", static () => DataUtils.GetInt(PlayerPrefKey.ScoreEvent + GameSetting.EventInfo.id) + GameSetting.ScorePlus),
        ("map/button-festival", static () => Festival.Score),
    ];

    /// <summary>Whoever gives up a lost shift is warned, and whoever leaves one. The season's last day may have ended meanwhile.</summary>
    [Theory]
    [InlineData(false, 0, 1, 24, 3)]
    [InlineData(true, 0, 1, 24, 3)]
    [InlineData(false, 1, 2, 24, 3)]
    [InlineData(true, 1, 2, 24, 3)]
    public void WhatTheWarningNamesIsWhatGoes(bool isLeft, int days, params int[] points)
    {
        Open("2", static () =>
        {
            Templates.Prepare("Prefabs/DontGiveUp", "festival");
            GameSetting.EventInfo.time_to = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(2));
            DataManager.GetDataModel().dataSeasonPass.SSP_TIME_START = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(-29.5));
            DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[0].Points + 3);
        });
        GameSetting.ScorePlus = 24;
        Time.Advance(TimeSpan.FromDays(days));
        Assert.Equal(events.Select(static entry => entry.Icon), EventPoints.AtStake.Select(static stake => stake.Icon));
        var before = events.Select(static entry => entry.Left()).ToArray();
        if (isLeft) Templates.Create("UI/Gameplay/WarningPause", UIController.Instance.Node);
        else Manage.OnCheckInitBoostNM();
        Wait(1);
        ContinueOffer.Open?.Close();
        Wait(1);
        var named = events.Select(static entry => Beside(entry.Icon)).ToArray();
        Tap(ButtonOf(isLeft ? "Pause/Leave" : "DontGiveUp/GiveUp"));
        Assert.Equal(ShiftPhase.Lost, GameManage.Phase);
        // As the next shift does. Behind the result they are gone at once.
        if (isLeft) GameSetting.ResetDataGameplay();
        Assert.Equal(points, named);
        Assert.Equal(points, events.Select((entry, index) => before[index] - entry.Left()));
    }

    /// <summary>Columns: the newest level, and what its win brings for season, tournament and festival. All three run, and the player takes part.</summary>
    [Theory]
    [InlineData(14, 0, 0, 0)]
    [InlineData(15, 2, 0, 0)]
    [InlineData(24, 2, 0, 0)]
    [InlineData(25, 2, 0, 1)]
    [InlineData(31, 2, 0, 1)]
    [InlineData(32, 2, 24, 1)]
    public void EachEventCountsFromItsOwnLevelOn(int level, params int[] points)
    {
        Templates.Prepare("Prefabs/DontGiveUp", "festival");
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, 0);
        WorldMapScene.PlayedUpTo(level);
        (GameSetting.EventInfo.id, GameSetting.EventInfo.time_to) = (61, GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(2)));
        Tournament.Join();
        Assert.True(LevelStart.Choose(level));
        (GameSetting.isHardLevel, GameSetting.isSuperHard) = (false, false);
        EventPoints.Begin(UIController.Instance);
        GameSetting.ScorePlus = 24;
        EventDispatcher.Instance.Dispatch(EventName.WinLevel, new WinResult(1, 0, 0, 0, 0, 0, HasKey: false, HasCard: false, HasStar: true));
        Assert.Equal(points, new[] { PointSeasonPass.Point, GameSetting.ScorePlus, Festival.Score });
    }

    private static int Beside(string icon)
    {
        var picture = App.Stage.Root.FindAll<Picture>().Last(picture => picture.IsAwake && picture.Source == icon);
        var row = picture.Parent!.Children.ToList();
        return Math.Abs(int.Parse(((Label)row[row.IndexOf(picture) + 1]).Text));
    }
}
