namespace Zestova.Game.Data;

/// <summary>Each booster's numbers by their own names, for others: the game itself asks the lists.</summary>
public static partial class GameSetting
{
    /// <summary>Names of the boosters of the shift.</summary>
    public static List<string> LstUsingBoost = [];

    public static ref bool useBoost26 => ref ChosenBoosts[26];

    public static ref int lvUnlockBoost_1 => ref LevelUnlockBoost[1];
    public static ref int lvUnlockBoost_2 => ref LevelUnlockBoost[2];
    public static ref int lvUnlockBoost_3 => ref LevelUnlockBoost[3];
    public static ref int lvUnlockBoost_4 => ref LevelUnlockBoost[4];
    public static ref int lvUnlockBoost_5 => ref LevelUnlockBoost[5];
    public static ref int lvUnlockBoost_6 => ref LevelUnlockBoost[6];
    public static ref int lvUnlockBoost_7 => ref LevelUnlockBoost[7];
    public static ref int lvUnlockBoost_8 => ref LevelUnlockBoost[8];
    public static ref int lvUnlockBoost_9 => ref LevelUnlockBoost[9];
    public static ref int lvUnlockBoost_10 => ref LevelUnlockBoost[10];
    public static ref int lvUnlockBoost_11 => ref LevelUnlockBoost[11];
    public static ref int lvUnlockBoost_12 => ref LevelUnlockBoost[12];
    public static ref int lvUnlockBoost_26 => ref LevelUnlockBoost[26];

    public static ref float valueBoost_1 => ref ValueBoost[1];
    public static ref float valueBoost_2 => ref ValueBoost[2];
    public static ref float valueBoost_3 => ref ValueBoost[3];
    public static ref float valueBoost_4 => ref ValueBoost[4];
    public static ref float valueBoost_5 => ref ValueBoost[5];
    public static ref float valueBoost_7 => ref ValueBoost[7];
    public static ref float valueBoost_8 => ref ValueBoost[8];
    public static ref float valueBoost_9 => ref ValueBoost[9];
    public static ref float valueBoost_10 => ref ValueBoost[10];
    public static ref float valueBoost_26 => ref ValueBoost[26];

    public static ref int PriceBoost_1 => ref PriceBoost[1];
    public static ref int PriceBoost_2 => ref PriceBoost[2];
    public static ref int PriceBoost_3 => ref PriceBoost[3];
    public static ref int PriceBoost_4 => ref PriceBoost[4];
    public static ref int PriceBoost_5 => ref PriceBoost[5];
    public static ref int PriceBoost_6 => ref PriceBoost[6];
    public static ref int PriceBoost_7 => ref PriceBoost[7];
    public static ref int PriceBoost_8 => ref PriceBoost[8];
    public static ref int PriceBoost_9 => ref PriceBoost[9];
    public static ref int PriceBoost_10 => ref PriceBoost[10];
    public static ref int PriceBoost_11 => ref PriceBoost[11];
    public static ref int PriceBoost_12 => ref PriceBoost[12];
    public static ref int PriceBoost_26 => ref PriceBoost[26];

    public static ref int QuantityBoost_1 => ref QuantityBoost[1];
    public static ref int QuantityBoost_2 => ref QuantityBoost[2];
    public static ref int QuantityBoost_3 => ref QuantityBoost[3];
    public static ref int QuantityBoost_4 => ref QuantityBoost[4];
    public static ref int QuantityBoost_5 => ref QuantityBoost[5];
    public static ref int QuantityBoost_6 => ref QuantityBoost[6];
    public static ref int QuantityBoost_7 => ref QuantityBoost[7];
    public static ref int QuantityBoost_8 => ref QuantityBoost[8];
    public static ref int QuantityBoost_9 => ref QuantityBoost[9];
    public static ref int QuantityBoost_10 => ref QuantityBoost[10];
    public static ref int QuantityBoost_11 => ref QuantityBoost[11];
    public static ref int QuantityBoost_12 => ref QuantityBoost[12];
    public static ref int QuantityBoost_26 => ref QuantityBoost[26];

    public static ref int BonusX3Boost_1 => ref BonusX3Boost[1];
    public static ref int BonusX3Boost_2 => ref BonusX3Boost[2];
    public static ref int BonusX3Boost_3 => ref BonusX3Boost[3];
    public static ref int BonusX3Boost_4 => ref BonusX3Boost[4];
    public static ref int BonusX3Boost_5 => ref BonusX3Boost[5];
    public static ref int BonusX3Boost_6 => ref BonusX3Boost[6];
    public static ref int BonusX3Boost_7 => ref BonusX3Boost[7];
    public static ref int BonusX3Boost_8 => ref BonusX3Boost[8];
    public static ref int BonusX3Boost_9 => ref BonusX3Boost[9];
    public static ref int BonusX3Boost_10 => ref BonusX3Boost[10];
    public static ref int BonusX3Boost_11 => ref BonusX3Boost[11];
    public static ref int BonusX3Boost_12 => ref BonusX3Boost[12];
    public static ref int BonusX3Boost_26 => ref BonusX3Boost[26];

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
