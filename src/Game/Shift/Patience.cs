using static Zestova.Game.Data.GameData;

namespace Zestova.Game.Shift;

/// <summary>How long guests wait.</summary>
public static class Patience
{
    extension(GameData)
    {
        /// <summary>A customer's patience in this shift, in seconds. Live Music adds to it, and counts as used once a shift.</summary>
        public static float OnGetTimeWait()
        {
            if (!GameSetting.useBoost12) return GameSetting.TIME_CUS;
            GameManage.CountBooster(Booster.LiveMusic);
            return GameSetting.TIME_CUS * (1 + (GameSetting.valueBoost_12 / 100));
        }
    }
}
