using static Zestova.Game.Upgrades.ManageUpgrade;

namespace Zestova.Game.Upgrades;

/// <summary>What ends an upgrade that was paid, for each restaurant. The game calls <see cref="UpgradeRes"/>.</summary>
public static class ManageUpgradeNames
{
    extension(ManageUpgrade)
    {
        public static void UpgradeRes1(int id) => UpgradeRes(id, 1);
        public static void UpgradeRes2(int id) => UpgradeRes(id, 2);
        public static void UpgradeRes3(int id) => UpgradeRes(id, 3);
        public static void UpgradeRes4(int id) => UpgradeRes(id, 4);
        public static void UpgradeRes5(int id) => UpgradeRes(id, 5);
        public static void UpgradeRes6(int id) => UpgradeRes(id, 6);
        public static void UpgradeRes7(int id) => UpgradeRes(id, 7);
        public static void UpgradeRes8(int id) => UpgradeRes(id, 8);
    }
}
