namespace Zestova.Game.Tables;

/// <summary>"Mission", "Mission2": an item of a decoration area, its cards, and the gems for each further look.</summary>
public sealed class MisionData : ICheckedRow
{
    public int ID { get; set; }
    public int Phase { get; set; }
    public string Content { get; set; } = "";
    public int Card { get; set; }

    /// <summary>A look may be free, but then the row says 0.</summary>
    public int Gem { get; set; } = -1;

    public int Bundle { get; set; }

    public bool IsOfUse => ID > 0 && Card > 0 && Gem >= 0;
}

/// <summary>"ProcessMission", "ProcessMission2": what is built and which looks are owned.</summary>
public sealed record ProcessMission
{
    public int ID { get; set; }
    public bool Builted { get; set; }
    public int Phase { get; set; }
    public bool BuyOtion1 { get; set; }
    public bool BuyOtion2 { get; set; }
    public bool BuyOtion3 { get; set; }
}

/// <summary>"MissionBig", "MissionBig2": so many built items pay three rewards.</summary>
public sealed class MissionBigData
{
    public int Level { get; set; }
    public int CountNeed { get; set; }
    public int TypeReward1 { get; set; }
    public int NumberReward1 { get; set; }
    public int TypeReward2 { get; set; }
    public int NumberReward2 { get; set; }
    public int TypeReward3 { get; set; }
    public int NumberReward3 { get; set; }

    public Prize[] Prizes => Prize.List([TypeReward1, TypeReward2, TypeReward3], [NumberReward1, NumberReward2, NumberReward3]);
}

/// <summary>"ProcessMissionBig", "ProcessMissionBig2".</summary>
public sealed record ProcessMissionBig
{
    public int Level { get; set; }
    public int process { get; set; }
    public bool Rewarded { get; set; }
}
