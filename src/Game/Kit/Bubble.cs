namespace Zestova.Game.Kit;

/// <summary>A short explanation above something that was tapped. One at a time: a second tap takes it away.</summary>
public static class Bubble
{
    private const float Shortest = 1.6f, LettersPerSecond = 20;

    public static void Toggle(Node at, string text, bool isBelow = false)
    {
        // One that has gone away by itself is still there for a moment, but hidden.
        if (App.Stage.Root.FindAll<UIWarningHandle>().FirstOrDefault(static bubble => bubble.Node.IsAwake) is { } open)
        {
            open.Hide();
            return;
        }
        UIController.Instance.InitPopupWarning(isBelow ? 2 : 1, at, text, new Vector2(0, isBelow ? -(at.Height / 2) - 46 : (at.Height / 2) + 34), MathF.Max(Shortest, text.Length / LettersPerSecond));
    }
}
