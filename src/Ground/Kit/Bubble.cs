namespace Zestova.Game.Kit;

/// <summary>A short explanation above something that was tapped. One at a time: a second tap takes it away, and one on something else explains that.</summary>
public static class Bubble
{
    public static void Toggle(Node at, string text, bool isBelow = false)
    {
        // One that has gone away by itself is still there for a moment, but hidden.
        if (App.Stage.Root.FindAll<UIWarningHandle>().FirstOrDefault(static bubble => bubble.Node.IsAwake) is { } open)
        {
            // The second of two quick taps wanted what the first has brought.
            if (open.IsRising) return;
            open.Hide();
            if (Vector2.Distance(open.Node.Parent!.StagePosition, at.StagePosition) < 1) return;
        }
        var seconds = Texts.SecondsToRead(text);
        UIController.Instance.InitPopupWarning(isBelow ? 2 : 1, InFront(at, seconds), text, new Vector2(0, isBelow ? -(at.Height / 2) - 46 : (at.Height / 2) + 34), seconds);
    }

    // On a popup it stands over everything else: a list would cut it off, and what is drawn later would cover it.
    private static Node InFront(Node at, float seconds)
    {
        for (var node = at; node is not null; node = node.Parent)
        {
            if (node.Get<UIPopup>() is null) continue;
            var place = node.AddChild(new Node("Bubble") { Size = at.Size });
            place.StagePosition = at.StagePosition;
            place.After(seconds + 2, place.Destroy);
            return place;
        }
        return at;
    }
}
