using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Shift;

/// <summary>How far the shift has come. The game asks <see cref="GameManage.Phase"/>.</summary>
public static class PhaseNames
{
    extension(GameSetting)
    {
        public static bool isStartGame => GameManage.Phase > ShiftPhase.Closed;

        public static bool isNeedTimer => IsTimed && GameManage.Phase is (ShiftPhase.TimeUp or ShiftPhase.Missed);

        public static bool isGamewin => GameManage.Phase == ShiftPhase.Won;

        public static bool isGameLose => GameManage.Phase == ShiftPhase.Lost;

        /// <summary>Nothing is decided yet, and no booster used.</summary>
        public static void ResetGP()
        {
            if (GameManage.Phase > ShiftPhase.Open) GameManage.Phase = ShiftPhase.Open;
            ResetAddScoreBoost();
        }
    }
}
