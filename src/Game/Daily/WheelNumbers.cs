namespace Zestova.Game.Daily;

/// <summary>The lucky wheel's numbers, as its table gives them: two gem prizes, coins, four boosters, infinite lives.</summary>
public static class WheelNumbers
{
    private static int[] rewards = new int[8], percents = new int[8];
    private static int coins, gems, minutes, freeSpins, videos, videoSpins;

    extension(Common)
    {
        /// <summary>The eight prizes.</summary>
        public static ref int[] SpinRewards => ref rewards;

        /// <summary>Their chances in percent.</summary>
        public static ref int[] SpinPercents => ref percents;

        /// <summary>What a spin costs.</summary>
        public static ref int SpinWheelCoins => ref coins;
        public static ref int SpinWheelGems => ref gems;

        /// <summary>Minutes between two videos.</summary>
        public static ref int SpinWheelTime => ref minutes;

        /// <summary>Free spins and videos a day, and spins for one video.</summary>
        public static ref int maxFreeSpin => ref freeSpins;
        public static ref int adsSpin => ref videos;
        public static ref int QuantitySpinAfterWatchAds => ref videoSpins;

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
