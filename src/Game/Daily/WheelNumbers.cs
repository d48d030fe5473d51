namespace Zestova.Game.Daily;

/// <summary>The lucky wheel's numbers, as its table gives them: two gem prizes, coins, four boosters, infinite lives.</summary>
public static partial class WheelNumbers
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
        public static ref int SpinWheelGems => ref gems;

        /// <summary>Minutes between two videos.</summary>
        public static ref int SpinWheelTime => ref minutes;

        /// <summary>Free spins and videos a day, and spins for one video.</summary>
        public static ref int maxFreeSpin => ref freeSpins;
        public static ref int adsSpin => ref videos;
        public static ref int QuantitySpinAfterWatchAds => ref videoSpins;
    }
}
