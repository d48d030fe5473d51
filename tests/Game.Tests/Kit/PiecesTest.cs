namespace Zestova.Game.Tests.Kit;

public sealed class PiecesTest : GameTest
{
    private const string Long = "Rindfleischetikettierungsaufgabe";

    public static TheoryData<string, Func<Node>> Pieces => new()
    {
        { "a line of a list", static () => new Line() },
        { "a row with a switch", static () => new InfoRow("ui/sound", Long, 396, 86, new Toggle(true)) },
        { "a button with a picture", static () => new TextButton(Long, "green", 260, 96, icon: "ui/video") },
        { "a choice", static () => new Choice(new Vector2(180, 60), 1, [Choice.Word("ui/icons/gem", Long, 180)], static _ => { }) },
        { "a value between two buttons", static () => MakeStepper() },
        { "a clock", static () => new TimeCard(static () => default, 230, isOver: static () => Long) },
        { "a tag", static () => new Tag(Long) },
        { "tabs", static () => new TabCard(600, 200, [(Long, "ui/icons/gem"), (Long, "")], static _ => new Node()) },
    };

    /// <summary>Players choose names for themselves and their teams, and some languages have long words.</summary>
    [Theory]
    [MemberData(nameof(Pieces))]
    public void LongWordsCoverNothingBesideThem(string piece, Func<Node> make)
    {
        var node = App.Stage.Root.AddChild(make());
        Step();
        var parts = node.FindAll<Sprite>().Where(static part => part is Picture or Label { Text.Length: > 0 }).ToList();
        foreach (var word in parts.OfType<Label>())
        {
            foreach (var other in parts.Where(other => other != word))
            {
                var name = other is Picture picture ? picture.Source : "other words";
                Assert.True(IsBeside(word, other) || LiesOn(word, other), $"{piece}: \"{word.Text}\" covers a part of {name}");
            }
        }
    }

    private static bool IsBeside(Node word, Node other)
    {
        var (apart, room) = (Distance(word, other), (word.Size + other.Size) / 2);
        return apart.X >= room.X || apart.Y >= room.Y;
    }

    private static bool LiesOn(Node word, Node ground)
    {
        var (apart, room) = (Distance(word, ground), (ground.Size - word.Size) / 2);
        return apart.X <= room.X && apart.Y <= room.Y;
    }

    private static Vector2 Distance(Node one, Node other) => Vector2.Abs(Middle(one) - Middle(other));

    private static Stepper MakeStepper()
    {
        var stepper = new Stepper(299, "ui/arrow", "ui/arrow", static _ => { });
        stepper.Show(Long);
        return stepper;
    }

    /// <summary>One of a list of teams.</summary>
    private sealed class Line : ListRow
    {
        public Line() : base(800, 80, null)
        {
            AddRank(2);
            Add(new Picture("ui/icons/gift", 50, 50), 60);
            AddArrow();
            AddCount("ui/icons/heart", "12/30", 120);
            AddCount("ui/icons/gem", "450", 100);
            AddName(Long);
        }
    }
}
