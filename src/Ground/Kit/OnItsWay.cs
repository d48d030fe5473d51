namespace Zestova.Game.Kit;

/// <summary>
/// What the player owns already, but still sees coming. Counters follow what he owns, less this: <c>GameConstan.GetGem() - OnItsWay.Of(REWARD_TYPE.Gems)</c>.
/// Whoever pays something that is then seen flying adds it in the same step.
/// It counts when the first of it lands, or when what shows it has gone: nothing gets stuck.
/// </summary>
public static class OnItsWay
{
    // By what shows it.
    private static Dictionary<Node, Prize[]> all = [];

    /// <summary>So many boosters are on their way to the backpack.</summary>
    public static int Boosters => Enum.GetValues<REWARD_TYPE>().Where(static kind => Booster.Is((int)kind)).Sum(Of);

    /// <summary>So many gems of the last shift are on their way to the piggy bank.</summary>
    public static int PiggyGems => GameSetting.CollectPiggy ? GameSetting.GemCollectPiggy : 0;

    /// <summary>So much of one kind; of endless lives the minutes.</summary>
    public static int Of(REWARD_TYPE kind)
    {
        var number = IsWonNow(kind) ? 1 : 0;
        foreach (var (shownBy, prizes) in all)
        {
            if (!shownBy.IsAwake) continue;
            // Counters ask on every frame: this way nothing is allocated.
            foreach (var prize in prizes)
            {
                if (prize.Kind == kind) number += prize.Amount;
            }
        }
        return number;
    }

    /// <summary>These were paid just now, and are seen here until they fly.</summary>
    public static void Add(Node shownBy, params IEnumerable<Prize> paid)
    {
        foreach (var gone in all.Keys.Where(static node => node.IsDestroyed)) all.Remove(gone);
        // Coins of another world are counted there.
        all[shownBy] = [.. all.GetValueOrDefault(shownBy, []), .. paid.Where(static prize => !prize.IsOfAnotherWorld)];
    }

    /// <summary>All that is shown here has landed, or something else shows it from now on.</summary>
    public static void Land(Node shownBy) => all.Remove(shownBy);

    /// <summary>A part of what is shown has set out as this picture. All of it counts when that lands: a number told twice would stop in between.</summary>
    public static void SetOut(Node part, Node flying)
    {
        for (var shownBy = part; shownBy is not null; shownBy = shownBy.Parent)
        {
            if (!all.Remove(shownBy, out var prizes)) continue;
            all[flying] = prizes;
            return;
        }
    }

    // The key and the card of the last shift fly on the map. In the garden the card is simply there.
    private static bool IsWonNow(REWARD_TYPE kind) => kind switch
    {
        REWARD_TYPE.keys => GameSetting.isShowKey,
        REWARD_TYPE.Card => GameSetting.isShowCard && GameSetting.STATUSGAME != STATUSGAME.SceneDecorate,
        _ => false,
    };
}
