namespace Zestova.Game.Kitchen;

/// <summary>The lucky wheel: two gem prizes, coins, four boosters, infinite lives.</summary>
public static partial class Common
{
    /// <summary>The eight prizes, and their chances in percent.</summary>
    public static int[] SpinRewards = new int[8], SpinPercents = new int[8];

    /// <summary>What a spin costs, and minutes between two videos.</summary>
    public static int SpinWheelCoins, SpinWheelGems, SpinWheelTime;

    /// <summary>Free spins and videos a day, and spins for one video.</summary>
    public static int maxFreeSpin, adsSpin, QuantitySpinAfterWatchAds;

    public static ref int SpinRewardPack1 => ref SpinRewards[0];
    public static ref int SpinRewardPack2 => ref SpinRewards[1];
    public static ref int SpinRewardPack3 => ref SpinRewards[2];
    public static ref int SpinRewardPack4 => ref SpinRewards[3];
    public static ref int SpinRewardPack5 => ref SpinRewards[4];
    public static ref int SpinRewardPack6 => ref SpinRewards[5];
    public static ref int SpinRewardPack7 => ref SpinRewards[6];
    public static ref int SpinRewardPack8 => ref SpinRewards[7];

    public static ref int SpinPack1 => ref SpinPercents[0];
    public static ref int SpinPack2 => ref SpinPercents[1];
    public static ref int SpinPack3 => ref SpinPercents[2];
    public static ref int SpinPack4 => ref SpinPercents[3];
    public static ref int SpinPack5 => ref SpinPercents[4];
    public static ref int SpinPack6 => ref SpinPercents[5];
    public static ref int SpinPack7 => ref SpinPercents[6];
    public static ref int SpinPack8 => ref SpinPercents[7];
}
