namespace Zestova.Game.Shift;

/// <summary>The game asks <see cref="GameManage.Phase"/>, <see cref="StartBooster"/> and <see cref="EventPoints"/>.</summary>
public static class GameManageNames
{
    extension(GameManage)
    {
        /// <summary>Customers that there are to play with.</summary>
        public static int MaxObjCus => 9;
    }

    extension(GameManage shift)
    {
        /// <summary>The end was decided.</summary>
        public bool _endGame => GameManage.Phase > ShiftPhase.RuleBroken;

        /// <summary>The season points that go with this shift if it is given up.</summary>
        public (bool Counts, int Points) CheckLevelPoint() => (Season.AtStake > 0, Season.AtStake);

        /// <summary>What moves while it cooks follows the shift by itself; these two only look at once.</summary>
        public void PauseAnimCupWater() => shift.pauseCookingAnim();

        public void UnPauseAnimCupWater() => shift.pauseCookingAnim();

        /// <summary>Says in large letters that a booster works now.</summary>
        public void InitEffectBoost1() => shift.Announce(1, 0);

        public void InitEffectBoost6() => shift.Announce(6, 0);

        public void InitEffectBoost3(float time) => shift.Announce(3, time);

        public void InitEffectBoost26(float time) => shift.Announce(26, time);
    }
}
