namespace Zestova.Game.WorldMap;

public sealed partial class LevelScreen
{
    private const int SeasonDays = 30;

    /// <summary>Shows the season points that a win brings, while a season runs and the level still brings some.</summary>
    private static void AddSeasonTag(Panel panel)
    {
        if (!UIController.Has(nameof(UIController.InitSSP)) || SeasonPoints() is not { } points) return;
        if (points > 0) GameSetting.PointPlusTag = points;
        panel.Children.Add(new Row { Position = new Vector2(-272, 216), Gap = 4, Children = { new Picture("ui/icons/medal", 46, 46), new Label($"+{points}", Looks.Number) } });
    }

    /// <summary>Null where no points are shown at all.</summary>
    internal static int? SeasonPoints()
    {
        var pass = DataManager.GetDataModel().dataSeasonPass;
        if (GameSetting.TryParseExactFormat(pass.SSP_TIME_START, out var start) && start.AddDays(SeasonDays) <= App.Clock.UtcNow) return null;
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_SSP) return null;
        DataSeasonPassKey.change_key = $"{GameSetting.IDWorldMap}_{GameSetting.Num_Levels}{GameSetting.Tier_Level}";
        var (isPlayed, isPlayedTwice, isLost) = (pass.SSP_FIRST_PLAY_LEVEL == "OK", pass.SSP_SECOND_PLAYER_LEVEL == "OK", pass.SSP_LOSE_FIRST == "OK");
        if (isPlayed && isPlayedTwice) return null;
        var more = GameSetting.isSuperHard ? 3 : GameSetting.isHardLevel ? 2 : 0;
        if (isPlayed) return PointSeasonPass.PointGoc - 1 + more;
        return isLost ? 0 : PointSeasonPass.PointGoc + more;
    }
}
