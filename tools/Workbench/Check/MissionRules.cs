namespace Zestova.Workbench.Check;

/// <summary>Decoration missions whose first progress doesn't fit them, or big ones that can never be filled.</summary>
internal sealed class MissionRules : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        foreach (var area in new[] { "", "2" })
        {
            var missions = content.Rows<MisionData>("Mission" + area).Values.Select(mission => (mission.ID, mission.Phase)).ToList();
            if (!content.Table<List<ProcessMission>>("ProcessMission" + area).ConvertAll(start => (start.ID, start.Phase)).SequenceEqual(missions))
            {
                yield return $"tables/ProcessMission{area}.json: doesn't have the missions and phases of Mission{area}";
            }
            var big = content.Rows<MissionBigData>("MissionBig" + area);
            if (content.Table<List<ProcessMissionBig>>("ProcessMissionBig" + area).Count != big.Count) yield return $"tables/ProcessMissionBig{area}.json: needs {big.Count} rows";
            if (big.Values.Sum(mission => mission.CountNeed) > missions.Count) yield return $"tables/MissionBig{area}.json: counts more decorations than there are";
        }
    }
}
