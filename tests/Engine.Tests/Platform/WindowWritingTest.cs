using SDL;

namespace Zestova.Engine.Tests.Platform;

/// <summary>What keyboards, input methods and other programs write in the window.</summary>
public sealed class WindowWritingTest() : OpenWindowTest("dummy", "memory")
{
    /// <summary>
    /// Some input methods forget an unfinished word, others send it after the tap.
    /// And AltGr, which may arrive as Ctrl and Alt, writes letters.
    /// </summary>
    [Theory]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, true)]
    [InlineData(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, false)]
    [InlineData(SDL_EventType.SDL_EVENT_FINGER_DOWN, false)]
    [InlineData(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, false)]
    public unsafe void WhoeverTurnsElsewhereFinishesTheWordThatIsBeingComposed(SDL_EventType turn, bool isSentAfterwards)
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "한국" });
        field.Focus();
        CallForFrame();
        Compose("어\0"u8);
        Happens(turn);
        if (isSentAfterwards) Send("어\0"u8);
        // After a key, the same letter is another one.
        Press(SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_RALT);
        Send("어\0"u8);
        Assert.True(Run(0.1f));
        Assert.Equal("한국어어", field.Text);
        // The next word can be composed, too.
        Assert.True(SDL3.SDL_TextInputActive(Shown));
    }

    /// <summary>A window with another field opens in the middle of a word.</summary>
    [Fact]
    public void AnotherFieldGetsNothingOfAnUnfinishedWord()
    {
        var fields = new[] { 100, -100 }.Select(static y => Root.AddChild(new TextField(300, 60) { Y = y })).ToArray();
        fields[0].Focus();
        Root.After(0.05f, () => fields[1].Focus());
        Root.After(0.1f, static () => Tap());
        Compose("어\0"u8);
        Run(0.2f);
        Assert.Equal("", fields[1].Text);
    }

    /// <summary>On X11 the last letter of a Korean word doesn't arrive when Ctrl or Alt ends it.</summary>
    [Theory]
    [InlineData(true, 0, "한국어")]
    [InlineData(false, 0, "한국어")]
    [InlineData(false, 0.2f, "한국")]
    public void AltFinishesTheWordThatIsBeingComposed(bool isSent, float later, string expected)
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "한국" });
        field.Focus();
        Compose("어\0"u8);
        Compose("\0"u8, length: 0);
        if (isSent) Send("어\0"u8);
        // A moment later, the player has deleted it himself.
        if (later > 0) Root.After(later, HoldAlt);
        else HoldAlt();
        Assert.True(Run(later + 0.1f));
        Assert.Equal(expected, field.Text);

        static void HoldAlt()
        {
            for (var i = 0; i < 2; i++) Press(SDL_Keycode.SDLK_LALT);
        }
    }

    /// <summary>
    /// The system's list of letters opens beside the caret, and no keys go there when nobody writes.
    /// Columns: where the input method says that the player is in "😀ab", how many letters are chosen there, where the caret stands then,
    /// and how many pixels, each way, the screen has for one of the window's.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(1, 1, 3)]
    [InlineData(2, -1, 3)]
    [InlineData(-1, -1, 4, 2)]
    public unsafe void AnInputMethodWritesAtTheCaret(int start, int length, int caret, float density = 1)
    {
        SetDensity(density);
        var (written, isWriting) = (Root.AddChild(new Written { Size = new Vector2(10, 50), X = 320, Y = 180 }), new List<bool>());
        App.Stage.Input.Focus = written;
        CallForFrame();
        Root.After(0.05f, () =>
        {
            isWriting.Add(SDL3.SDL_TextInputActive(Shown));
            App.Stage.Input.Focus = null;
        });
        Compose("😀ab\0"u8, start, length);
        Run(0.1f);
        isWriting.Add(SDL3.SDL_TextInputActive(Shown));
        SDL_Rect area;
        SDL3.SDL_GetTextInputArea(Shown, &area, null);
        Assert.Equal([true, false], isWriting);
        Assert.Equal(("😀ab", caret, (768, 124, 40)), (written.Text, written.Place, (area.x, area.y, area.h)));
    }

    [Fact]
    public void WhatIsTakenOutHereIsPastedAnywhere()
    {
        var field = Root.AddChild(new TextField(300, 60) { Text = "Mila" });
        field.Focus();
        Press(SDL_Keycode.SDLK_A, SDL_Keymod.SDL_KMOD_LCTRL);
        Press(SDL_Keycode.SDLK_X, SDL_Keymod.SDL_KMOD_LCTRL);
        Root.After(0.2f, static () =>
        {
            for (var i = 0; i < 2; i++) Press(SDL_Keycode.SDLK_V, SDL_Keymod.SDL_KMOD_LCTRL);
        });
        var copied = "";
        Root.After(0.3f, () =>
        {
            copied = SDL3.SDL_GetClipboardText();
            // In another program.
            SDL3.SDL_SetClipboardText("Ann");
        });
        Root.After(0.4f, static () => Press(SDL_Keycode.SDLK_V, SDL_Keymod.SDL_KMOD_LCTRL));
        Run(0.6f);
        Assert.Equal(("Mila", "MilaMilaAnn"), (copied, field.Text));
    }

    // An input method puts letters together. These lie in the program itself, and stay there until the window reads them.
    private static unsafe void Compose(ReadOnlySpan<byte> letters, int start = 0, int length = 1)
    {
        fixed (byte* text = letters)
        {
            Happens(new SDL_Event { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = text, start = start, length = length } });
        }
    }

    // A keyboard or an input method has finished them.
    private static unsafe void Send(ReadOnlySpan<byte> letters)
    {
        fixed (byte* text = letters) Happens(new SDL_Event { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = text } });
    }

    private sealed class Written : Node, ITyping
    {
        public string Text { get; private set; } = "";

        public int Place { get; private set; }

        public Node Caret => this;

        public void Type(string text) { }

        public void Compose(string text, int caret) => (Text, Place) = (text, caret);

        public bool Press(Key key) => false;
    }
}
