namespace Zestova.Game.Kit;

/// <summary>A short explanation above something that was tapped. One at a time: a second tap takes it away.</summary>
public static class Bubble
{
    private const float Seconds = 1.6f;

    public static void Toggle(Node at, string text, bool isBelow = false)
    {
        if (App.Stage.Root.FindFirst<UIWarningHandle>() is { } open)
        {
            open.Hide();
            return;
        }
        UIController.Instance.InitPopupWarning(isBelow ? 2 : 1, at, text, new Vector2(0, isBelow ? -(at.Height / 2) - 46 : (at.Height / 2) + 34), Seconds);
    }
}
