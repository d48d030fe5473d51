namespace Zestova.Game.Shift;

/// <summary>What others know of a shift by other names: the game asks <see cref="Phase"/>, <see cref="StartBooster"/> and <see cref="EventPoints"/>.</summary>
public sealed partial class GameManage
{
    /// <summary>Customers that there are to play with.</summary>
    public const int MaxObjCus = 9;

    /// <summary>The end was decided.</summary>
    public bool _endGame => Phase > ShiftPhase.RuleBroken;

    /// <summary>The season points that go with this shift if it is given up.</summary>
    public (bool Counts, int Points) CheckLevelPoint() => (Season.AtStake > 0, Season.AtStake);

    /// <summary>What moves while it cooks follows the shift by itself; these two only look at once.</summary>
    public void PauseAnimCupWater() => pauseCookingAnim();

    public void UnPauseAnimCupWater() => pauseCookingAnim();

    /// <summary>Says in large letters that a booster works now.</summary>
    public void InitEffectBoost1() => Announce(1, 0);

    public void InitEffectBoost6() => Announce(6, 0);

    public void InitEffectBoost3(float time) => Announce(3, time);

    public void InitEffectBoost26(float time) => Announce(26, time);
}
