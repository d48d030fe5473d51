using System.Collections;
using SDL;

namespace Zestova.Engine.Tests.Platform;

/// <summary>Where the window stands and how large it is.</summary>
public sealed class WindowPlaceTest() : OpenWindowTest("dummy", "memory")
{
    /// <summary>By F11, however long it is held, and by Alt and Enter.</summary>
    [Fact]
    public unsafe void KeysFillTheWholeScreenAndTheChoiceIsKept()
    {
        List<(bool, int)> found = [];
        Root.Run(Choose());
        Assert.True(Window.Run());
        Assert.Equal([(true, 1), (false, 0), (true, 1)], found);
        Assert.Equal("100 60 800 500 0", App.Preferences.GetString(Window.LastPlace));
        OpenAnew();
        Assert.True(Window.IsFullScreen);

        IEnumerator Choose()
        {
            yield return 0.8f;
            Resize();
            foreach (var key in (SDL_Keycode[])[SDL_Keycode.SDLK_F11, SDL_Keycode.SDLK_RETURN, SDL_Keycode.SDLK_F11])
            {
                var held = key == SDL_Keycode.SDLK_RETURN ? SDL_Keymod.SDL_KMOD_LALT : SDL_Keymod.SDL_KMOD_NONE;
                Press(key, held);
                Press(key, held, isRepeated: true);
                yield return 0.1f;
                found.Add((Window.IsFullScreen, App.Preferences.GetInt(Window.FullScreen)));
            }
            Window.IsClosing = true;
        }

        static void Resize()
        {
            SDL3.SDL_SetWindowSize(Shown, 800, 500);
            SDL3.SDL_SetWindowPosition(Shown, 100, 60);
        }
    }

    /// <summary>This screen has 1024 x 768. What it leaves of the usual size is nobody's wish, nor is what comes with another screen.</summary>
    [Theory]
    [InlineData("- - - - 0", 1024, 576)]
    [InlineData("- - 800 500 0", 800, 500, true)]
    [InlineData("- - - - 0", 1024, 576, true, true)]
    public unsafe void OnlyWhatThePlayerHasChosenIsKept(string kept, int width, int height, bool isResized = false, bool isOtherScreen = false)
    {
        var shown = Shown;
        Root.After(0.7f, () =>
        {
            if (isOtherScreen) Happens(SDL_EventType.SDL_EVENT_DISPLAY_ADDED);
            if (isResized) SDL3.SDL_SetWindowSize(shown, 800, 500);
        });
        Run(2);
        int nowWidth, nowHeight;
        SDL3.SDL_GetWindowSize(shown, &nowWidth, &nowHeight);
        Assert.Equal((kept, width, height), (App.Preferences.GetString(Window.LastPlace), nowWidth, nowHeight));
    }

    /// <summary>And whole on this screen, which may be a smaller one. Columns: what was kept, and where it is now.</summary>
    [Theory]
    [InlineData("100 60 800 500 0", 100, 60, 800, 500)]
    [InlineData("- - 800 500 0", 112, 134, 800, 500)]
    [InlineData("100 60 - - 0", 0, 60, 1024, 576)]
    [InlineData("900 -50 800 500 0", 224, 0, 800, 500)]
    [InlineData("100 60 2048 1000 0", 0, 60, 1024, 500)]
    [InlineData("100 60 0 0 0", 0, 60, 1024, 576)]
    [InlineData("damaged", 0, 96, 1024, 576)]
    public unsafe void ItOpensWhereThePlayerHasPutIt(string kept, int left, int top, int width, int height)
    {
        App.Preferences.SetString(Window.LastPlace, kept);
        OpenAnew();
        Run(0.7f);
        SDL_Rect place;
        SDL3.SDL_GetWindowPosition(Shown, &place.x, &place.y);
        SDL3.SDL_GetWindowSize(Shown, &place.w, &place.h);
        Assert.Equal((left, top, width, height), (place.x, place.y, place.w, place.h));
    }

    /// <summary>
    /// Columns: what the system's bars leave of the screen, the window's frame (top, left, bottom, right), how large the player wants things,
    /// what was kept, and where the window is then, if there is room for it.
    /// </summary>
    [Theory]
    [InlineData("0 0 1920 1040", "30 2 4 6", 1, "- - 1280 720", "318 173 1280 720")]
    [InlineData("0 24 1366 700", "30 2 4 6", 1, "- - 1280 720", "89 54 1184 666")]
    [InlineData("0 0 1000 1000", "30 2 4 6", 1, "- - 1280 720", "2 234 992 558")]
    [InlineData("0 0 3840 2100", "0 0 0 0", 2, "- - 1280 720", "640 330 2560 1440")]
    [InlineData("0 0 2000 1200", "0 0 0 0", 2, "- - 1280 720", "0 37 2000 1125")]
    [InlineData("-1920 40 1920 1040", "30 2 4 6", 1, "-1000 100 800 500", "-1000 100 800 500")]
    [InlineData("-1920 40 1920 1040", "30 2 4 6", 1, "-3000 0 800 500", "-1918 70 800 500")]
    [InlineData("-1920 40 1920 1040", "30 2 4 6", 1, "900 5000 800 500", "-806 576 800 500")]
    [InlineData("0 0 600 34", "30 2 4 6", 1, "- - 1280 720", "")]
    public void WithItsFrameItIsWholeOnAnyScreen(string room, string frame, float scale, string kept, string place)
    {
        var hasSpot = !kept.StartsWith("- ", StringComparison.Ordinal);
        var around = Numbers(frame);
        var found = Window.Fit(Rect(kept.Replace("- ", "0 ")), hasSpot, scale, Rect(room), (around[0], around[1], around[2], around[3]));
        Assert.Equal(place, found is { } it ? $"{it.x} {it.y} {it.w} {it.h}" : "");

        static int[] Numbers(string text) => Array.ConvertAll(text.Split(' '), int.Parse);

        static SDL_Rect Rect(string text)
        {
            var numbers = Numbers(text);
            return new SDL_Rect { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
        }
    }
}
