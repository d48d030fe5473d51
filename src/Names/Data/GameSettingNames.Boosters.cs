using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Data;

/// <summary>Each booster's numbers. The game asks the table "BoostShop", and the lists of the shift.</summary>
public static partial class GameSettingNames
{
    extension(GameSetting)
    {
        /// <summary>Names of the boosters of the shift. The game never fills it.</summary>
        public static ref List<string> LstUsingBoost => ref Values.LstUsingBoost;

        public static ref bool useBoost26 => ref ChosenBoosts[26];

        /// <summary>The level that brings each booster, by its number; 0 where there is none.</summary>
        public static int[] LevelUnlockBoost =>
            [.. Enumerable.Range(0, Booster.ListLength).Select(static number => Booster.Is(number) ? Table.BoostShop[number].LevelUnlock : 0)];

        public static ref int lvUnlockBoost_1 => ref Table.BoostShop[1].LevelUnlock;
        public static ref int lvUnlockBoost_2 => ref Table.BoostShop[2].LevelUnlock;
        public static ref int lvUnlockBoost_3 => ref Table.BoostShop[3].LevelUnlock;
        public static ref int lvUnlockBoost_4 => ref Table.BoostShop[4].LevelUnlock;
        public static ref int lvUnlockBoost_5 => ref Table.BoostShop[5].LevelUnlock;
        public static ref int lvUnlockBoost_6 => ref Table.BoostShop[6].LevelUnlock;
        public static ref int lvUnlockBoost_7 => ref Table.BoostShop[7].LevelUnlock;
        public static ref int lvUnlockBoost_8 => ref Table.BoostShop[8].LevelUnlock;
        public static ref int lvUnlockBoost_9 => ref Table.BoostShop[9].LevelUnlock;
        public static ref int lvUnlockBoost_10 => ref Table.BoostShop[10].LevelUnlock;
        public static ref int lvUnlockBoost_11 => ref Table.BoostShop[11].LevelUnlock;
        public static ref int lvUnlockBoost_12 => ref Table.BoostShop[12].LevelUnlock;
        public static ref int lvUnlockBoost_26 => ref Table.BoostShop[26].LevelUnlock;

        // Of these the gems off a pack, only of the last what it does.
        public static float valueBoost_1 => Table.BoostShop[1].BonusX3;
        public static float valueBoost_2 => Table.BoostShop[2].BonusX3;
        public static float valueBoost_3 => Table.BoostShop[3].BonusX3;
        public static float valueBoost_4 => Table.BoostShop[4].BonusX3;
        public static float valueBoost_5 => Table.BoostShop[5].BonusX3;
        public static float valueBoost_7 => Table.BoostShop[7].BonusX3;
        public static float valueBoost_8 => Table.BoostShop[8].BonusX3;
        public static float valueBoost_9 => Table.BoostShop[9].BonusX3;
        public static float valueBoost_10 => Table.BoostShop[10].BonusX3;
        public static ref float valueBoost_26 => ref Table.BoostShop[26].Infor;

        public static ref int PriceBoost_1 => ref Table.BoostShop[1].PriceBoost;
        public static ref int PriceBoost_2 => ref Table.BoostShop[2].PriceBoost;
        public static ref int PriceBoost_3 => ref Table.BoostShop[3].PriceBoost;
        public static ref int PriceBoost_4 => ref Table.BoostShop[4].PriceBoost;
        public static ref int PriceBoost_5 => ref Table.BoostShop[5].PriceBoost;
        public static ref int PriceBoost_6 => ref Table.BoostShop[6].PriceBoost;
        public static ref int PriceBoost_7 => ref Table.BoostShop[7].PriceBoost;
        public static ref int PriceBoost_8 => ref Table.BoostShop[8].PriceBoost;
        public static ref int PriceBoost_9 => ref Table.BoostShop[9].PriceBoost;
        public static ref int PriceBoost_10 => ref Table.BoostShop[10].PriceBoost;
        public static ref int PriceBoost_11 => ref Table.BoostShop[11].PriceBoost;
        public static ref int PriceBoost_12 => ref Table.BoostShop[12].PriceBoost;
        public static ref int PriceBoost_26 => ref Table.BoostShop[26].PriceBoost;

        public static ref int QuantityBoost_1 => ref Table.BoostShop[1].Quantity;
        public static ref int QuantityBoost_2 => ref Table.BoostShop[2].Quantity;
        public static ref int QuantityBoost_3 => ref Table.BoostShop[3].Quantity;
        public static ref int QuantityBoost_4 => ref Table.BoostShop[4].Quantity;
        public static ref int QuantityBoost_5 => ref Table.BoostShop[5].Quantity;
        public static ref int QuantityBoost_6 => ref Table.BoostShop[6].Quantity;
        public static ref int QuantityBoost_7 => ref Table.BoostShop[7].Quantity;
        public static ref int QuantityBoost_8 => ref Table.BoostShop[8].Quantity;
        public static ref int QuantityBoost_9 => ref Table.BoostShop[9].Quantity;
        public static ref int QuantityBoost_10 => ref Table.BoostShop[10].Quantity;
        public static ref int QuantityBoost_11 => ref Table.BoostShop[11].Quantity;
        public static ref int QuantityBoost_12 => ref Table.BoostShop[12].Quantity;
        public static ref int QuantityBoost_26 => ref Table.BoostShop[26].Quantity;

        public static ref int BonusX3Boost_1 => ref Table.BoostShop[1].BonusX3;
        public static ref int BonusX3Boost_2 => ref Table.BoostShop[2].BonusX3;
        public static ref int BonusX3Boost_3 => ref Table.BoostShop[3].BonusX3;
        public static ref int BonusX3Boost_4 => ref Table.BoostShop[4].BonusX3;
        public static ref int BonusX3Boost_5 => ref Table.BoostShop[5].BonusX3;
        public static ref int BonusX3Boost_6 => ref Table.BoostShop[6].BonusX3;
        public static ref int BonusX3Boost_7 => ref Table.BoostShop[7].BonusX3;
        public static ref int BonusX3Boost_8 => ref Table.BoostShop[8].BonusX3;
        public static ref int BonusX3Boost_9 => ref Table.BoostShop[9].BonusX3;
        public static ref int BonusX3Boost_10 => ref Table.BoostShop[10].BonusX3;
        public static ref int BonusX3Boost_11 => ref Table.BoostShop[11].BonusX3;
        public static ref int BonusX3Boost_12 => ref Table.BoostShop[12].BonusX3;
        public static ref int BonusX3Boost_26 => ref Table.BoostShop[26].BonusX3;

        public static ref bool isUseBoost1 => ref UsedBoosts[1];
        public static ref bool isUseBoost2 => ref UsedBoosts[2];
        public static ref bool isUseBoost3 => ref UsedBoosts[3];
        public static ref bool isUseBoost4 => ref UsedBoosts[4];
        public static ref bool isUseBoost5 => ref UsedBoosts[5];
        public static ref bool isUseBoost6 => ref UsedBoosts[6];
        public static ref bool isUseBoost7 => ref UsedBoosts[7];
        public static ref bool isUseBoost8 => ref UsedBoosts[8];
        public static ref bool isUseBoost9 => ref UsedBoosts[9];
        public static ref bool isUseBoost10 => ref UsedBoosts[10];
        public static ref bool isUseBoost11 => ref UsedBoosts[11];
        public static ref bool isUseBoost12 => ref UsedBoosts[12];
        public static ref bool isUseBoost26 => ref UsedBoosts[26];
    }
}
