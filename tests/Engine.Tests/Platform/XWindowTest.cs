using System.Collections;
using SDL;
using SkiaSharp;

namespace Zestova.Engine.Tests.Platform;

/// <summary>The window as Linux shows it.</summary>
public sealed class XWindowTest : OpenWindowTest, IClassFixture<XScreen>
{
    private readonly XScreen screen;

    public XWindowTest(XScreen screen) : base(screen.IsThere ? "x11" : "dummy", "gl")
    {
        this.screen = screen;
        SkipUnless(screen.IsThere, "It needs Xvfb and libXtst: on Debian and Ubuntu, apt install xvfb libxtst6.");
    }

    /// <summary>With a graphics card and without. When it is called, it comes before another window, but not before the next one.</summary>
    [Theory]
    [InlineData("gl")]
    [InlineData("memory")]
    public void WhatIsDrawnIsOnTheScreen(string drawing)
    {
        if (drawing == "memory") OpenAnew("x11", drawing);
        var seen = new List<SKColor>();
        Root.AddChild(new Block(0xFFFFA500, 1280, 720));
        Root.Run(Look());
        Window.Run();
        Assert.Equal([SKColors.Orange, SKColors.Black, SKColors.Orange, SKColors.Lime, SKColors.Black], seen);

        IEnumerator Look()
        {
            yield return 0.3f;
            seen.Add(screen.Pixel(800, 450));
            screen.Cover();
            seen.Add(screen.Pixel(800, 450));
            Window.ComeForward();
            yield return 0.3f;
            seen.Add(screen.Pixel(800, 450));
            Root.AddChild(new Block(0xFF00FF00, 100, 100) { X = 400, Y = -200 });
            yield return 0.2f;
            seen.Add(screen.Pixel(1200, 650));
            screen.Cover();
            yield return 0.2f;
            seen.Add(screen.Pixel(800, 450));
            Window.IsClosing = true;
        }
    }

    /// <summary>On screens with small pixels they want everything larger. But what somebody has chosen doesn't grow each time.</summary>
    [Theory]
    [InlineData("", 1536, 864)]
    [InlineData("- - 800 500 0", 800, 500)]
    public unsafe void ThePlayersScaleIsTheWindowsToo(string kept, int width, int height)
    {
        int nowWidth, nowHeight;
        App.Preferences.SetString(Window.LastPlace, kept);
        OpenAnew("x11", scale: 1.2f);
        SDL3.SDL_SyncWindow(Shown);
        SDL3.SDL_GetWindowSize(Shown, &nowWidth, &nowHeight);
        Assert.Equal((width, height), (nowWidth, nowHeight));
    }

    /// <summary>Also in a very large window, where each pixel that is drawn fills four.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(3840, 2160)]
    public unsafe void AScreenWithFewColorsShowsTheSame(int width, int height)
    {
        using var few = new XScreen(16);
        OpenAnew("x11");
        screen.Choose();
        SDL3.SDL_SetWindowSize(Shown, width, height);
        Root.AddChild(new Block(0xFFFFA500, 640, 360));
        Run(0.3f);
        // Two bytes have 5 bits of red, 6 of green and 5 of blue.
        const ushort Orange = 0xFD20;
        var shown = SDL3.SDL_GetWindowSurface(Shown);
        // The block lies in the middle and is half as wide and high as the window.
        Assert.Equal(Pair(0, 0), Pair(0.24f, 0.5f));
        Assert.Equal((Orange, Orange), Pair(0.26f, 0.26f));
        Assert.Equal((Orange, Orange), Pair(0.74f, 0.74f));
        Assert.Equal(Pair(0, 0), Pair(0.5f, 0.76f));

        (ushort Left, ushort Right) Pair(float x, float y)
        {
            var pixel = (ushort*)(shown->pixels + ((int)(y * height) * shown->pitch)) + (int)(x * width);
            return (pixel[0], pixel[1]);
        }
    }

    /// <summary>The window manager looks at it first.</summary>
    [Fact]
    public void AQuickClickIsOneClick()
    {
        var taps = 0;
        Root.AddChild(new Button(() => taps++) { Size = new Vector2(9000) });
        foreach (var time in new[] { 0.5f, 1 }) Root.After(time, () => screen.Click(800, 450));
        Run(1.5f);
        Assert.Equal(2, taps);
    }

    [Fact]
    public void WhoeverLocksTheScreenIsAwayUntilHeIsBack()
    {
        var away = new List<bool>();
        Root.After(0.5f, () => screen.Lock(true));
        // Nobody does anything for a while.
        Root.After(0.8f, static () => Window.Silent -= 4);
        Root.After(1, () =>
        {
            away.Add(Window.IsAway);
            screen.Lock(false);
        });
        Root.After(1.3f, () => away.Add(Window.IsAway));
        Run(1.4f);
        Assert.Equal([true, false], away);
    }

    [Fact]
    public unsafe void ThatItWasMaximisedIsKept()
    {
        var kept = new List<string>();
        foreach (var (time, isLarge) in new[] { (0.7f, true), (1.6f, false) })
        {
            Root.After(time, () =>
            {
                screen.Maximise(Shown, isLarge);
                Happens(SDL_EventType.SDL_EVENT_WINDOW_RESIZED);
            });
            Root.After(time + 0.8f, () => kept.Add(App.Preferences.GetString(Window.LastPlace)));
        }
        Run(2.5f);
        Assert.Equal(["- - - - 1", "- - - - 0"], kept);
    }

    /// <summary>Somebody sets up another keyboard, and the desktop starts its input method anew.</summary>
    [Fact]
    public unsafe void WhoeverWritesGoesOnWhenTheInputMethodHasEnded()
    {
        var (field, isOther) = (Root.AddChild(new TextField(300, 60)), false);
        field.Focus();
        Root.After(0.5f, () => screen.Type("a"));
        Root.After(0.8f, () =>
        {
            delegate* unmanaged[Cdecl]<nint, nint*, nint, void> end = &Window.Replace;
            var part = (nint*)Window.FindPart(Shown);
            var gone = *part;
            end(gone, part, 0);
            isOther = *part != gone && *part != 0;
        });
        Root.After(1, () => screen.Type("b"));
        Run(1.5f);
        Window.HasMethodGone = false;
        Assert.Equal((true, "ab"), (isOther, field.Text));
    }

    /// <summary>Also when it has another window, because the graphics card no longer draws.</summary>
    [Fact]
    public unsafe void TheTaskBarShowsItsIcon()
    {
        var pack = Path.GetTempFileName();
        TestPack.Write(pack, ("title/icon.picture", TestPack.Drawing(60, 60)));
        Resources.Open("icons", pack);
        Window.ShowIcon("title/icon");
        var icons = new List<uint[]> { screen.Icon(Shown) };
        Window.Surface.Dispose();
        Window.Surface = new LostCard();
        Run(0.3f);
        icons.Add(screen.Icon(Shown));
        Resources.Close("icons");
        File.Delete(pack);
        Assert.All(icons, static icon =>
        {
            Assert.Equal((32u, 32u), (icon[0], icon[1]));
            // It is round: its last corner is empty.
            Assert.Equal((0u, 0xFFFFA500u), (icon[1 + (32 * 32)] >> 24, icon[2 + (32 * 16) + 30]));
        });
    }

    /// <summary>Where the game can't go on: Enter stands for beginning again, and either key for having read why.</summary>
    [Theory]
    [InlineData("Return", true)]
    [InlineData("Escape", false)]
    public void AQuestionIsAnsweredByKeys(string key, bool expected)
    {
        var titles = new List<string>();
        var answers = Answer(
            () =>
            {
                var open = screen.Titles();
                titles.AddRange(open);
                if (open.Any(static title => title is "Question" or "Reason")) screen.Type(key, isAnswer: true);
            },
            static () => (MessageBox.Ask("Question", "Something is wrong", "Again", "Close"), MessageBox.Show("Reason", "Something is missing")));
        Assert.Equal((expected, true), answers);
        Assert.Contains("Question", titles);
        Assert.Contains("Reason", titles);
    }

    /// <summary>Only one of the two buttons has letters here, and the player taps these.</summary>
    [Theory]
    [InlineData("Again", "", true)]
    [InlineData("", "Close", false)]
    public void AnAnswerIsWhatItsButtonSays(string yes, string no, bool expected)
    {
        Assert.Equal(expected, Answer(TapLetters, () => MessageBox.Ask("Question", "", yes, no)));

        void TapLetters()
        {
            // How large it is depends on the screen's fonts. Letters are black, as is the empty screen around it, and nothing else is.
            for (var y = 0; y < 900; y++)
            {
                var row = screen.Pixels(0, y, 1600);
                var left = Array.FindIndex(row, static pixel => pixel != SKColors.Black);
                if (left < 0) continue;
                var letter = Array.IndexOf(row, SKColors.Black, left);
                if (letter > Array.FindLastIndex(row, static pixel => pixel != SKColors.Black)) continue;
                screen.Click(letter, y);
                return;
            }
        }
    }

    // The player tries it again and again, and at last closes what he can't answer.
    private T Answer<T>(Action tries, Func<T> question)
    {
        using var over = new CancellationTokenSource();
        var answering = Task.Run(() =>
        {
            for (var time = 0; !over.IsCancellationRequested; time++)
            {
                HoldUp.For(TimeSpan.FromSeconds(0.2));
                if (time < 50) tries();
                else screen.Type("Escape", isAnswer: true);
            }
        });
        // Many desktops have a program that asks instead, and looks different on each. Without a path nobody finds it.
        var path = Environment.GetEnvironmentVariable("PATH");
        SDL3.SDL_setenv_unsafe("PATH", "/", 1);
        var answer = question();
        SDL3.SDL_setenv_unsafe("PATH", path, 1);
        over.Cancel();
        HoldUp.Until(answering);
        return answer;
    }
}
