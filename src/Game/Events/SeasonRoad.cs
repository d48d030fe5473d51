using System.Collections;

namespace Zestova.Game.Events;

/// <summary>
/// The road of the season pass: a long strip with all levels, closed behind the last that was reached, and the finale at its end.
/// Beside it stands the next special gift.
/// </summary>
public sealed class SeasonRoad : Node, ILateUpdate
{
    // It runs on below the cards at its ends. First is the first level's place, Begin that of the road itself.
    private const float Start = -509, End = 519, Beside = 168, Begin = 159, First = Begin + 71, Tail = 85;

    private readonly SeasonPassControl pass;
    private readonly ScrollView view;
    private readonly LoadingBar bar;
    private readonly LastGiftSSP finale;
    private readonly SeasonGate gate = new() { Anchor = Spot.Left };
    private readonly Node special = new("Special") { X = 431 };

    // Where the road comes out from under the left edge.
    private readonly Picture source = new("festive/season-point") { X = Start + 22 };
    private float scrolled = float.NaN;
    private bool isHurried, isOpen = PointSeasonPass.IsFinaleReached && !PointSeasonPass.isUnlockNextLevel;

    public SeasonRoad(SeasonPassControl pass) : base("SeasonRoad")
    {
        this.pass = pass;
        Size = new Vector2(1050, 392);
        Level = PointSeasonPass.ShownLevel;
        var last = Table.SeasonPass.Value.Count - 1;
        var length = XOf(last) + Tail - Begin;
        finale = new LastGiftSSP(pass) { Anchor = Spot.Left, X = Begin + length + 7 + (LastGiftSSP.CardWidth / 2) };
        Items = [.. Table.SeasonPass.Value.Keys.Order().Select(id => new SeasonPassItem(pass, id, Level) { Anchor = Spot.Left, X = XOf(id) })];
        bar = new LoadingBar(length, 36) { Corner = Spot.Left, X = Begin };
        view = new ScrollView(
            new Node("Road") { Size = new Vector2(finale.X + (LastGiftSSP.CardWidth / 2) + 10, Height) },
            End - Start - Beside, Height, isHorizontal: true)
        {
            IsHard = true,
            X = (Start + End - Beside) / 2,
        };
        gate.X = GateOf(Level);
        view.Content.Children.Add([bar, .. Items, finale, gate]);
        source.Within(60, 60);
        Children.Add([view, source, special]);
        Refresh();
        view.Offset = OffsetOf(Level);
    }

    public IReadOnlyList<SeasonPassItem> Items { get; }

    /// <summary>The level that the road shows as reached.</summary>
    public int Level { get; private set; }

    /// <summary>A level, or the finale, is reached and still lies behind the lock.</summary>
    public bool HasNews => Level < PointSeasonPass.GetCurrentLevel() || (PointSeasonPass.IsFinaleReached && !isOpen);

    /// <summary>The locks of the paid row are springing open.</summary>
    public bool IsUnlocking { get; private set; }

    public void LateUpdate(float seconds)
    {
        gate.IsActive = !isOpen && gate.X - view.Offset > Begin;
        if (scrolled == view.Offset) return;
        scrolled = view.Offset;
        // What is said of a gift belongs to the place where it lay.
        Bubble.MakeRoom(static _ => true);
        // Gifts that lie wholly below the cards at the left would look out at their round corners.
        foreach (var item in Items) item.ShowsGifts = XOf(item.ID) + (item.Width / 2) - view.Offset > Begin;
        source.Opacity = Math.Clamp((view.Offset - Begin + 60) / 40, 0, 1);
    }

    /// <summary>Where the road is closed, on the canvas.</summary>
    public Vector2 Gate => gate.StagePosition;

    /// <summary>The way to a new level opens, or from the last one to the finale.</summary>
    public IEnumerator Reach(int level)
    {
        var isFinale = Level == level;
        Level = level;
        yield return gate.MakeWay();
        isOpen = isFinale;
        Refresh();
        Items[level].Refresh(level);
        finale.Refresh();
        yield return ShowOpenLock();
        ShowLevel();
        if (isOpen) finale.PunchScale(new Vector2(1.1f), 0.6f);
        else gate.CloseAt(GateOf(level));
    }

    /// <summary>The paid row was bought: its locks open one after the other, beginning with the first gift.</summary>
    public void Unlock() => pass.Run(OpenLocks());

    /// <summary>The player has seen enough of them. False when they don't open, or hurry already.</summary>
    public bool Hurry()
    {
        if (!IsUnlocking || isHurried) return false;
        return isHurried = true;
    }

    private static float XOf(int level) => First + (level * SeasonPassItem.Step);

    private static float GateOf(int level) => XOf(level) + (SeasonPassItem.Step / 2);

    // Two levels that lie behind stay in sight, and beside the last one the whole finale.
    private float OffsetOf(int level) => Table.SeasonPass.Value.ContainsKey(level + 1)
        ? Math.Clamp((level - 2) * SeasonPassItem.Step, 0, view.Range)
        : view.Range;

    private void ShowLevel() => view.ScrollTo(OffsetOf(Level));

    private void Refresh()
    {
        var need = PointSeasonPass.GetPoinLevel(Level + 1);
        var part = Math.Clamp(PointSeasonPass.GetCurrentPoint(Level + 1) / MathF.Max(1, need), 0, 1);
        bar.Progress = (XOf(Level) + (part * (Table.SeasonPass.Value.ContainsKey(Level + 1) ? SeasonPassItem.Step : Tail)) - Begin) / bar.Width;
        ShowSpecial();
    }

    /// <summary>The next gift that there is only once, and after the last one the finale; the way to it is a tap.</summary>
    private void ShowSpecial()
    {
        special.Children.Clear();
        var next = Table.SeasonPass.Value.Values.Where(row => row.SpecialReward && row.ID > Level).MinBy(static row => row.ID);
        var icon = next is null ? new Picture("festive/bundle-3").Within(146, 132) : SeasonCell.Show(next.ID, Season.Gifts(next.ID, isPaid: true), 132, 132);
        var card = special.AddChild(new Button("festive/cell-ready", () => view.ScrollTo(next is null ? view.Range : OffsetOf(next.ID)), 168, 372));
        card.Children.Add(
        [
            new Label(next is null ? Texts.Of("MapBar/Max") : Texts.Of("SSP/Level", ("level", next.ID)), Looks.Number with { Size = 26 }, 146, 64) { Y = 146 },
            icon, new Picture("festive/season-ticket", 112, 73) { Y = -112 },
        ]);
        icon.Y = 26;
    }

    /// <summary>The lock that has opened, large before a light; whatever lies below can be tapped meanwhile.</summary>
    private IEnumerator ShowOpenLock()
    {
        var padlock = new Picture("festive/season-gate-open") { Zoom = 2 };
        var light = AddChild(new Node("OpenLock") { Children = { new Rays { Zoom = 0.7f }, padlock } });
        yield return 1f;
        yield return padlock.ScaleThrough((2.6f, 0.15f), (0, 0.25f));
        light.Destroy();
    }

    private IEnumerator OpenLocks()
    {
        (IsUnlocking, isHurried) = (true, false);
        // A tap anywhere is enough for whoever wants to go on.
        var screen = pass.Node.AddChild(new Blocker(() => Hurry()) { Stretch = Edges.None });
        view.ScrollTo(0);
        yield return 0.4f;
        for (var i = 0; i < Items.Count; i++)
        {
            Items[i].Paid.Unlock();
            // Each is seen until it is gone.
            if (i > 4) view.ScrollTo(OffsetOf(i - 2));
            yield return isHurried ? 0.02f : 0.2f;
        }
        view.ScrollTo(view.Range);
        yield return 0.2f;
        finale.Unlock();
        yield return 1.2f;
        screen.Destroy();
        IsUnlocking = false;
        ShowLevel();
    }
}
