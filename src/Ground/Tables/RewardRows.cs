namespace Zestova.Game.Tables;

/// <summary>"DailyBonus": one day of the login bonus.</summary>
public sealed class TableDailyBonus
{
    public int Day, Coins, Gems, intHeart, Boost;

    public Prize[] Prizes => Prize.List(
        [(int)REWARD_TYPE.Coins, (int)REWARD_TYPE.Gems, (int)REWARD_TYPE.HeartIntiny, Boost],
        [Coins, Gems, intHeart, Booster.Numbers.Contains(Boost) ? 1 : 0]);
}

/// <summary>"DailyTask".</summary>
public sealed class TableDailyTask
{
    public string Lable = "", Content = "";
    public int Goal, RewardMedal, RewardType, RewardNum, IdTask;
}

/// <summary>A daily task as the game follows it.</summary>
public sealed class DailyTaskObj
{
    public int idTask;
    public string name = "";
    public int Goal, Metal, rewardType, numReward, scoreCurrent;
    public float perDone;
}

/// <summary>"DailyTaskGif": a gift for finished tasks; a type of -1 is none.</summary>
public sealed class GiftBoxDaily
{
    public int GifBox, Type1, Num1, TypeBoost1, Numboost1, TypeBoost2, Numboost2;

    public Prize[] Prizes => Prize.List([Type1, TypeBoost1, TypeBoost2], [Num1, Numboost1, Numboost2]);
}

/// <summary>"DailyTaskRefresh".</summary>
public sealed class DailyTaskRefresh : ICheckedRow
{
    public int Typeprice, Numprice, NumAds, TimeResetAds;

    // Another task is sold for gems alone.
    public bool IsOfUse => Numprice > 0 && Typeprice is 0 or (int)REWARD_TYPE.Gems;
}

/// <summary>"Achievement": the goals and gems of up to five tiers.</summary>
public sealed class TableAchievement
{
    public int ID;
    public string Title = "", Content = "";
    public int Level1, Level2, Level3, Level4, Level5, Reward1, Reward2, Reward3, Reward4, Reward5, NumAchivement;
}

/// <summary>"SpinWheel".</summary>
public sealed class SpinWheelData : ICheckedRow
{
    public int ID;
    public ItemSpinWheel Gem1 = new(), Gem2 = new(), Coins = new(), Boost1 = new(), Boost2 = new(), Boost3 = new(), Boost4 = new(), Hearts = new();
    public int CoinsToSpine, Time, FreeSpin, GemToSpin, AdsSpin, QuantitySpinAfterWatchAds;

    public ItemSpinWheel[] Slots => [Gem1, Gem2, Coins, Boost1, Boost2, Boost3, Boost4, Hearts];

    public bool IsOfUse => GemToSpin > 0 && Slots.Any(static slot => slot is { reward: > 0, percent: > 0 });
}

/// <summary>A prize of the wheel and its chance in percent.</summary>
public sealed class ItemSpinWheel
{
    public int reward, percent;
}

/// <summary>"GiftDaily". The first row's price and rest count for all.</summary>
public sealed class TableDailyGift : ICheckedRow
{
    public int ID, Reward = -1, Quantity, GemBuy, Time;

    public Prize[] Prizes => Prize.List([Reward], [Quantity]);

    public bool IsOfUse => Reward >= 0 && (ID > 1 || GemBuy > 0);
}

/// <summary>"GiftWeekly": the same, with kinds and amounts as lists ("14,15").</summary>
public sealed class TableWeeklyGift : ICheckedRow
{
    public int ID;
    public string Reward = "", Quantity = "";
    public int GemBuy, Time;

    public Prize[] Prizes => Prize.List(Reward, Quantity);

    public bool IsOfUse => Reward.Length > 0 && ConnectDB.AreLists(Reward, Quantity) && (ID > 1 || GemBuy > 0);
}

/// <summary>So many of one kind. Kind 0 is endless lives: a row has to name it, too.</summary>
public abstract class GoodsRow : ICheckedRow
{
    public int Type = -1, Quantity;

    public Prize[] Prizes => Prize.List([Type], [Quantity]);

    public bool IsOfUse => Type >= 0;
}

/// <summary>"GiftboxLandmark".</summary>
public sealed class GiftboxLandmarkData : GoodsRow
{
    public int ID;
}

/// <summary>"WelcomeBack".</summary>
public sealed class RewardWelcomback : GoodsRow;

/// <summary>"RewardAllStar": for three stars in every level of a restaurant.</summary>
public sealed class TableRewardFullStarRes
{
    public int ID, Heart_intiny, SupperCook, CookDouble, DoubleCoin, FastSever, Paitience, FastCooking, NMC, NMT;
    public int SecondChance, Cupcake, EasyCombo, LiveMusic, HeartNomarl, Coin, Gem, Key, Card;

    /// <summary>The other columns aren't paid.</summary>
    public Prize[] Prizes =>
        Prize.List([(int)REWARD_TYPE.Gems, (int)REWARD_TYPE.HeartIntiny, Booster.Cupcake, Booster.DoubleCoins], [Gem, Heart_intiny, Cupcake, DoubleCoin]);
}

/// <summary>"CompleteWorld".</summary>
public sealed class TableCompleteWorld
{
    public int ID, World, Coin, Gem, Heart, Boost1, Boost2, Boost3, X;

    /// <summary>Their numbers; 0 for none.</summary>
    public int[] Boosters => [Boost1, Boost2, Boost3];

    /// <summary>One of each booster.</summary>
    public Prize[] Prizes => Prize.List(
        [(int)REWARD_TYPE.Coins, (int)REWARD_TYPE.Gems, (int)REWARD_TYPE.HeartIntiny, .. Boosters.Where(Booster.Numbers.Contains)],
        [Coin, Gem, Heart, 1, 1, 1]);
}

/// <summary>"RewardRest": for opening a restaurant.</summary>
public sealed class TableRewardRest
{
    public int RestID, RewardGems, RewardCoins, RewardIH, ShowStarterPack, ShowMystery;
}

/// <summary>"FBLogin".</summary>
public sealed class TableFBLogin
{
    public int ID, RewardGem, RewardHeart;

    public Prize[] Prizes => Prize.List([(int)REWARD_TYPE.Gems, (int)REWARD_TYPE.HeartIntiny], [RewardGem, RewardHeart]);
}

/// <summary>"CreateTeam".</summary>
public sealed class TableCreateTeam : ICheckedRow
{
    // Founding one may be free, but then the row says 0.
    public int ID, GemCreate = -1, Member;

    public bool IsOfUse => GemCreate >= 0 && Member > 0;
}
