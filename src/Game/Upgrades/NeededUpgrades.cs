using static Zestova.Game.Tables.ConnectDB;

namespace Zestova.Game.Upgrades;

/// <summary>The upgrades that levels count on.</summary>
public static class NeededUpgrades
{
    /// <summary>What the chosen level counts on for its next star, or null.</summary>
    public static KitchenItem? OfChosenLevel => ConnectDB.NeededUpgrade(GameSetting.IDRestaurant, GameSetting.Num_Levels, GameSetting.StarPlayedFor);

    extension(ConnectDB)
    {
        /// <summary>
        /// The kitchen item that a level counts on most of all being better than it is, or null: the first that can be paid now, if there is one.
        /// What is on its way already needs no advice.
        /// </summary>
        public static KitchenItem? NeededUpgrade(int idRes, int idLevel, int rank)
        {
            if (Table.GamePlay(idRes, Math.Min(rank, 3)).Value.GetValueOrDefault(idLevel) is not { NeedToUpgrade: { } needs }) return null;
            KitchenItem? dear = null;
            foreach (var need in needs.Split(','))
            {
                if (need.Split('_') is not [var item, var level] || !int.TryParse(item, out var id) || !int.TryParse(level, out var wanted)) return null;
                if (KitchenItems.Find(idRes, id) is not { } found || found.Level >= wanted || TimedUpgrades.Of(found) is not null) continue;
                if (found.IsPayable) return found;
                dear ??= found;
            }
            return dear;
        }
    }
}
