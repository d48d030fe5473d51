namespace Zestova.Game.Daily;

/// <summary>For others: each prize and each chance by a name of its own, and a price in coins, which no spin costs.</summary>
public static partial class WheelNumbers
{
    extension(Common)
    {
        public static ref int SpinWheelCoins => ref coins;

        public static ref int SpinRewardPack1 => ref rewards[0];
        public static ref int SpinRewardPack2 => ref rewards[1];
        public static ref int SpinRewardPack3 => ref rewards[2];
        public static ref int SpinRewardPack4 => ref rewards[3];
        public static ref int SpinRewardPack5 => ref rewards[4];
        public static ref int SpinRewardPack6 => ref rewards[5];
        public static ref int SpinRewardPack7 => ref rewards[6];
        public static ref int SpinRewardPack8 => ref rewards[7];

        public static ref int SpinPack1 => ref percents[0];
        public static ref int SpinPack2 => ref percents[1];
        public static ref int SpinPack3 => ref percents[2];
        public static ref int SpinPack4 => ref percents[3];
        public static ref int SpinPack5 => ref percents[4];
        public static ref int SpinPack6 => ref percents[5];
        public static ref int SpinPack7 => ref percents[6];
        public static ref int SpinPack8 => ref percents[7];
    }
}
