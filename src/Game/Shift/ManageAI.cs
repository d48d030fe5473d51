namespace Zestova.Game.Shift;

/// <summary>The street behind the restaurant's window: somebody strolls past now and then, as long as guests may still come.</summary>
public sealed class ManageAI : Component, IUpdate
{
    private static readonly string[] people = ["tourist", "businessman", "girl", "nurse"];

    private static ManageAI? street;
    private CusAI[] LstCus = [];
    private float time, timeInit;

    /// <summary>Opens the view into the street, if the kitchen has a window for it.</summary>
    public static void Open(ManageRestarant kitchen)
    {
        if (!kitchen.Layout.Has("window")) return;
        var room = kitchen.Guests.AddChild(new Node("Window")
        {
            Position = kitchen.Layout["window"],
            Size = kitchen.Layout["size-of-window"],
            IsClipped = true,
        });
        room.Add(new ManageAI());
        room.Children.Add(new Picture($"kitchen{kitchen.Restaurant}/window-bars"));
    }

    /// <summary>Whether somebody strolls past right now, and can't be a guest.</summary>
    public static bool IsPassing(string person) =>
        street.Alive() is { } open && Array.Exists(open.LstCus, walker => walker.Person == person && walker.Node.IsActive);

    public void Update(float seconds)
    {
        time += seconds;
        if (GameManage.Instance?.CheckTypeLevel() > 0 && time >= timeInit) Send();
    }

    protected override void Created()
    {
        LstCus = [.. people.Select(static person => new CusAI(person))];
        foreach (var walker in LstCus) Node.AddChild(new Node("Walker") { IsActive = false, Components = { walker } });
    }

    protected override void Enabled()
    {
        street = this;
        Send();
    }

    protected override void Disabled() => street = null;

    private void Send()
    {
        var free = Array.FindAll(LstCus, static walker => !walker.IsInside);
        if (free.Length > 0) App.Random.GetItems(free, 1)[0].Node.IsActive = true;
        timeInit = App.Random.Next(10, 15);
        time = 0;
    }
}

/// <summary>Somebody in the street: walks from one end to the other, then is free for the next stroll.</summary>
public sealed class CusAI(string person) : Component
{
    private const float Size = 0.44f, Pause = 0.5f, Pale = 0.86f;

    private readonly Figure figure = new($"people/{person}") { Pivot = Spot.Bottom };

    public string Person => person;

    /// <summary>Is a guest right now: nobody strolls past and sits at the bar at the same time.</summary>
    public bool IsInside
    {
        get
        {
            foreach (var guest in GameSetting.LstCustomerCreate)
            {
                if (guest.Node.Name == person) return true;
            }
            return false;
        }
    }

    protected override void Created() => Node.Children.Add(figure);

    protected override void Enabled()
    {
        Node.StopMotion();
        Node.Opacity = Pale;
        var way = App.Random.Next(2) == 0 ? 1 : -1;
        var end = (Node.Parent!.Width / 2) + 60;
        Node.Scale = new Vector2(way * Size, Size);
        Node.Position = new Vector2(-way * end, -118);
        figure.Play("walk", true);
        Node.MoveXTo(way * end, App.Random.Next(15, 20)).Ease(Ease.Linear).Delay(Pause).Then(() => Node.IsActive = false);
    }
}
