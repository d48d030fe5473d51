namespace Zestova.Game.Startup;

/// <summary>Tables that their features read when they open: tutorials and decoration missions.</summary>
public static partial class ConnectDB
{
    /// <summary>The scripts of the levels that teach something.</summary>
    public static List<StepTut> Tutorials() => Load("Tutorials", TableJson.Default.Tutorials) ?? [];

    /// <summary>The tutorials of features, by name.</summary>
    public static List<MyArray> FeatureTutorials() => Load("MoreTutorialGP", TableJson.Default.FeatureTutorials) ?? [];

    /// <summary>What can be built in decoration area 1 or 2, by number from 1.</summary>
    public static Dictionary<int, MisionData> Missions(int area) => Load("Mission" + Suffix(area), TableJson.Default.Missions) ?? [];

    /// <summary>The big missions of a decoration area, by number from 0.</summary>
    public static Dictionary<int, MissionBigData> BigMissions(int area) => Load("MissionBig" + Suffix(area), TableJson.Default.BigMissions) ?? [];

    /// <summary>Where a new player begins in a decoration area.</summary>
    public static List<ProcessMission> FirstMissionProgress(int area) => Load("ProcessMission" + Suffix(area), TableJson.Default.MissionProgress) ?? [];

    /// <inheritdoc cref="FirstMissionProgress"/>
    public static List<ProcessMissionBig> FirstBigMissionProgress(int area) => Load("ProcessMissionBig" + Suffix(area), TableJson.Default.BigMissionProgress) ?? [];

    private static string Suffix(int area) => area == 2 ? "2" : "";
}
