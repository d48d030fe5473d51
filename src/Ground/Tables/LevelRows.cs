namespace Zestova.Game.Tables;

// A row of a content table has a field for each column; what a file leaves out is as it begins here.

/// <summary>"GamePlay" + restaurant + tier: one level.</summary>
public sealed class TableGameplay : ICheckedRow
{
    /// <summary>Its number in the world.</summary>
    public int Level;

    /// <summary>0: ends after <see cref="CusNum"/> customers; 1: runs for <see cref="CusNum"/> seconds.</summary>
    public int Mode;

    /// <summary>What the goal counts, and the rule beside it: numbers of <see cref="Goals"/>.</summary>
    public int Type, Codition;

    public int CusNum, Goal;

    /// <summary>A customer's patience, the time between two arrivals, how long a combo waits for the next dish, and the
    /// patience given back for a dish while others are still due: all in seconds.</summary>
    public int TimeWait, TimeInit, TimeCombo, ExtraTime;

    /// <summary>Gems for a win; a hard level pays <see cref="GemRewardHard"/> more, and 2 there marks a super-hard one.</summary>
    public int RewardGem, FlagHard, GemRewardHard;

    /// <summary>The booster that the level screen recommends.</summary>
    public int Boost;

    /// <summary>Kitchen items and their levels that the level counts on, "3_2,5_3", those first that help most; "0" for none.</summary>
    public string NeedToUpgrade = "0";

    /// <summary>There is a goal, and guests who wait: a shift without them never ends, and one whose guests leave at once can't be won.</summary>
    public bool IsOfUse => Goal > 0 && CusNum > 0 && TimeWait > 0;
}

/// <summary>"Cus_Order" + restaurant + tier: what one customer orders, from the first dish on.</summary>
public sealed class TableCusOrder
{
    public int IdFood1, IdFood2, IdFood3;
}

/// <summary>A customer's order in the level being played.</summary>
public sealed class InfoCustomer
{
    public int ID { get; set; }
    public int IDFood1 { get; set; }
    public int IDFood2 { get; set; }
    public int IDFood3 { get; set; }
}

/// <summary>"ControlKey_" + world: the tier whose win pays a level's key, and its card.</summary>
public sealed class TableControlKey : ICheckedRow
{
    public int Level, Key, Card;

    /// <summary>One of the three stars brings the key: the next gate asks for all of them.</summary>
    public bool IsOfUse => Key is >= 1 and <= 3;
}

/// <summary>"Food": the level from which each food of a restaurant is there.</summary>
public sealed class TableFood
{
    public int IDRestaurant;
    public int Food1, Food2, Food3, Food4, Food5, Food6, Food7, Food8, Food9;
    public int Food10, Food11, Food12, Food13, Food14, Food15, Food16, Food17, Food18;

    /// <summary>For food 1, for food 2, and so on; 0 for one that isn't there.</summary>
    public int[] Levels =>
    [
        Food1, Food2, Food3, Food4, Food5, Food6, Food7, Food8, Food9,
        Food10, Food11, Food12, Food13, Food14, Food15, Food16, Food17, Food18,
    ];
}

/// <summary>"ControllModeCus": 0 customers walk straight to the bar, 1 in through the door.</summary>
public sealed class TableStateMoveCus
{
    public int StateMoveCus;
}
