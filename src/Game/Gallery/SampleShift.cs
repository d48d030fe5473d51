namespace Zestova.Game.Gallery;

/// <summary>
/// An example to follow: a whole kitchen with living customers, cooking pans and a counting bar,
/// written the way the game's own scenes are.
/// </summary>
[Scene(90, "SampleShift")]
public sealed class SampleShift : Component, IUpdate
{
    private readonly Label coins = new("0 / 500", Looks.Number);
    private readonly Picture goal = new("kitchen1/hud/goal-fill") { FillAmount = 0 };
    private readonly List<Picture> dials = [];
    private float earned;

    public void Update(float seconds)
    {
        var before = (int)earned;
        earned = (earned + (seconds * 30)) % 500;
        // A text made on every frame would be garbage on every frame.
        if ((int)earned != before) coins.Text = $"{(int)earned} / 500";
        goal.FillAmount = earned / 500;
        foreach (var dial in dials) dial.FillAmount = (dial.FillAmount + (seconds / 5)) % 1;
    }

    protected override void Created()
    {
        Node.Children.Add(
        [
            new Picture("kitchen1/room"),
            Customer("student", -530, "Up2/Juice", "top1"),
            Customer("grandma", -260, "MainFood/Top3", "MainFood/kem1"),
            Customer("builder", 10, "top1"),
            Customer("rocker", 280, "Top3", "Up2/Juice", "top1"),
            new Picture("kitchen1/counter") { Y = -210 },
            Kitchen(),
            TopBar(),
        ]);
        ThrowCoin();
    }

    private static Node Customer(string who, float x, params string[] wishes) => new(who)
    {
        Position = new Vector2(x, -130),
        Children =
        {
            new Figure($"people/{who}", "idle") { Pivot = Spot.Bottom },
            new Picture($"kitchen1/hud/order-{wishes.Length}") { Position = new Vector2(124, 258) },
            new Picture("kitchen1/hud/patience-happy")
            {
                Position = new Vector2(138, wishes.Length switch { 1 => 210, 2 => 169, _ => 142 }),
                FillAmount = 0.7f,
            },
            new Column
            {
                Position = new Vector2(124, 274),
                Gap = 18,
                Children = { wishes.Select(Dish) },
            },
        },
    };

    private static Node Dish(string top) => top.Contains("Juice", StringComparison.Ordinal)
        ? new Picture("kitchen1/Donut/Up2/Juice", 40, 58)
        : new Node("Donut")
        {
            Size = new Vector2(66, 58),
            Children = { new Picture("kitchen1/Donut/MainFood/base", 76, 60), new Picture($"kitchen1/Donut/MainFood/{Path.GetFileName(top)}", 76, 60) },
        };

    private Node Kitchen()
    {
        var kitchen = new Node("Kitchen")
        {
            Children =
            {
                new Picture("kitchen1/Donut/Up2/base_sdlv") { Position = new Vector2(-557, -184) },
                new Figure("kitchen1/bin", "idle") { Position = new Vector2(-557, -296) },
                new Picture("kitchen1/stove") { Position = new Vector2(-323, -240) },
            },
        };
        foreach (var place in new Vector2[] { new(-394, -186), new(-252, -186), new(-394, -296), new(-252, -296) })
        {
            var dial = new Picture("kitchen1/hud/dial-full") { Position = new Vector2(46, 34), FillFrom = Fill.Clock, FillAmount = (place.X + 500) / 300 };
            dials.Add(dial);
            kitchen.Children.Add(new Button(() => dial.FillAmount = 0)
            {
                Position = place,
                Size = new Vector2(130, 100),
                Children =
                {
                    new Picture("kitchen1/burner") { Y = -12 },
                    new Picture("kitchen1/Donut/Up2/DonutPan"),
                    new Figure("kitchen1/pan", "cook"),
                    new Picture("kitchen1/hud/dial") { Position = new Vector2(46, 34) },
                    dial,
                },
            });
        }
        for (var i = 0; i < 4; i++)
        {
            var x = -104 + (138 * i);
            kitchen.Children.Add(new Picture("kitchen1/Donut/Up3/storage") { Position = new Vector2(x, -182) });
            kitchen.Children.Add(new Picture("kitchen1/Donut/MainFood/base") { Position = new Vector2(x, -182) });
            string[] toppings = ["Up2/top_solv", "Up3/Top_kemlv", "Up2/top_chelv", "Up1/Top_daulv"];
            kitchen.Children.Add(new Picture($"kitchen1/Donut/{toppings[i]}") { Position = new Vector2(x, -296) });
        }
        kitchen.Children.Add(new Picture("kitchen1/Donut/Up3/JuiceMachine") { Position = new Vector2(530, -226) });
        for (var i = -1; i <= 1; i++) kitchen.Children.Add(new Figure("kitchen1/cup", "idle") { Position = new Vector2(530 + (56 * i), -285) });
        return kitchen;
    }

    private Node TopBar() => new("TopBar")
    {
        Stretch = Edges.None,
        Children =
        {
            new Picture("kitchen1/hud/top") { Corner = Spot.Top },
            new Picture("kitchen1/hud/clock") { Anchor = Spot.Top, Position = new Vector2(-284, -34) },
            new Label("1:24", Looks.Number) { Anchor = Spot.Top, Position = new Vector2(-208, -34) },
            goal.At(Spot.Top, 9, -34),
            new Picture("kitchen1/hud/goal-coin") { Anchor = Spot.Top, Position = new Vector2(-98, -34) },
            coins.At(Spot.Top, 20, -34),
            new Button("kitchen1/hud/pause", () => Templates.Create("Gallery/SamplePopup", Node)) { Anchor = Spot.TopRight, Position = new Vector2(-48, -46) },
        },
    };

    private void ThrowCoin()
    {
        var coin = Node.AddChild(new Picture("kitchen1/hud/goal-coin") { Position = new Vector2(-290, -82) });
        coin.ArcTo(new Vector2(-98, 326), 0.6f).Then(() =>
        {
            coin.Destroy();
            goal.PunchScale(new Vector2(1.1f));
        });
        After(1.2f, ThrowCoin);
    }
}
