using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Daily;

/// <summary>What the lucky wheel holds.</summary>
public static class WheelTable
{
    extension(ConnectDB)
    {
        public static void LoadSpinWheelReward()
        {
            var row = Table.SpinWheel[CountryRow];
            ItemSpinWheel[] slots = [row.Gem1, row.Gem2, row.Coins, row.Boost1, row.Boost2, row.Boost3, row.Boost4, row.Hearts];
            Common.SpinRewards = [.. slots.Select(slot => slot.reward)];
            Common.SpinPercents = [.. slots.Select(slot => slot.percent)];
            (Common.SpinWheelCoins, Common.SpinWheelGems, Common.SpinWheelTime) = (row.CoinsToSpine, row.GemToSpin, row.Time);
            (Common.maxFreeSpin, Common.adsSpin, Common.QuantitySpinAfterWatchAds) = (row.FreeSpin, row.AdsSpin, row.QuantitySpinAfterWatchAds);
        }
    }
}
