using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Kitchen;

/// <summary>The first restaurant's numbers.</summary>
public static class FirstPrices
{
    extension(ConnectDB)
    {
        /// <summary>Stores the first restaurant's numbers for a new player.</summary>
        public static void LoadPriceFood() => Common.LoadFoodPrice(1);
    }
}
