namespace Zestova.Game.Tests.Tutorials;

/// <summary>Base of tests that learn: a shift in its real scene, and a player who taps what the chef asks for.</summary>
public abstract class TutorialTest : GameTest
{
    protected TutorialTest()
    {
        var output = Log.Output;
        Log.Output = line =>
        {
            if (line.StartsWith("Tutorial", StringComparison.Ordinal)) Complaints.Add(line);
            output(line);
        };
    }

    /// <summary>What tutorials had to say about things that they didn't find.</summary>
    protected List<string> Complaints { get; } = [];

    /// <summary>The pictures that tutorials have lit up.</summary>
    protected HashSet<string> LitUp { get; } = [];

    protected static TutorialManage Tutorial => TutorialManage.Instance!;

    /// <summary>Opens a level as a player does who has come so far.</summary>
    /// <param name="isKnown">The level's own tutorial was seen.</param>
    protected void Open(int level, Action? prepare = null, bool isKnown = true, int world = 1)
    {
        DataManager.GetDataWorld(world).UnlockState = level;
        (DataManager.m_DataCurrency.Boost4, DataManager.m_DataCurrency.Boost5, DataManager.m_DataCurrency.Boost10) = (3, 3, 3);
        if (isKnown) GameSetting.SetTutorial($"Tutorial{world}{level}", 1);
        Assert.True(ShiftRun.Load(GameSetting.RestaurantOf(world, level), level, 1));
        prepare?.Invoke();
        ShiftRun.Start(hasTutorials: true);
        Step(0.5f);
    }

    /// <summary>Opens the map as a player finds it who has come so far.</summary>
    protected void Arrive(int level)
    {
        if (GameData.OnGetLevel(1) < level) WorldMapScene.PlayedUpTo(level);
        GameSetting.isFirstTimeLoginGame = true;
        Scenes.Open(GameConstan.id_map1);
        Step(4);
    }

    /// <summary>
    /// Taps on until the tutorial is over, and never comes again. Escape closes nothing that the chef goes on with, and he is never silent for long.
    /// </summary>
    protected void Follow()
    {
        var silence = 0f;
        var lessons = new HashSet<TypeMoreTutorial>();
        for (var i = 0; i < 80 && Tutorial.isTutorial; i++)
        {
            lessons.UnionWith(Enum.GetValues<TypeMoreTutorial>().Where(static type => Tutorial.Has($"{type}")));
            LitUp.UnionWith(App.Stage.Root.FindAll<Picture>()
                .Where(static picture => picture.IsAwake && IsLit(picture)).Select(static picture => picture.Source));
            TapWhatIsAsked();
            Step(0.5f);
            var (words, isLit) = (Tutorial.Node.FindFirst<ConversationTutorial>()!.Text, Tutorial.Lit().Any());
            silence = Tutorial.AskedFor is null && words.Length == 0 ? silence + 0.5f : 0;
            Assert.InRange(silence, 0, 3.5f);
            Assert.True(isLit == (Tutorial.Target != PosTarget.NONE), $"{Tutorial.Target} {(isLit ? "is" : "isn't")} lit up at \"{words}\"");
            Assert.False(Tutorial.Node.FindFirst<Pointer>()!.IsActive && !isLit, $"The hand points into the dark at \"{words}\"");
            Assert.False(HidesWhatHeSpeaksOf(), $"The bubble hides what he speaks of at \"{words}\"");
            var frame = Tutorial.Node.Children.OfType<Picture>().Single();
            if (frame.IsActive) Assert.Equal(Tutorial.Lit().First().Size, frame.Size);
            if (Tutorial.isTutorial) App.Stage.Input.Press(Key.Escape);
        }
        // Guests come, lose patience and leave again.
        Assert.Equal((false, false, false), (Tutorial.isTutorial, Tutorial.TutorialBurn, Tutorial.DontMoveCus));
        Assert.All(lessons, static type => Assert.True(MoreTutorialBase.IsKnown(type), $"{type} comes again"));
    }

    private static bool HidesWhatHeSpeaksOf()
    {
        var chef = Tutorial.Node.FindFirst<ConversationTutorial>()!;
        var bubble = chef.Find("Talk")!.FindFirst<Picture>()!;
        // Its edge may be covered.
        return chef.Text.Length > 0 && Tutorial.Lit().Any(hole => Overlap(Middle(bubble), bubble.Size, hole.Center, hole.Size / 2));
    }

    private static bool IsLit(Node thing) => Tutorial.Lit().Any(hole => Overlap(Middle(thing), default, hole.Center, hole.Size));

    // Two boxes, each by its middle and its size.
    private static bool Overlap(Vector2 one, Vector2 oneSize, Vector2 other, Vector2 otherSize) =>
        Vector2.Abs(one - other) - ((oneSize + otherSize) / 2) is { X: < 0, Y: < 0 };

    protected static void TapWhatIsAsked()
    {
        if (Tutorial.AskedFor is { } place) App.Stage.Input.Tap(place);
    }
}
