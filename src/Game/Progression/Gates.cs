namespace Zestova.Game.Progression;

/// <summary>What a gate opens besides its ten levels: a restaurant, or a landmark.</summary>
/// <param name="Level">The first closed level, which is where the gate stands; level 1 for the world's first restaurant.</param>
/// <param name="Restaurant">0 for a landmark.</param>
public sealed record Opening(int World, int Level, int Restaurant)
{
    /// <summary>Keys that the player must have won: those of all levels before it.</summary>
    public int Keys => Level - 1;

    /// <summary>Where a landmark's mark is stored.</summary>
    public string Mark => $"{PlayerPrefKey.OPENED}{World}{Level}";
}

/// <summary>
/// The gates on the map. Levels open ten at a time; each gate asks for the keys of all levels before it.
/// The map, its popups and its landmarks all ask here what opens, and all open it here.
/// </summary>
public static class Gates
{
    // A gate stands every ten levels. Before them a later world's first restaurant is opened, which asks for no keys.
    private static readonly Opening[] all =
    [
        .. from world in GameWorld.All
        from level in Enumerable.Sequence(world.Gate, world.Levels - 1, 10).Prepend(1)
        where world.Number > 1 || level > 1
        select new Opening(world.Number, level, Restaurant.In(world.Number).FirstOrDefault(at => at.First == level)?.Number ?? 0),
    ];

    /// <summary>What opens at a level of a world, or null.</summary>
    public static Opening? At(int world, int level) => Array.Find(all, o => o.World == world && o.Level == level);

    /// <summary>The opening of a restaurant; null for the first one, which is always open.</summary>
    public static Opening? Of(int restaurant)
    {
        // The map asks on every frame: no garbage.
        foreach (var opening in all)
        {
            if (opening.Restaurant == restaurant) return opening;
        }
        return null;
    }

    /// <summary>All keys of a world are won, up to its last level.</summary>
    public static bool IsComplete(int world) =>
        DataManager.GetWorldMapKeys(world) >= GameData.TotalLevels(world) && GameData.OnGetLevel(world) >= GameData.TotalLevels(world);

    /// <summary>A world is complete and hasn't been celebrated yet.</summary>
    public static bool IsWorldDone(int world) => IsComplete(world) && DataManager.GetDataWorld(world).RewardWorld == 0;

    /// <summary>What the player can open in a world now, or null.</summary>
    public static Opening? Due(int world) => Next(world) is { } next && CanOpen(next) ? next : null;

    /// <summary>What the world's gate opens as soon as its keys are there; null at the end of a world.</summary>
    public static Opening? Next(int world) =>
        At(world, 1) is { } first && !IsOpen(first) ? first : At(world, DataManager.GetDataWorld(world).KeyUnlock);

    /// <summary>Whether a restaurant was opened.</summary>
    public static bool IsOpen(int restaurant) => Of(restaurant) is not { } opening || IsOpen(opening);

    /// <summary>The newest restaurant that is open in a world; 0 while none is.</summary>
    public static int NewestRestaurant(int world) => Restaurant.In(world).LastOrDefault(static at => IsOpen(at.Number))?.Number ?? 0;

    /// <summary>Whether it was opened. What the gate has moved past is open, even if its mark was lost.</summary>
    public static bool IsOpen(Opening opening) =>
        (opening.Restaurant > 0 ? DataManager.GetDataRes(opening.Restaurant).UnlockRes.Length > 0 : DataUtils.HasKey(opening.Mark))
        || DataManager.GetDataWorld(opening.World).KeyUnlock > Math.Max(opening.Level, GameWorld.Of(opening.World)!.Gate);

    public static bool CanOpen(Opening opening) =>
        opening == Next(opening.World) && !IsOpen(opening)
        && DataManager.GetWorldMapKeys(opening.World) >= opening.Keys && GameData.OnGetLevel(opening.World) >= opening.Level;

    /// <summary>
    /// Opens it, in one step that is saved as a whole: the mark, the next ten levels, and what it pays. Screens only show it.
    /// Null, and nothing happens, when it isn't due: so it can't be opened twice.
    /// </summary>
    /// <returns>What was paid; a mystery gift waits until it is unpacked (<see cref="GiftsWaiting"/>).</returns>
    public static IReadOnlyList<Prize>? Open(Opening opening)
    {
        if (!CanOpen(opening)) return null;
        if (opening.Restaurant > 0)
        {
            DataManager.GetDataRes(opening.Restaurant).UnlockRes = "ok";
            Deeds.Count(Deed.OpenRestaurant);
        }
        else
        {
            DataUtils.SetString(opening.Mark, "Ok");
        }
        Deeds.Count(Deed.OpenPlace);
        if (opening.Level > 1) MoveOn(opening.World);
        GameSetting.Num_LevelsTmp = opening.Level;
        return Pay(opening);
    }

    /// <summary>Mystery gifts that the player has won and not yet unpacked. Unpacking one takes it away in the same step that pays it.</summary>
    public static int GiftsWaiting
    {
        get => DataUtils.GetInt(PlayerPrefKey.MysteryGiftsWaiting);
        set => DataUtils.SetInt(PlayerPrefKey.MysteryGiftsWaiting, Math.Max(0, value));
    }

    /// <summary>Whether one can be unpacked now: a newer table may have switched off all that they hold.</summary>
    public static bool HasGift => GiftsWaiting > 0 && Table.GiftboxLandmark.Value.Exists(static row => row.Prizes.Length > 0);

    /// <summary>The first of the levels that the gate before this one has opened; all before the first gate were open from the start.</summary>
    public static int GroupStart(int world)
    {
        var gate = DataManager.GetDataWorld(world).KeyUnlock;
        return Math.Max(1, all.Where(o => o.World == world && o.Level < gate).Select(o => o.Level).DefaultIfEmpty(1).Max());
    }

    /// <summary>What an opening pays; null for a mystery gift.</summary>
    public static IEnumerable<Prize>? RewardsOf(Opening opening)
    {
        if (opening.Restaurant == 0) return null;
        var row = Table.RewardRest[opening.Restaurant];
        if (row.ShowMystery != 0) return null;
        Prize[] rewards = [(REWARD_TYPE.Gems, row.RewardGems), (REWARD_TYPE.Coins, row.RewardCoins), (REWARD_TYPE.HeartIntiny, row.RewardIH)];
        return rewards.Where(static r => r.Amount > 0);
    }

    private static IReadOnlyList<Prize> Pay(Opening opening)
    {
        if (RewardsOf(opening) is { } rewards) return Rewards.Grant(rewards, new("Unlock_World") { Money = "Reward_MisteryGift" }, opening.World);
        GiftsWaiting++;
        return [];
    }

    private static void MoveOn(int world)
    {
        var store = DataManager.GetDataWorld(world);
        store.KeyUnlock = Math.Min(store.KeyUnlock + 10, GameData.TotalLevels(world));
    }
}
