namespace Zestova.Game.Tutorials;

/// <summary>
/// How a dish is made: a bar that slides in from the left edge while the dish is held (<see cref="UIHoldHandle"/>), with everything to tap for it.
/// A tap on the bar brings it back for two seconds, or sends it away.
/// </summary>
public sealed class UIInstructionHandle : Component
{
    private const float Slide = 0.5f, Reading = 2, Well = 128, Height = 124, Tall = 78;

    private static readonly TextLook sign = Looks.Body with { Size = 40 };

    private static UIInstructionHandle? instance;

    private readonly Picture paper = new("kitchen1/hud/recipe-bar") { Stretch = Edges.None };
    private readonly Node shown = new("Recipe") { Stretch = Edges.None };
    private readonly Button imgBar;
    private bool isLock;

    public UIInstructionHandle() => imgBar = new Button(OnClickInstructionButton)
    {
        Anchor = Spot.Left, Pivot = Spot.Left, Position = new Vector2(-900, -46), Size = new Vector2(640, Height),
        Children = { paper, shown },
    };

    public static UIInstructionHandle? Instance => instance.Alive();

    /// <summary>Shows how the running kitchen makes a dish. Nothing happens for one that is on no menu.</summary>
    public void Show(int dish)
    {
        if (ManageRestarant.Instance is not { } kitchen || Menu.Items(kitchen.Restaurant, dish) is not { Length: > 0 } items) return;
        var pictures = new List<string>();
        foreach (var item in items) pictures.Add(RawPicture(kitchen, item) ?? KitchenItems.Find(kitchen.Restaurant, kitchen.SeenAt(item))!.Look);
        OnSetInstruction(ConfigFoodBase.Ordered(kitchen.Restaurant, dish), pictures);
        OnMoveOut();
    }

    /// <summary>Fills the bar: the dish, and what goes into it.</summary>
    public void OnSetInstruction(Node item, IReadOnlyList<string> ingredients)
    {
        var step = ingredients.Count > 4 ? 92 : 116;
        item.Zoom = MathF.Min(100 / item.Width, 84 / item.Height);
        shown.Children.Clear();
        shown.Children.Add(item.At(Spot.Left, Well / 2, 4));
        for (var i = 0; i < ingredients.Count; i++)
        {
            var x = Well + 24 + (step * i);
            shown.Children.Add(
            [
                new Label(i == 0 ? "=" : "+", sign).At(Spot.Left, x, 4),
                new Picture(ingredients[i]).Within(step - 30, Tall).At(Spot.Left, x + (step / 2), 4),
            ]);
        }
        imgBar.Width = Well + 44 + (step * ingredients.Count);
    }

    public void OnMoveOut()
    {
        if (!isLock) MoveTo(0, Ease.OutQuad);
    }

    public void OnMoveIn() => MoveTo(-imgBar.Width - 10, Ease.OutBack);

    protected override void Created()
    {
        instance = this;
        Node.Children.Add(imgBar);
    }

    // What a machine makes may be the whole dish: then what it is made from has a picture of its own.
    private static string? RawPicture(ManageRestarant kitchen, int item) =>
        kitchen.LstItemClick.Select(static station => station.Station).OfType<Switch>().FirstOrDefault(source => source.Item == item)?.Picture is { } raw
            ? KitchenArt.Path(kitchen.Restaurant, raw)
            : null;

    private void OnClickInstructionButton()
    {
        if (isLock) return;
        isLock = true;
        if (imgBar.X < 0) MoveTo(0, Ease.OutQuad).Then(() => After(Reading, OnMoveIn));
        else OnMoveIn();
    }

    private Tween MoveTo(float x, Func<float, float> ease)
    {
        Cancel(OnMoveIn);
        imgBar.StopMotion();
        return imgBar.MoveXTo(x, Slide).Ease(ease).Then(() => isLock = false);
    }
}
