namespace Zestova.Game.Tables;

/// <summary>Decoration missions.</summary>
public static partial class ConnectDB
{
    /// <summary>What can be built in decoration area 1 or 2, by number from 1.</summary>
    public static Dictionary<int, MisionData> Missions(int area) => (area == 2 ? Table.Mission2 : Table.Mission).Value;

    /// <summary>The big missions of a decoration area, by number from 0.</summary>
    public static Dictionary<int, MissionBigData> BigMissions(int area) => (area == 2 ? Table.MissionBig2 : Table.MissionBig).Value;

    /// <summary>Where a new player begins in a decoration area: rows of his own that change as he builds. What the table lacks begins like all else.</summary>
    public static List<ProcessMission> FirstMissionProgress(int area)
    {
        var first = (area == 2 ? Table.ProcessMission2 : Table.ProcessMission).Value.ConvertAll(static row => row with { });
        first.AddRange(Missions(area).Values
            .Where(thing => !first.Exists(row => row.ID == thing.ID))
            .Select(static thing => new ProcessMission { ID = thing.ID, Phase = thing.Phase }));
        return first;
    }

    /// <inheritdoc cref="FirstMissionProgress"/>
    public static List<ProcessMissionBig> FirstBigMissionProgress(int area)
    {
        var first = (area == 2 ? Table.ProcessMissionBig2 : Table.ProcessMissionBig).Value.ConvertAll(static row => row with { });
        first.AddRange(BigMissions(area).Values.Skip(first.Count).Select(static row => new ProcessMissionBig { Level = row.Level }));
        return first;
    }
}
