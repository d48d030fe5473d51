namespace Zestova.Game.Tables;

/// <summary>"SeasonPass": one level of the pass; kinds and amounts as lists ("14,15").</summary>
public sealed class SeasonPassItemData : ICheckedRow
{
    public int ID;

    /// <summary>Points from the level before.</summary>
    public int Point;

    public string TypeRewardBuy = "", CountRewardBuy = "", TypeRewardFree = "", CountRewardFree = "";
    public int TypeFameBuy, TypeFameFree;
    public string TypeBundle = "";
    public bool SpecialReward;

    /// <summary>What it gives in the paid row, and in the one for all.</summary>
    public Prize[] Paid => Prize.List(TypeRewardBuy, CountRewardBuy);

    public Prize[] Free => Prize.List(TypeRewardFree, CountRewardFree);

    public bool IsOfUse => ConnectDB.AreLists(TypeRewardBuy, CountRewardBuy, TypeRewardFree, CountRewardFree);
}

/// <summary>"SeasonPass_LastGift": the gift beyond the last level. Its points are those of the first row.</summary>
public sealed class LastGiftSSPData : ICheckedRow
{
    public int ID, Point;
    public string TypeReward = "", CountReward = "";
    public int TypeFame, TypeBundle, levelx3Point;

    public Prize[] Prizes => Prize.List(TypeReward, CountReward);

    public bool IsOfUse => ConnectDB.AreLists(TypeReward, CountReward);
}

/// <summary>"FoodFest": three boxes and the scores that open them.</summary>
public sealed class FoodFestData : ICheckedRow
{
    public int Status, Point1, Point2, Point3;
    public string TypeReward1 = "", TypeReward2 = "", TypeReward3 = "", CountReward1 = "", CountReward2 = "", CountReward3 = "";

    public bool IsOfUse => ConnectDB.AreLists(TypeReward1, CountReward1, TypeReward2, CountReward2, TypeReward3, CountReward3);
}
