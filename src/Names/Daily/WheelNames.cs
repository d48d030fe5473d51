namespace Zestova.Game.Daily;

/// <summary>The lucky wheel's numbers, and a price in coins, which no spin costs.</summary>
public static class WheelNames
{
    private static SpinWheelData Rules => LuckyWheel.Rules;

    extension(Common)
    {
        public static ref int SpinWheelCoins => ref Rules.CoinsToSpine;
        public static ref int SpinWheelGems => ref Rules.GemToSpin;
        public static ref int SpinWheelTime => ref Rules.Time;
        public static ref int maxFreeSpin => ref Rules.FreeSpin;
        public static ref int adsSpin => ref Rules.AdsSpin;
        public static ref int QuantitySpinAfterWatchAds => ref Rules.QuantitySpinAfterWatchAds;

        public static ref int SpinRewardPack1 => ref Rules.Gem1.reward;
        public static ref int SpinRewardPack2 => ref Rules.Gem2.reward;
        public static ref int SpinRewardPack3 => ref Rules.Coins.reward;
        public static ref int SpinRewardPack4 => ref Rules.Boost1.reward;
        public static ref int SpinRewardPack5 => ref Rules.Boost2.reward;
        public static ref int SpinRewardPack6 => ref Rules.Boost3.reward;
        public static ref int SpinRewardPack7 => ref Rules.Boost4.reward;
        public static ref int SpinRewardPack8 => ref Rules.Hearts.reward;

        public static ref int SpinPack1 => ref Rules.Gem1.percent;
        public static ref int SpinPack2 => ref Rules.Gem2.percent;
        public static ref int SpinPack3 => ref Rules.Coins.percent;
        public static ref int SpinPack4 => ref Rules.Boost1.percent;
        public static ref int SpinPack5 => ref Rules.Boost2.percent;
        public static ref int SpinPack6 => ref Rules.Boost3.percent;
        public static ref int SpinPack7 => ref Rules.Boost4.percent;
        public static ref int SpinPack8 => ref Rules.Hearts.percent;
    }
}
