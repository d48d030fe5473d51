namespace Zestova.Game.Startup;

/// <summary>
/// What the player sees while a scene is on its way: a picture, and before a shift one of the dishes. At the start, and between two worlds,
/// a bar fills instead, with nine dishes that hop where it has got to, and a tip.
/// </summary>
public sealed class LoadingScreen : Node, IUpdate, ITouch
{
    private const float DishGap = 88, HopWidth = 270, HopHeight = 44;

    private readonly Node[] dishes = [.. Enumerable.Range(0, 9).Select(static i => new Picture($"title/dish-{i}") { Pivot = Spot.Bottom })];
    private readonly LoadingBar bar = new(812) { Y = -196 };
    private readonly Label tip = new("", Looks.Number, 1050, 76) { Y = -296 };
    private readonly Picture logo = new("title/logo") { Zoom = 1.3f }, served = new("title/dish-0") { Pivot = Spot.Bottom, Y = -250, Zoom = 2.6f };
    private readonly Node way;
    private float time;

    public LoadingScreen() : base("Loading")
    {
        Stretch = Edges.None;
        Order = 1000;
        tip.Add(new ControlLoading());
        way = new Node("Way") { Children = { bar, dishes, tip } };
        Children.Add([new Picture("title/loading-back"), logo, served, way]);
        Place();
    }

    /// <summary>The pictures it needs: prepared at the start, so that it comes without a jerk.</summary>
    public static IEnumerable<string> Pictures =>
        ["title/loading-back", "title/logo", "ui/bar-back", "ui/bar-fill", .. Enumerable.Range(0, 9).Select(static i => $"title/dish-{i}")];

    /// <summary>How far the bar is, 0 to 1.</summary>
    public float Progress { get => bar.Progress; set => bar.Progress = value; }

    public string Text { get => bar.Text; set => bar.Text = value; }

    /// <summary>Shows how far it is.</summary>
    public void ShowBar() => Show(hasBar: true, null);

    /// <summary>Shows the picture alone, or with a dish.</summary>
    public void ShowPicture(int? dish) => Show(hasBar: false, dish);

    /// <summary>Other words than a tip, for this time.</summary>
    public string Tip { set => tip.Text = value; }

    public bool IsGround => true;

    /// <summary>It keeps taps from what lies behind it, but for a map that can be seen: in other scenes something begins when it has gone.</summary>
    public bool Accepts(Vector2 point) => LoadingNew.IsHiding || ManageLevel.Instance is null;

    public void Down(Vector2 at) { }

    // The scene behind it is there: whoever taps has waited long enough.
    public void Up(Vector2 at)
    {
        if (!LoadingNew.Instance.isStartLoading) this.StopMotion();
    }

    public void Update(float seconds)
    {
        // The game clock may stand still meanwhile.
        time += App.Clock.RealDelta;
        Place();
    }

    private void Show(bool hasBar, int? dish)
    {
        way.IsActive = hasBar;
        served.IsActive = dish is not null;
        served.Source = $"title/dish-{dish ?? 0}";
        logo.Y = hasBar || dish is not null ? 146 : 20;
    }

    // A wave runs through the row, highest at the end of the bar; its own beat keeps it alive when the bar waits.
    private void Place()
    {
        var head = bar.Width * (Progress - 0.5f);
        for (var i = 0; i < dishes.Length; i++)
        {
            var x = DishGap * (i - 4);
            var away = Math.Clamp((x - head) / HopWidth, -1, 1) * MathF.PI / 2;
            var near = MathF.Cos(away) * MathF.Cos(away);
            var beat = MathF.Abs(MathF.Sin((time * 4) + (i * 0.5f)));
            dishes[i].Position = new Vector2(x, -178 + (HopHeight * near * (0.7f + (0.3f * beat))));
            dishes[i].Rotation = 8 * MathF.Sin(2 * away);
        }
    }
}
