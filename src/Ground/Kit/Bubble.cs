namespace Zestova.Game.Kit;

/// <summary>A short explanation above something that was tapped. One at a time: a second tap takes it away, and one on something else explains that.</summary>
public static class Bubble
{
    // One that has gone away by itself is still there for a moment, but hidden.
    private static UIWarningHandle? Open => App.Stage.Root.FindAll<UIWarningHandle>().FirstOrDefault(static bubble => bubble.Node.IsAwake);

    /// <param name="least">So many seconds it stays at least, also when it is read sooner.</param>
    public static void Toggle(Node at, string text, bool isBelow = false, float least = 0)
    {
        // This very tap has taken it away.
        if (App.Stage.Root.FindAll<Reader>().Any(reader => reader.HasJustRead(at))) return;
        if (!MakeRoom(open => Vector2.Distance(open.Node.Parent!.StagePosition, at.StagePosition) < 1)) return;
        var seconds = MathF.Max(least, Texts.SecondsToRead(text));
        UIController.Instance.InitPopupWarning(
            isBelow ? 2 : 1, InFront(at, seconds, goesWithATap: least == 0), text,
            new Vector2(0, isBelow ? -(at.Height / 2) - 46 : (at.Height / 2) + 34), seconds);
    }

    /// <summary>Takes away what is open, a gift's bubble as well. False if nothing is to open instead.</summary>
    /// <param name="isSame">Whether the open one explains the same: whoever taps that again has read it.</param>
    public static bool MakeRoom(Func<UIWarningHandle, bool> isSame)
    {
        ReviewRewardMSB.Instance?.Hide();
        if (Open is not { } open) return true;
        // The second of two quick taps wanted what the first has brought.
        if (open.IsRising) return false;
        open.Hide();
        return !isSame(open);
    }

    /// <summary>Takes away whatever is open: a window comes between it and what it was said of.</summary>
    public static void Clear()
    {
        ReviewRewardMSB.Instance?.Hide();
        Open?.Hide();
    }

    // On a popup it stands over everything else: a list would cut it off, and what is drawn later would cover it.
    private static Node InFront(Node at, float seconds, bool goesWithATap)
    {
        for (var node = at; node is not null; node = node.Parent)
        {
            if (node.Get<UIPopup>() is null) continue;
            var place = node.AddChild(new Node("Bubble") { Size = at.Size });
            place.StagePosition = at.StagePosition;
            place.After(seconds + 2, place.Destroy);
            place.Add(new Reader(at, goesWithATap));
            return place;
        }
        return at;
    }

    /// <summary>Takes an explanation away with the next tap, and as soon as what it was said of is scrolled or goes.</summary>
    private sealed class Reader(Node about, bool goesWithATap) : Component, IUpdate
    {
        private readonly ScrollView? list = ListOf(about);
        private float offset;
        private double touch, read = -1;

        public bool HasJustRead(Node what) => what == about && read == App.Stage.Input.LastTouch;

        void IUpdate.Update(float seconds)
        {
            if (Node.FindFirst<UIWarningHandle>() is not { Node.IsAwake: true } bubble) return;
            // The second of two quick taps wanted what the first has brought.
            if (bubble.IsRising) touch = App.Stage.Input.LastTouch;
            var isTapped = goesWithATap && touch != App.Stage.Input.LastTouch;
            if (isTapped) read = App.Stage.Input.LastTouch;
            if (isTapped || !about.IsAwake || (list is not null && list.Offset != offset)) bubble.Hide();
        }

        protected override void Created() => (offset, touch) = (list?.Offset ?? 0, App.Stage.Input.LastTouch);

        private static ScrollView? ListOf(Node? node)
        {
            while (node is not (null or ScrollView)) node = node.Parent;
            return node as ScrollView;
        }
    }
}
