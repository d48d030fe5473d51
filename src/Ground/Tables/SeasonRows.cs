namespace Zestova.Game.Tables;

/// <summary>"SeasonPass": one level of the pass; kinds and amounts as lists ("14,15").</summary>
public sealed class SeasonPassItemData
{
    public int ID;

    /// <summary>Points from the level before.</summary>
    public int Point;

    public string TypeRewardBuy = "", CountRewardBuy = "", TypeRewardFree = "", CountRewardFree = "";
    public int TypeFameBuy, TypeFameFree;
    public string TypeBundle = "";
    public bool SpecialReward;
}

/// <summary>"SeasonPass_LastGift".</summary>
public sealed class LastGiftSSPData
{
    public int ID, Point;
    public string TypeReward = "", CountReward = "";
    public int TypeFame, TypeBundle, levelx3Point;
}

/// <summary>"FoodFest": three boxes and the scores that open them.</summary>
public sealed class FoodFestData
{
    public int Status, Point1, Point2, Point3;
    public string TypeReward1 = "", TypeReward2 = "", TypeReward3 = "", CountReward1 = "", CountReward2 = "", CountReward3 = "";
}
