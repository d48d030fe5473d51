namespace Zestova.Workbench.Check;

/// <summary>Decoration missions whose first progress doesn't fit them, or big ones that can never be filled.</summary>
internal sealed class MissionRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content) =>
    [
        .. Find(content, Table.Mission, Table.ProcessMission, Table.MissionBig, Table.ProcessMissionBig),
        .. Find(content, Table.Mission2, Table.ProcessMission2, Table.MissionBig2, Table.ProcessMissionBig2),
    ];

    private static IEnumerable<string> Find(
        ContentFolder content, Rows<MisionData> small, Table<List<ProcessMission>> start,
        Rows<MissionBigData> big, Table<List<ProcessMissionBig>> bigStart)
    {
        var missions = content.Read(small).Values.Select(mission => (mission.ID, mission.Phase)).ToList();
        if (!content.Read(start).ConvertAll(mission => (mission.ID, mission.Phase)).SequenceEqual(missions))
        {
            yield return $"tables/{start.Name}.json: doesn't have the missions and phases of {small.Name}";
        }
        var counts = content.Read(big);
        if (content.Read(bigStart).Count != counts.Count) yield return $"tables/{bigStart.Name}.json: needs {counts.Count} rows";
        if (counts.Values.Sum(mission => mission.CountNeed) > missions.Count) yield return $"tables/{big.Name}.json: counts more decorations than there are";
    }
}
