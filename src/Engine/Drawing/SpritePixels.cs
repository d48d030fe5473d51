using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What is known of a sprite's pixels when it is drawn, and what follows from it.</summary>
/// <param name="Now">How many there are: none where the look has changed.</param>
/// <param name="Wanted">How many it has on the screen.</param>
internal readonly record struct SpritePixels(SKSizeI Now, SKSizeI Wanted)
{
    // Pixels that are worth keeping for each size that something small breathes through.
    private const int Small = 256 * 256;

    // Pixels that are there at once anyway.
    private const int Quick = 96 * 96;

    /// <summary>How many were wanted when they were last stretched or made.</summary>
    public SKSizeI Before { get; init; }

    /// <summary>Whether its scale is another one than then.</summary>
    public bool IsScaled { get; init; }

    /// <summary>Whether it is a text that grew or shrank a moment ago.</summary>
    public bool IsGrowing { get; init; }

    /// <summary><see cref="Sprite.IsSoft"/></summary>
    public bool IsSoft { get; init; }

    /// <summary><see cref="Sprite.IsShared"/></summary>
    public bool IsShared { get; init; }

    /// <summary>Whether the wanted ones were made before, for whomever.</summary>
    public bool AreThere { get; init; }

    /// <summary>What to do about them now.</summary>
    public PixelStep Next
    {
        get
        {
            var isNew = Now.IsEmpty;
            if (Now == Wanted || (IsSoft && !isNew && Now.Width < Wanted.Width)) return PixelStep.Keep;
            // A text that breathes would be written anew every few frames, and what shrinks to nearly nothing may pop back at once.
            if (!isNew && (IsGrowing || (IsScaled && (!IsShared || Wanted.Width * 2 < Now.Width)))) return PixelStep.Stretch;
            if (AreThere) return PixelStep.Make;
            var isBreathing = IsShared && Math.Abs(Before.Width - Wanted.Width) <= 2 && Area < Small;
            if (Before != Wanted && !isBreathing) return PixelStep.Stretch;
            return isNew || !IsShared || Area < Quick ? PixelStep.Make : PixelStep.Order;
        }
    }

    private int Area => Wanted.Width * Wanted.Height;
}

/// <summary>What a sprite does about its pixels.</summary>
internal enum PixelStep
{
    /// <summary>They are right.</summary>
    Keep,

    /// <summary>They are stretched until it has settled.</summary>
    Stretch,

    /// <summary>They are stretched until another thread has made the right ones.</summary>
    Order,

    /// <summary>The right ones are made at once, or taken where they are there.</summary>
    Make,
}
