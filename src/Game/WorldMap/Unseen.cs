using System.Text.Json;

namespace Zestova.Game.WorldMap;

/// <summary>
/// What was paid while the player was busy, and he hasn't seen yet: the map shows it when it is quiet, one after the other, in the order in which it came.
/// It is noted in his save, as the goods are: he also sees it when the game has ended in between, and nobody does who signs in on this computer after him.
/// </summary>
/// <param name="Screen">The kind of box that shows it.</param>
/// <param name="Package">What it lies in, where that isn't the usual one.</param>
internal sealed record Unseen(Prize[] Paid, string Screen, string? Package = null)
{
    private static List<Unseen> All
    {
        get
        {
            if (DataUtils.GetString(PlayerPrefKey.Unseen) is not { Length: > 0 } kept) return [];
            try
            {
                // Another version of the game may note it otherwise, and know other boxes.
                return [.. (JsonSerializer.Deserialize<Unseen[]>(kept) ?? []).Where(static gift => gift is { Paid: not null, Screen: not null } && UIController.Screens.ContainsKey(gift.Screen))];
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
            // What was seen here needn't come again on another computer. The player is no further for having looked.
            DataSyncUtils.AddChangedKey(PlayerPrefKey.Unseen, "", "", isPlayed: false);
        }
    }

    /// <summary>Notes what was just paid: call it in the same step. To a player who waits for it, <see cref="Show"/> it at once.</summary>
    public static Unseen Add(IEnumerable<Prize> paid, string screen = nameof(UIController.InitBoxReward), string? package = null)
    {
        Prize[] goods = [.. paid.Where(static prize => prize.Amount > 0)];
        if (goods.Length == 0) return new Unseen(goods, screen, package);
        var all = All;
        // Four lives from friends come in one box, unless that is open already.
        if (BoxReward2020.Instance is null && all is [.., var last] && last.Screen == screen)
        {
            all.Remove(last);
            goods = [.. last.Paid, .. goods];
        }
        // It has room for each kind once, also when several purchases come together.
        var gift = new Unseen([.. goods.GroupBy(static prize => prize.Kind, static prize => prize.Amount).Select(static kind => new Prize(kind.Key, kind.Sum()))], screen, package);
        All = [.. all, gift];
        return gift;
    }

    /// <summary>Shows what has waited longest. False when there is nothing.</summary>
    public static bool ShowNext(Action? closed = null)
    {
        // Somebody else has just signed in, and his progress isn't here yet.
        if (All is not [var next, ..] || DataLoginUtils.IsSaveOfAnother) return false;
        next.Show(closed);
        return true;
    }

    /// <summary>The newest one of a kind, to show it to a player who waits for it.</summary>
    public static Unseen? Newest(string screen) => All.FindLast(gift => gift.Screen == screen);

    /// <param name="closed">Called when the player has seen it.</param>
    public void Show(Action? closed = null) => BoxReward2020.Show(Paid, () =>
    {
        var rest = All;
        if (rest.Find(gift => gift.Screen == Screen && gift.Paid.SequenceEqual(Paid)) is { } seen) rest.Remove(seen);
        All = rest;
        closed?.Invoke();
    }, Screen, Package);
}
