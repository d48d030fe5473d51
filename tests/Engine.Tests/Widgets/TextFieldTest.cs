namespace Zestova.Engine.Tests.Widgets;

public sealed class TextFieldTest : EngineTest
{
    /// <summary>Columns: whether it wraps, the text, where the caret goes, and the picture at the field's end.</summary>
    [Theory]
    [InlineData(false, "A text that is much too long for one line of this field", Key.End, "ui/pencil")]
    [InlineData(false, "A text that is much too long for one line of this field", Key.End)]
    [InlineData(true, "A text that is much too long for one line of this field, and even for the three that it has room for", Key.End)]
    [InlineData(true, "A text that is much too long for one line of this field, and even for the three that it has room for", Key.Home)]
    [InlineData(true, "Donaudampfschifffahrtsgesellschaftskapitänsmütze", Key.End)]
    public void TheCaretStaysInSight(bool wraps, string text, Key key, string? sign = null)
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 110, look: TextLook.Default with { Size = 22 }, wraps: wraps, sign: sign));
        field.Focus();
        field.Type(text);
        field.Press(key);
        Step(0.1f);
        var caret = field.FindFirst<Block>()!;
        Assert.True(caret.IsActive);
        Assert.InRange(caret.StagePosition.X, -133, sign is null ? 133 : 97);
        Assert.InRange(caret.StagePosition.Y, -45, 45);
        // Nor does the text run out of the field.
        Assert.True(caret.Parent is { IsClipped: true, Width: < 300, Height: <= 110 });
    }

    [Theory]
    [InlineData(false, 8)]
    [InlineData(true, 8)]
    [InlineData(true, 30)]
    public void ATapPutsTheCaretBetweenTheLettersItHits(bool wraps, int letters)
    {
        const string Text = "One two three, four five six seven";
        var field = App.Stage.Root.AddChild(new TextField(300, 110, look: TextLook.Default with { Size = 22 }, wraps: wraps)
        {
            Text = Text,
        });
        field.Focus();
        field.Press(Key.Home);
        for (var i = 0; i < letters; i++) field.Press(Key.Right);
        Step(0.1f);
        var place = field.FindFirst<Block>()!.StagePosition;
        field.Press(Key.End);
        if (!wraps) field.Press(Key.Home);
        field.Up(place);
        field.Type("|");
        Assert.Equal(Text.Insert(letters, "|"), field.Text);
        // A tap beside the last line means its end.
        field.Press(Key.End);
        field.Up(new Vector2(145, field.Caret.StagePosition.Y));
        field.Type("!");
        Assert.Equal($"{Text.Insert(letters, "|")}!", field.Text);
    }

    [Fact]
    public void TheCaretStandsBehindAWordThatIsAloneOnItsLine()
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 110, look: TextLook.Default with { Size = 22 }, wraps: true)
        {
            Text = "We cook every evening at ten",
        });
        field.Focus();
        Step(0.1f);
        Assert.InRange(field.FindFirst<Block>()!.StagePosition.X, -132, -50);
    }

    [Fact]
    public void ABetterProposalTakesThePlaceOfTheFormerOneButNotOfWhatWasTyped()
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 60));
        field.Propose("Chef0");
        field.Propose("Mila");
        Assert.Equal("Mila", field.Text);
        field.Type("!");
        field.Propose("Anna");
        Assert.Equal("Mila!", field.Text);
    }

    [Fact]
    public void WhatIsTypedTakesThePlaceOfAllThatIsChosen()
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 60) { Text = "Chef 4711" });
        field.Focus();
        field.Press(Key.All);
        field.Type("Mila");
        Assert.Equal("Mila", field.Text);
        field.Press(Key.All);
        field.Press(Key.Left);
        field.Press(Key.Backspace);
        Assert.Equal("Mia", field.Text);
        field.Press(Key.All);
        App.Stage.Input.Focus = null;
        Step(0.1f);
        field.Focus();
        field.Type("!");
        Assert.Equal("Mia!", field.Text);
        // After a tap nothing is chosen any more.
        field.Press(Key.All);
        field.Up(new Vector2(140, 0));
        field.Type("?");
        Assert.Equal("Mia!?", field.Text);
    }

    /// <summary>All that is chosen has a colour behind it. An empty field says what belongs there.</summary>
    [Fact]
    public void AFieldShowsWhatIsChosenAndWhatBelongsThere()
    {
        var field = Root.AddChild(new TextField(300, 60, "Your name") { Text = "Chef 4711" });
        Assert.Equal(["Chef 4711"], Texts());
        Assert.Empty(Seen<Block>());
        field.Press(Key.All);
        Assert.Equal(field.FindFirst<Label>()!.Size, Assert.Single(Seen<Block>()).Size);
        field.Press(Key.Delete);
        Assert.Equal(["", "Your name"], Texts());
        Assert.Empty(Seen<Block>());

        IEnumerable<string> Texts() => Seen<Label>().Select(static label => label.Text);

        IEnumerable<T> Seen<T>() where T : Node => field.FindAll<T>().Where(static node => node.IsAwake);
    }

    [Theory]
    [InlineData("", Key.All, Key.Backspace)]
    [InlineData("", Key.All, Key.Delete)]
    [InlineData("ila", Key.Home, Key.Delete)]
    [InlineData("Mil", Key.Backspace, Key.Delete)]
    [InlineData("ila", Key.Home, Key.Right, Key.Backspace)]
    [InlineData("Mil", Key.Left, Key.Delete)]
    public void KeysTakeLettersAway(string left, params Key[] keys)
    {
        var told = "";
        var field = Root.AddChild(new TextField(300, 60) { Text = "Mila", Changed = text => told = text });
        // A key that the field has used isn't heard by the screen.
        foreach (var key in keys) Assert.True(field.Press(key));
        Assert.Equal((left, left), (field.Text, told));
        field.Type("o");
        var more = left == "ila" ? "oila" : $"{left}o";
        Assert.Equal((more, more), (field.Text, told));
    }

    /// <summary>The first letter of a Japanese word comes from an input method.</summary>
    [Fact]
    public void WhatIsComposedTakesThePlaceOfAllThatIsChosen()
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "Mila" });
        field.Press(Key.All);
        field.Compose("に", 1);
        Assert.Equal("に", field.FindFirst<Label>()!.Text);
        field.Type("日");
        Assert.Equal("日", field.Text);
    }

    [Fact]
    public void EachLetterThatIsComposedIsUnderlinedAlsoInTheNextLine()
    {
        var field = Root.AddChild(new TextField(300, 200, look: TextLook.Default with { Size = 22 }, wraps: true));
        field.Compose("日", 1);
        field.Compose("日本語日本語日本語日本語日本語日本語日本語", 21);
        var lines = field.Find("Window")!.Find("Underline")!.Children;
        Assert.Equal((21, 2), (lines.Count, lines.Select(static line => line.Y).Distinct().Count()));
        Assert.All(lines, static line => Assert.InRange(line.Width, 20, 24));
        Assert.All(lines, static line => Assert.InRange(line.X, 0, 264));
    }

    [Fact]
    public void TabLeadsToTheNextFieldThatCanBeSeen()
    {
        TextField[] fields = [.. new[] { 100, 0, -100 }.Select(static y => App.Stage.Root.AddChild(new TextField(300, 60) { Y = y }))];
        App.Stage.Root.AddChild(new Blocker { Size = new Vector2(300, 60) });
        fields[0].Focus();
        foreach (var letter in "abc")
        {
            App.Stage.Input.Type($"{letter}");
            App.Stage.Input.Press(Key.Tab);
            Step(0.1f);
        }
        Assert.Equal(["ac", "", "b"], fields.Select(static field => field.Text));
        Assert.Same(fields[2], Assert.Single(fields, static field => field.IsFocused));
        Assert.Same(fields[2], Assert.Single(fields, static field => field.Caret.IsActive));
        fields[0].IsActive = false;
        Assert.Same(fields[2], App.Stage.Input.Focus);
        fields[2].IsActive = false;
        Assert.Null(App.Stage.Input.Focus);
    }

    [Fact]
    public void KeysThatMeanSomethingElsewhereWriteHere()
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 60) { Text = "Mila" });
        // Enter would press the screen's main button.
        Assert.True(field.Press(Key.Enter));
        foreach (var (key, letter) in new[] { (Key.One, "1"), (Key.Space, " "), (Key.None, "a") })
        {
            field.Press(Key.All);
            if (key != Key.None) Assert.True(field.Press(key));
            field.Type(letter);
            Assert.Equal(letter, field.Text);
        }
    }

    /// <summary>The arrows lead where they point, and the caret is always seen, also behind a blank and before the first letter.</summary>
    [Theory]
    [InlineData("cook", false)]
    [InlineData("שלום ", false)]
    [InlineData("مرحبا ", true)]
    public void TheArrowsLeadWhereTheyPoint(string text, bool wraps)
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 110, look: TextLook.Default with { Size = 22 }, wraps: wraps) { Text = text });
        field.Focus();
        foreach (var _ in text) field.Press(Key.Right);
        foreach (var (key, way) in new[] { (Key.Left, -1), (Key.Right, 1) })
        {
            List<float> places = [];
            for (var i = 0; i <= text.Length; i++)
            {
                field.Press(key);
                places.Add(field.Caret.X * way);
            }
            Assert.Equal(places.Order(), places);
            Assert.InRange(places[^1] - places[0], 20, 100);
            Assert.All(places, place => Assert.InRange(place * way, 0, 200));
        }
    }

    [Theory]
    [InlineData("Mila\r\n", "Mila")]
    [InlineData("We cook\r\nevery day\nat\tten", "We cook every day at ten")]
    [InlineData("\u001b\0Mila", "Mila")]
    public void WhatIsPastedBecomesOneLine(string pasted, string expected)
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 60));
        field.Type(pasted);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void ALetterComesAndGoesWithItsMarks()
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 60) { MaxLength = 2 });
        foreach (var letter in "ที่นี่ก") field.Type($"{letter}");
        Assert.Equal("ที่นี่", field.Text);
        field.Press(Key.Backspace);
        Assert.Equal("ที่", field.Text);
        field.Text = "👩‍🍳นี่ก";
        field.Press(Key.Home);
        field.Press(Key.Delete);
        Assert.Equal("นี่", field.Text);
    }

    /// <summary>A screen that opens with the caret in its field closes with one Escape; a word that was begun isn't lost by it.</summary>
    [Fact]
    public void EscapeIsForTheScreenUnlessSomethingWasWritten()
    {
        var closed = 0;
        App.Stage.Input.KeyHandlers.Add(key => key == Key.Escape && ++closed > 0);
        var field = App.Stage.Root.AddChild(new TextField(300, 60) { Text = "Mila" });
        field.Focus();
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        Assert.Equal((1, false), (closed, field.IsFocused));
        field.Focus();
        field.Type("n");
        field.Up(default);
        // The chat tidies what is being written.
        field.Text = "Milan";
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        Assert.Equal((1, false), (closed, field.IsFocused));
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        Assert.Equal(2, closed);
        // The chat has sent what was written.
        field.Focus();
        field.Type("o");
        field.Finish();
        App.Stage.Input.Press(Key.Escape);
        Step(0.1f);
        Assert.Equal(3, closed);
    }

    [Fact]
    public void WhatIsChosenCanBeCopiedAndTakenOut()
    {
        var field = App.Stage.Root.AddChild(new TextField(300, 60) { Text = "Mila" });
        field.Press(Key.Cut);
        Assert.Null(App.Stage.Input.Copied);
        field.Press(Key.All);
        field.Press(Key.Copy);
        Assert.Equal(("Mila", "Mila"), (App.Stage.Input.Copied, field.Text));
        App.Stage.Input.Copied = null;
        field.Press(Key.Cut);
        Assert.Equal(("Mila", ""), (App.Stage.Input.Copied, field.Text));
    }

    [Fact]
    public void WhatIsBeingComposedIsSeenAndHasAllKeysButIsNoPartOfTheTextYet()
    {
        var sent = "";
        var field = App.Stage.Root.AddChild(new TextField(300, 60) { Text = "ab", MaxLength = 4, Submitted = text => sent = text });
        field.Focus();
        var input = App.Stage.Input;
        input.Press(Key.Left);
        input.Compose("にほんご", 0);
        Step(0.1f);
        var begin = field.Caret.X;
        input.Compose("にほんご", 4);
        foreach (var key in new[] { Key.Enter, Key.Escape, Key.Backspace, Key.Left }) input.Press(key);
        Step(0.1f);
        Assert.Equal(("aにほんごb", "ab", "", true), (field.FindFirst<Label>()!.Text, field.Text, sent, field.IsFocused));
        Assert.InRange(field.Caret.X - begin, 80, 120);
        input.Type("日本語");
        input.Press(Key.Enter);
        Step(0.1f);
        Assert.Equal(("a日本b", "a日本b"), (field.FindFirst<Label>()!.Text, sent));
        // Something else takes the keys in the middle of a word.
        input.Press(Key.Backspace);
        input.Compose("ご", 1);
        Step(0.1f);
        input.Focus = null;
        Step(0.1f);
        Assert.Equal(("a日ごb", "a日ごb"), (field.FindFirst<Label>()!.Text, field.Text));
    }
}
