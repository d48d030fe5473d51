using static Zestova.Game.Data.GameData;

namespace Zestova.Game.Shift;

/// <summary>How long guests wait.</summary>
public static class Patience
{
    extension(GameData)
    {
        /// <summary>A customer's patience in this shift, in seconds. Booster 12 adds to it, and counts as used once a shift.</summary>
        public static float OnGetTimeWait()
        {
            if (!GameSetting.useBoost12) return GameSetting.TIME_CUS;
            GameManage.CountBooster(12);
            return GameSetting.TIME_CUS * (1 + (GameSetting.valueBoost_12 / 100));
        }
    }
}
