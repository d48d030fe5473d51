namespace Zestova.Game.Tests;

/// <summary>What he sees and does.</summary>
public sealed partial class MonkeyTest
{
    private readonly Queue<string> steps = [];
    private readonly SortedSet<string> seen = [];
    private readonly Dictionary<string, int> tapped = [];
    private List<string> open = [];

    private void Act(ref double end)
    {
        LookAtScreens();
        var buttons = Reachable();
        var asked = TutorialManage.Instance?.AskedFor;
        if (buttons.Count > 0 || asked is not null) stuckSince = App.Clock.Real;
        Assert.True(App.Clock.Real - stuckSince < Patience, $"Nothing can be tapped any more: {Situation()}");

        switch (random.Next(100))
        {
            case < 40 when asked is { } place:
                Note($"tap what the chef asks for at {place}");
                App.Stage.Input.Tap(place);
                break;
            case < 62 when buttons.Count > 0:
                Tap(buttons, isDouble: random.Next(8) == 0);
                break;
            case < 74:
                var point = Anywhere();
                Note($"tap {point}");
                App.Stage.Input.Tap(point);
                break;
            case < 82:
                Note("escape");
                App.Stage.Input.Press(Key.Escape);
                break;
            case < 86:
                Drag();
                break;
            case 86 when GameManage.Instance is { } shift && GameManage.IsBusy:
                End(shift);
                break;
            case 87:
                var hours = random.Next(1, 30);
                Note($"{hours} hours later");
                Time.Advance(TimeSpan.FromHours(hours));
                break;
            case 88 when random.Next(4) == 0:
                var left = end - App.Clock.Real;
                RestartGame();
                end = App.Clock.Real + left;
                break;
            case 89 when paper is not null && random.Next(4) == 0:
                var size = sizes[random.Next(sizes.Length)];
                paper.Dispose();
                paper = new Paper(size);
                Note($"resize {size}");
                break;
            case 90:
                Drag(isMiddleButton: true);
                break;
            case 91:
                Note("type");
                if (random.Next(2) == 0) App.Stage.Input.Press(Key.All);
                App.Stage.Input.Type("Soup");
                App.Stage.Input.Press((Key)random.Next((int)Key.Enter, (int)Key.Tab));
                break;
            case 92:
                TurnAway();
                break;
            case 93 when InternetReachabilityVerifier.HasBegun:
                var isThere = random.Next(2) == 0;
                Note(isThere ? "the connection comes" : "the connection goes");
                InternetReachabilityVerifier.Instance.Look = () =>
                    Task.FromResult(new Reachability(isThere ? ReachabilityStatus.NetVerified : ReachabilityStatus.Offline, isThere));
                break;
        }
        Step(random.Next(10) == 0 ? 3 : 0.1f + (random.NextSingle() * 0.6f));
    }

    private void LookAtScreens()
    {
        var screens = App.Stage.Root.FindAll<PopupBase>()
            .Where(static popup => popup is not UIPopup { IsClosing: true })
            .Select(static popup => popup.GetType().Name)
            .ToList();
        seen.UnionWith(screens);
        // Words in a bubble may come again, and a book makes room for the next.
        screens.RemoveAll(static name => name is nameof(MiniTopbar) or nameof(UIWarningHandle) or nameof(SelectOptionController));
        if (!screens.SequenceEqual(open)) Note($"sees {string.Join(", ", open = screens)}");
        Assert.All(screens.Zip(screens.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    private void Tap(List<Node> buttons, bool isDouble)
    {
        // What he doesn't know yet is more fun: otherwise he would never leave the store.
        var button = buttons.MinBy(button => tapped.GetValueOrDefault(Kind(button)) + random.Next(3))!;
        tapped[Kind(button)] = tapped.GetValueOrDefault(Kind(button)) + 1;
        Note($"tap {Name(button)}{(isDouble ? " twice" : "")}");
        var place = Middle(button);
        App.Stage.Input.Tap(place);
        if (!isDouble) return;
        // On a slow computer both come in one frame.
        if (random.Next(2) == 0) Step();
        App.Stage.Input.Tap(place);
    }

    /// <summary>He is no cook: the shift is won for him, or lost, or its time or its guests run out.</summary>
    private void End(GameManage shift)
    {
        var how = random.Next(5) switch { 0 or 1 => "win", 2 => "lose", 3 => "break the rule", _ => "run out" };
        Note(how);
        if (how is "win" or "lose") shift.TestButton(how == "win" ? 1 : 2);
        else if (how == "run out") (GameSetting.CUS_NUM, shift.CusNum_Level) = (Math.Min(GameSetting.CUS_NUM, 1), 0);
        else GameSetting.BrokenRules[Goals.NobodyLeaves] = GameSetting.BrokenRules[Goals.NoBurning] = GameSetting.BrokenRules[Goals.NoBin] = true;
    }

    /// <summary>The window is minimised for a while.</summary>
    private void TurnAway()
    {
        Note("turn away");
        Suspend(isAway: true);
        Step(random.Next(4));
        if (random.Next(4) == 0) Time.Advance(TimeSpan.FromMinutes(random.Next(600)));
        Suspend(isAway: false);

        static void Suspend(bool isAway)
        {
            AudioManage.instance.OnApplicationPause(isAway);
            TopBar.instance?.OnApplicationPause(isAway);
        }
    }

    private void Drag(bool isMiddleButton = false)
    {
        var (from, to) = (Anywhere(), Anywhere());
        Note($"drag {from} {to}");
        if (isMiddleButton) App.Stage.Input.Grab(from);
        else App.Stage.Input.Down(from);
        for (var part = 0f; part <= 1; part += 0.25f)
        {
            App.Stage.Input.Move(Vector2.Lerp(from, to, part));
            Step();
        }
        App.Stage.Input.Up(to);
    }

    private Vector2 Anywhere() => new(random.Next(-640, 640), random.Next(-360, 360));

    private static string Kind(Node node) => $"{(node as Button)?.Face?.Source} {node.Path}";

    private static string Name(Node node) => $"\"{string.Join(' ', node.FindAll<Label>().Select(static label => label.Text))}\" {Kind(node)}";

    private static string Situation() => $"scene {Scenes.CurrentIndex}, {(LoadingNew.Instance.isStartLoading ? "loading, " : "")}"
        + $"the chef says \"{TutorialManage.Instance?.Node.FindFirst<ConversationTutorial>()?.Text}\", "
        + string.Join(", ", App.Stage.Root.FindAll<Component>()
            .Where(static c => c is (PopupBase or GameManage or ManageLevel or TutorialManage) && c.Node.IsAwake)
            .Select(static c => c.GetType().Name));

    private void Note(string step)
    {
        if (steps.Count == 40) steps.Dequeue();
        steps.Enqueue($"{App.Clock.Real:0.0} {step}");
    }
}
