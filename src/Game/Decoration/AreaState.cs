namespace Zestova.Game.Decoration;

/// <summary>
/// What the player has built in a decoration area, which looks are his own, and what is still to be done. All building and paying goes
/// through here: each step is saved together with what it cost.
/// </summary>
public sealed class AreaState
{
    private static readonly (string Looks, string Missions, string BigMissions)[] keys =
        [("DecorateData", "MissionDecorateProcess", "Processmsb"), ("Decorate2Data", "MissionDecorate2Process", "Processmsb2")];

    private readonly (string Looks, string Missions, string BigMissions) key;
    private readonly Dictionary<int, MisionData> prices;
    private readonly Dictionary<int, MissionBigData> ladder;
    private readonly List<ProcessMission> missions;
    private readonly List<ProcessMissionBig> bigMissions;
    private readonly List<DataDecorate> looks;

    // The big mission that the last building counted for, until somebody has seen it.
    private int counted = -1;

    /// <param name="area">1 or 2.</param>
    public AreaState(int area)
    {
        key = keys[area - 1];
        // Newer tables may come before the newer area: what that brings can't be built yet.
        var things = AreaPlan.Of(area).Things.Count;
        prices = ConnectDB.Missions(area).Where(row => row.Key <= things).ToDictionary();
        ladder = ConnectDB.BigMissions(area);
        // What has come to the area since the last save begins like everything else.
        missions = AreaJson.Load(key.Missions, AreaJson.Default.ListProcessMission);
        missions.AddRange(ConnectDB.FirstMissionProgress(area).Where(first => !missions.Exists(mission => mission.ID == first.ID)));
        bigMissions = AreaJson.Load(key.BigMissions, AreaJson.Default.ListProcessMissionBig);
        bigMissions.AddRange(ConnectDB.FirstBigMissionProgress(area).Skip(bigMissions.Count));
        looks = AreaJson.Load(key.Looks, AreaJson.Default.ListDataDecorate);
        looks.AddRange(missions.Where(mission => !looks.Exists(look => look.decorate_id == mission.ID))
            .Select(static mission => new DataDecorate { decorate_id = mission.ID, option = UsualLook }));
    }

    /// <summary>The areas that a world knows: the first one the garden only.</summary>
    internal static IEnumerable<AreaState> OfWorld(int world) => Enumerable.Range(1, world == 1 ? 1 : 2).Select(static area => new AreaState(area));

    /// <summary>The look that a thing is shown in before one was chosen.</summary>
    public const int UsualLook = 2;

    public int Built => missions.Count(mission => mission.Builted && prices.ContainsKey(mission.ID));

    public int Things => prices.Count;

    /// <summary>What can be built now: all that is left of the first phase that isn't complete.</summary>
    public IReadOnlyList<MisionData> Open
    {
        get
        {
            var left = prices.Values.Where(price => !IsBuilt(price.ID)).OrderBy(static price => (price.Phase, price.ID)).ToList();
            return left.FindAll(price => price.Phase == left[0].Phase);
        }
    }

    /// <summary>The big mission that is claimed next, or null when all were.</summary>
    public BigMission? Big => NextBig is >= 0 and var i ? new BigMission(bigMissions[i].process, ladder[i]) : null;

    /// <param name="Count">How much of it is done.</param>
    public sealed record BigMission(int Count, MissionBigData Row)
    {
        public bool IsDone => Count >= Row.CountNeed;
    }

    private int NextBig => UnclaimedBig.FirstOrDefault(-1);

    // The save may have more than the table: newer tables were here.
    private IEnumerable<int> UnclaimedBig => Enumerable.Range(0, bigMissions.Count).Where(i => !bigMissions[i].Rewarded && ladder.ContainsKey(i));

    /// <summary>Whether the next big mission has grown since this was last asked.</summary>
    public bool HasGrown()
    {
        var hasGrown = counted >= 0 && counted == NextBig;
        counted = -1;
        return hasGrown;
    }

    public MisionData Price(int thing) => prices[thing];

    public bool IsBuilt(int thing) => Mission(thing).Builted;

    /// <summary>The look a thing stands there in, or would.</summary>
    public int Look(int thing) => Row(thing).option;

    public bool Owns(int thing, int look) => look switch
    {
        1 => Mission(thing).BuyOtion1,
        2 => Mission(thing).BuyOtion2,
        3 => Mission(thing).BuyOtion3,
        _ => false,
    };

    /// <summary>Gives a thing a look for good: builds it, or changes it.</summary>
    /// <param name="isPaid">A video has paid for another look, or the chef. Building always costs cards or gems.</param>
    /// <returns>False when it takes more than the player has; then nothing has changed.</returns>
    public bool Choose(int thing, int look, bool isPaid = false)
    {
        var mission = Mission(thing);
        var price = prices[thing];
        if (mission.Builted)
        {
            if (!Owns(thing, look) && !isPaid && !PayGems(price.Gem)) return false;
        }
        else if (DataManager.m_DataCurrency.TotalCard >= price.Card)
        {
            DataManager.m_DataCurrency.TotalCard -= price.Card;
            CountBuilding();
            Deeds.Count(Deed.BuildDecoration);
        }
        else if (!PayGems(price.Gem))
        {
            return false;
        }
        mission.Builted = true;
        mission.BuyOtion1 |= look == 1;
        mission.BuyOtion2 |= look == 2;
        mission.BuyOtion3 |= look == 3;
        (Row(thing).option, Row(thing).active) = (look, true);
        AreaJson.Save(key.Missions, missions, AreaJson.Default.ListProcessMission);
        SaveLooks();
        return true;
    }

    /// <summary>The player comes here: from the first time on, how everything looks is kept.</summary>
    public void Enter()
    {
        if (DataManager.m_DataDecorate.GetString(key.Looks).Length == 0) SaveLooks();
    }

    /// <summary>Pays a big mission that is done.</summary>
    /// <returns>What was paid; nothing when it isn't done.</returns>
    public IReadOnlyList<Prize> Claim()
    {
        if (Big is not { IsDone: true } big) return [];
        bigMissions[NextBig].Rewarded = true;
        SaveBigMissions();
        return Rewards.Grant(big.Row.Prizes, "Reward_missionBig");
    }

    private static bool PayGems(int gems) => StoreDoor.Pay(gems, "Decorate", "Buy_option", "");

    // A big mission that is done, but not claimed, passes on what comes next.
    private void CountBuilding()
    {
        var next = UnclaimedBig.FirstOrDefault(i => bigMissions[i].process < ladder[i].CountNeed, -1);
        if (next < 0) return;
        bigMissions[next].process++;
        counted = next;
        SaveBigMissions();
    }

    private void SaveLooks() => AreaJson.Save(key.Looks, looks, AreaJson.Default.ListDataDecorate);

    private void SaveBigMissions() => AreaJson.Save(key.BigMissions, bigMissions, AreaJson.Default.ListProcessMissionBig);

    private ProcessMission Mission(int thing) => missions.Find(mission => mission.ID == thing)!;

    private DataDecorate Row(int thing) => looks.Find(look => look.decorate_id == thing)!;
}
