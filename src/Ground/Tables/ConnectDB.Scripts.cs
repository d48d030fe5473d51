namespace Zestova.Game.Tables;

/// <summary>Tables that their features read when they open: tutorials and decoration missions.</summary>
public static partial class ConnectDB
{
    /// <summary>The scripts of the levels that teach something.</summary>
    public static List<StepTut> Tutorials() => Load<List<StepTut>>("Tutorials") ?? [];

    /// <summary>The tutorials of features, by name.</summary>
    public static List<MyArray> FeatureTutorials() => Load<List<MyArray>>("MoreTutorialGP") ?? [];

    /// <summary>What can be built in decoration area 1 or 2, by number from 1.</summary>
    public static Dictionary<int, MisionData> Missions(int area) => Whole<int, MisionData>("Mission" + Suffix(area), static row => row.ID > 0);

    /// <summary>The big missions of a decoration area, by number from 0.</summary>
    public static Dictionary<int, MissionBigData> BigMissions(int area) => Whole<int, MissionBigData>("MissionBig" + Suffix(area));

    /// <summary>Where a new player begins in a decoration area: rows of his own, which change as he builds. What the table leaves out begins like all else.</summary>
    public static List<ProcessMission> FirstMissionProgress(int area)
    {
        var first = Once<List<ProcessMission>>("ProcessMission" + Suffix(area)).ConvertAll(static row => row with { });
        first.AddRange(Missions(area).Values.Where(thing => !first.Exists(row => row.ID == thing.ID)).Select(static thing => new ProcessMission { ID = thing.ID, Phase = thing.Phase }));
        return first;
    }

    /// <inheritdoc cref="FirstMissionProgress"/>
    public static List<ProcessMissionBig> FirstBigMissionProgress(int area)
    {
        var first = Once<List<ProcessMissionBig>>("ProcessMissionBig" + Suffix(area)).ConvertAll(static row => row with { });
        first.AddRange(BigMissions(area).Values.Skip(first.Count).Select(static row => new ProcessMissionBig { Level = row.Level }));
        return first;
    }

    private static string Suffix(int area) => area == 2 ? "2" : "";
}
