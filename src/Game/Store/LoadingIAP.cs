namespace Zestova.Game.Store;

/// <summary>Keeps taps away while the store is busy with a purchase. One that takes longer lets the player go on: the goods come by themselves.</summary>
[Template("Store/LoadingIAP")]
public sealed class LoadingIAP : Component, IUpdate
{
    private const float Round = 2, Longest = 7;

    private static LoadingIAP? open;

    public static LoadingIAP? Open => open.Alive();

    private readonly LoadingBar bar = new(336) { Y = -26 };
    private readonly Block ground = new(0xFF1B1A3D) { Stretch = Edges.None };
    private double begin;

    /// <summary>Begins to wait, or waits anew.</summary>
    public static void Show()
    {
        if (Open is { } shown) shown.begin = App.Clock.Real;
        else Templates.Create("Store/LoadingIAP", UIController.Instance.Node);
    }

    public static void Hide()
    {
        if (Open is not { } shown) return;
        shown.Node.Parent!.Children.Add(shown.ground);
        shown.Node.Destroy();
        UIPopup.Lighten(shown.ground);
    }

    // Escape is heard here, so that it closes nothing behind.
    protected override void Enabled() => HearKeys(static key => key == Key.Escape);

    void IUpdate.Update(float seconds)
    {
        var time = App.Clock.Real - begin;
        bar.Progress = (float)(time % Round) / Round;
        if (time >= Longest) Hide();
    }

    protected override void Created()
    {
        open = this;
        begin = App.Clock.Real;
        Node.Stretch = Edges.None;
        Node.Order = 40;
        Node.Children.Add(
        [
            new Blocker { Stretch = Edges.None }, ground,
            // A board of its own: an offer lies behind it.
            new Picture("ui/row", 420, 150) { Children = { new Label(Texts.Of("Purchase/Wait"), Looks.Body, 380, 40) { Y = 30 }, bar } },
        ]);
        UIPopup.Darken(ground);
    }
}
