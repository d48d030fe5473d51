namespace Zestova.Game.Tests.Shift;

public sealed class GuestsTest : ShiftTest
{
    /// <summary>The first order is asked once; the others come round again. A table of one order has no others.</summary>
    [Theory]
    [InlineData("1, 2, 3", "1 2 3 2 3 2")]
    [InlineData("4", "4 4 4")]
    public void OrdersComeRound(string orders, string expected)
    {
        var wanted = expected.Split(' ').Select(int.Parse).ToArray();
        Open(orders, () => GameSetting.CUS_NUM = wanted.Length);
        var seen = new SortedDictionary<int, int>();
        while (seen.Count < wanted.Length)
        {
            foreach (var guest in Seat(1))
            {
                seen.TryAdd(guest.IndexCustomer, guest.ID_Food1);
                Serve(guest.ID_Food1);
            }
            Wait(0.5f);
        }
        Assert.Equal(wanted, seen.Values);
    }

    /// <summary>From the middle outwards; four at most, and the next one takes the first place that is free.</summary>
    [Theory]
    [InlineData(ModeMove.MOVE_HORIZONTAL)]
    [InlineData(ModeMove.MOVE_OUTDOOR)]
    public void GuestsTakeTheirSeats(ModeMove way)
    {
        Open("1, 2, 3, 4, 5, 6", () => GameSetting._modeMoveCus = way);
        var guests = Seat(4);
        Assert.Equal([1, 2, 0, 3], guests.OrderBy(guest => guest.IndexCustomer).Select(guest => guest.IndexLine));
        Assert.Equal([-530, -260, 10, 280], guests.OrderBy(guest => guest.IndexLine).Select(guest => guest.Node.X));
        Wait(3);
        Assert.Equal(4, Shift.Customers.Count);
        Assert.All(Shift.Customers, static guest => Assert.Equal(1, guest.Node.Zoom));

        Serve(2);
        Until(() => Shift.Customers.Any(guest => guest.IndexCustomer == 5 && guest.IsSeated));
        Assert.Equal(2, Shift.Customers.First(guest => guest.IndexCustomer == 5).IndexLine);
    }

    /// <summary>The door that a guest comes through stands open for a moment, the other one stays closed.</summary>
    [Fact]
    public void StreetDoorsOpenForWhoComes()
    {
        Open("1", () => GameSetting._modeMoveCus = ModeMove.MOVE_OUTDOOR);
        var doors = DoorEffect.Intance!;
        Until(() => Width(doors.DoorRight) < -0.9f);
        Assert.Equal(1, Width(doors.DoorLeft));
        Wait(2.5f);
        Assert.Equal(1, Width(doors.DoorRight));
        Assert.Single(Seat(1));

        static float Width(Node door) => door.Children[0].Children[0].Scale.X;
    }

    /// <summary>One guest waits for his second dish, two are on their way in, and one enjoys his last.</summary>
    [Fact]
    public void APauseHoldsEverything()
    {
        Open("1 1, 2, 3", () => (GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 60));
        var patience = Seat(2)[0].StatusObj.TimeLest;
        Assert.True(Serve(1));
        Assert.True(Serve(3));
        GameSetting.OnPauseGame();
        var before = Now();
        Wait(10);
        Assert.Equal(before, Now());
        GameSetting.UnPauseGame();
        Wait(1);
        Assert.Equal(before.timeTemp - 1, patience.timeTemp, 0.05f);

        (float timeTemp, int, int, string) Now() => (
            patience.timeTemp,
            GameSetting.CUS_NUM,
            TopBar.instance!.ComboCount,
            string.Join(", ", Shift.Customers.Select(static guest => $"{guest.Phase} {guest.Node.X}")));
    }

    /// <summary>Whoever came in while he was seen in the street dissolved there.</summary>
    [Fact]
    public void StrollersFinishTheirWalk()
    {
        Open("2", static () => GameSetting.CUS_NUM = 12);
        for (var tenths = 0; tenths < 300; tenths++)
        {
            Serve(2);
            Wait(0.1f);
            Assert.DoesNotContain(App.Stage.Root.FindAll<CusAI>(), static walker => walker.Node.IsActive && walker.IsInside);
        }
    }

    /// <summary>The same nine figures come again and again. Their legs are as quick on each visit, or they would slide.</summary>
    [Fact]
    public void EveryGuestWalksAtTheSamePace()
    {
        Open("2", static () => GameSetting.CUS_NUM = 15);
        var paces = new SortedSet<float>();
        for (var tenths = 0; tenths < 400; tenths++)
        {
            Serve(2);
            Wait(0.1f);
            paces.UnionWith(Shift.Customers
                .Where(static guest => guest.Phase == CustomerPhase.Coming)
                .Select(static guest => guest.Node.FindFirst<Figure>()!.Speed));
        }
        Assert.Single(paces);
    }

    /// <summary>Joy and anger are still to be seen on the way out, and nobody brings them along on his next visit.</summary>
    [Theory]
    [InlineData(true, "walk happy")]
    [InlineData(false, "walk angry")]
    public void GuestsLeaveWithTheFaceThatTheyHaveEarned(bool isServed, string leaving)
    {
        Open("2", static () => GameSetting.CUS_NUM = 15);
        var guest = Seat(1)[0];
        if (isServed) Serve(2);
        Until(() => guest.Phase == CustomerPhase.Leaving);
        Assert.Equal(leaving, guest.Node.FindFirst<Figure>()!.Clip);
        Wait(0.3f);
        Assert.False(guest.StatusObj.Node.IsActive);
        Until(() =>
        {
            Serve(2);
            return guest.Phase == CustomerPhase.Coming;
        });
        Assert.Equal("walk", guest.Node.FindFirst<Figure>()!.Clip);
    }

    /// <summary>The same figures come again and again: neither a tick nor a gap is left in their bubble, and nobody is still cross.</summary>
    [Fact]
    public void OnEveryVisitAnOrderLooksLikeNew()
    {
        Open("2 3 1", static () => GameSetting.CUS_NUM = 15);
        var guest = Seat(1)[0];
        Wait(1);
        var first = Look();
        guest.StatusObj.TimeLest.AddTimesBoost(-35);
        Until(() =>
        {
            foreach (var dish in (int[])[2, 3, 1]) Serve(dish);
            return guest.Phase == CustomerPhase.Away;
        });
        Until(() =>
        {
            if (guest.Phase == CustomerPhase.Away) Serve(2);
            return guest.Phase == CustomerPhase.Waiting;
        });
        Wait(1);
        Assert.Equal(first, Look());

        string Look() => string.Join(' ', guest.Node.FindAll<Figure>().Select(static figure => figure.Clip).Concat(
            from picture in guest.StatusObj.Node.FindAll<Picture>()
            where picture.IsAwake
            select $"{picture.Source} {Vector2.Distance(picture.ToStage(default), picture.ToStage(picture.Size)):F0}"));
    }

    [Fact]
    public void GuestsComeOneAfterTheOther()
    {
        Open("2, 2, 2", static () => GameSetting.TimeCreateCustomer = 5);
        Until(() => Shift.Customers.Count == 1);
        foreach (var (seconds, guests) in new[] { (4.5f, 1), (1, 2), (4, 2), (1, 3) })
        {
            Wait(seconds);
            Assert.Equal(guests, Shift.Customers.Count);
        }
        // The bar above counts those who are still here.
        Seat(3);
        Serve(2);
        Until(() => Shift.Customers.Count == 2);
        Assert.Equal("2", TopBar.instance!.IconTypeLevel.Parent!.FindFirst<Label>()!.Text);
    }

    /// <summary>However long the level lets its guests stay away.</summary>
    [Fact]
    public void NobodyLooksAtAnEmptyBar()
    {
        Open("2, 2", static () => GameSetting.TimeCreateCustomer = 60);
        Seat(1);
        Serve(2);
        Until(() => Shift.Customers.Any(static guest => guest.IndexCustomer == 2), 1);
    }

    /// <summary>The same figures come again and again: one that was sent away while it came is seen in full the next time.</summary>
    [Fact]
    public void TheChefsGuestsComeSoftly()
    {
        Open("1, 2", static () => GameSetting._timeDelayInitCus = 60);
        Manage.CreateCustomerTus2(1, 1);
        var guest = Shift.Customers[0];
        Assert.Equal((true, 0), (guest.IsSeated, guest.Node.Opacity));
        Wait(0.1f);
        guest.Disappear();
        guest.Node.IsActive = true;
        Wait(0.1f);
        Assert.Equal(1, guest.Node.Opacity);
    }

    /// <summary>In every restaurant somebody comes, and shows what they want. It has a tune.</summary>
    [Theory]
    [InlineData(1, 15)]
    [InlineData(2, 35)]
    [InlineData(3, 65)]
    [InlineData(4, 95)]
    [InlineData(5, 30)]
    [InlineData(6, 60)]
    [InlineData(7, 90)]
    [InlineData(8, 130)]
    public void AllRestaurantsHaveGuests(int restaurant, int level)
    {
        var shift = ShiftRun.Start(restaurant, level, 1);
        for (var i = 0; i < 60 && !shift.Customers.Any(guest => guest.IsSeated); i++) shift.Step(0.1f);
        var guest = Assert.Single(shift.Customers, guest => guest.IsSeated);
        Assert.All(guest.StatusObj.LstImgProduct.Take(guest.ProductID.Count), dish => Assert.True(dish.Children[0].Width > 0));
        Assert.True(AudioManage.instance.Music.IsPlaying);
    }
}
