using System.Text.Json;

namespace Zestova.Game.WorldMap;

/// <summary>
/// A gift that is paid already, but came while the player was busy. <see cref="Add"/> notes it, and the map opens its box when nothing else is on the screen,
/// the oldest first (<see cref="UIMapHandle"/>). The note is part of the save, so it outlasts the end of the game,
/// and nobody else who plays on this computer sees the box.
/// </summary>
/// <param name="Paid">What is in the box.</param>
/// <param name="Screen">The kind of box that shows it.</param>
/// <param name="Package">What opens instead of the usual box.</param>
/// <param name="From">A term that says what it is for.</param>
internal sealed record Unseen(Prize[] Paid, string Screen, string? Package = null, string? From = null)
{
    private static List<Unseen> All
    {
        get
        {
            if (DataUtils.GetString(PlayerPrefKey.Unseen) is not { Length: > 0 } kept) return [];
            try
            {
                // Another version of the game may have written this, and know other boxes.
                return
                [
                    .. (JsonSerializer.Deserialize<Unseen[]>(kept) ?? [])
                        .Where(static gift => gift is { Paid: not null, Screen: not null } && UIController.Screens.ContainsKey(gift.Screen)),
                ];
            }
            catch (JsonException error)
            {
                Log.Error("What the player hasn't seen yet can't be read; he has it all the same", error);
                All = [];
                return [];
            }
        }
        set
        {
            if (value.Count > 0) DataUtils.SetString(PlayerPrefKey.Unseen, JsonSerializer.Serialize(value));
            else DataUtils.DeleteKey(PlayerPrefKey.Unseen);
            // The server gets the change, so that another computer doesn't show the box again. But a look at it doesn't count as having played on.
            DataSyncUtils.AddChangedKey(PlayerPrefKey.Unseen, "", "", isPlayed: false);
        }
    }

    // The list may have been read anew since, so this gift is found by what it holds.
    private List<Unseen> Others
    {
        get
        {
            var all = All;
            if (all.Find(gift => gift.Screen == Screen && gift.Paid.SequenceEqual(Paid)) is { } here) all.Remove(here);
            return all;
        }
    }

    /// <summary>Notes a gift, in the step that pays it, so that both are saved together. <see cref="Show"/> it at once if the player waits for it.</summary>
    public static Unseen Add(IEnumerable<Prize> paid, string screen = nameof(UIController.InitBoxReward), string? package = null, string? from = null)
    {
        // The player may be in another world when he sees it.
        Prize[] goods = [.. paid.Where(static prize => prize.Amount > 0).Select(static prize => prize.In(prize.World ?? GameSetting.IDWorldMap))];
        if (goods.Length == 0) return new Unseen(goods, screen, package, from);
        if (ManageLevel.Instance is { } map) OnItsWay.Add(map.Node, goods);
        var all = All;
        // Four lives from friends come in one box. An open box is left alone: it may show the last gift.
        if (BoxReward2020.Instance is null && all is [.., var last] && (last.Screen, last.From) == (screen, from))
        {
            all.Remove(last);
            goods = [.. last.Paid, .. goods];
        }
        // A box has one place for each kind, so equal kinds are added up.
        var gift = new Unseen(
        [
            .. goods.GroupBy(static prize => prize with { Amount = 0 }, static prize => prize.Amount)
                .Select(static kind => kind.Key with { Amount = kind.Sum() }),
        ], screen, package, from);
        All = [.. all, gift];
        return gift;
    }

    /// <summary>Opens the box that has waited longest. False when there is none.</summary>
    public static bool ShowNext()
    {
        // Somebody has just signed in, and the save here is still the former player's: so are these gifts.
        if (All is not [var next, ..] || DataLoginUtils.IsSaveOfAnother) return false;
        next.Show();
        return true;
    }

    /// <summary>The newest gift with that kind of box, to show it to a player who waits for it.</summary>
    public static Unseen? Newest(string screen) => All.FindLast(gift => gift.Screen == screen);

    /// <summary>Opens the box, after the one that is open, and forgets the gift when the player closes it.</summary>
    public void Show(Action? closed = null)
    {
        if (BoxReward2020.Instance is { } open)
        {
            // The map's counters leave these goods out already.
            if (ManageLevel.Instance is null) OnItsWay.Add(open.Node.AddChild(new Node("Next")), Paid);
            open.Closed += () => Show(closed);
            return;
        }
        Hold(Others);
        BoxReward2020.Show(Paid, () =>
        {
            All = Others;
            closed?.Invoke();
        }, Screen, Package, From);
    }

    /// <summary>On the map what waits in its box doesn't count yet. Elsewhere no box opens by itself, and it counts at once.</summary>
    internal static void Hold(IEnumerable<Unseen>? waiting = null)
    {
        if (ManageLevel.Instance is not { } map) return;
        OnItsWay.Land(map.Node);
        OnItsWay.Add(map.Node, (waiting ?? All).SelectMany(static gift => gift.Paid));
    }
}
