using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zestova.Engine.Drawing;

/// <summary>What particles of one kind do. Times are seconds, lengths canvas units, angles degrees.</summary>
public sealed record ParticleLook(params string[] Pictures)
{
    /// <summary>New ones a second.</summary>
    public float Rate { get; init; }

    /// <summary>New ones for each unit that the emitter moves, if they stay behind.</summary>
    public float RatePerUnit { get; init; }

    /// <summary>So many at once when it begins.</summary>
    public int Burst { get; init; }

    /// <summary>How long new ones come; 0 is for ever.</summary>
    public float Duration { get; init; }

    public (float Least, float Most) Life { get; init; } = (0.6f, 1);

    public (float Least, float Most) Speed { get; init; } = (60, 140);

    /// <summary>0 flies right, 90 up.</summary>
    public (float Least, float Most) Direction { get; init; } = (0, 360);

    public (float Least, float Most) Turn { get; init; }

    public (float Start, float End) Scale { get; init; } = (1, 1);

    /// <summary>How much their sizes differ: 2 is from half to twice.</summary>
    public float Spread { get; init; } = 1;

    public float Gravity { get; init; }

    /// <summary>They come up somewhere in a rectangle of this size.</summary>
    public Vector2 Area { get; init; }

    /// <summary>The last part of the life in which one fades away.</summary>
    public float FadeOut { get; init; } = 0.4f;

    /// <summary>Multiplies the colours of the pictures, as 0xAARRGGBB.</summary>
    public uint Tint { get; init; } = Drawing.Pictures.NoTint;

    /// <summary>Stay where they came up while the emitter moves on: trails.</summary>
    public bool StaysBehind { get; init; }
}

/// <summary>Many small pictures from one place: sparks, steam, confetti. Destroys itself at the end when asked to.</summary>
public sealed class Particles(ParticleLook look) : Node("Particles"), IUpdate
{
    private readonly List<Particle> particles = [];
    private readonly Random chance = new(7);
    private Vector2 last;
    private float age = -1;
    private float due;
    private float reach = 1;

    // Whether new ones come.
    private bool isEmitting = true;

    private struct Particle
    {
        public Vector2 Place;
        public Vector2 Speed;
        public float Age;
        public float Life;
        public float Angle;
        public float Turn;
        public float Scale;
        public int Picture;

        /// <summary>From its middle to a corner, at its own size.</summary>
        public float Radius;
    }

    public bool DestroysItself { get; set; }

    protected internal override bool HasLook => particles.Count > 0;

    // Particles fly where they like: what they have reached counts as theirs, also when the emitter has moved on since.
    protected internal override float Bleed => look.StaysBehind ? reach + Vector2.Distance(StagePosition, last) : reach;

    public void Play()
    {
        age = -1;
        isEmitting = true;
    }

    public void Stop() => isEmitting = false;

    public void Update(float seconds)
    {
        if (seconds <= 0) return;
        var place = look.StaysBehind ? StagePosition : Vector2.Zero;
        if (age < 0)
        {
            age = 0;
            last = place;
            for (var i = 0; isEmitting && i < look.Burst; i++) Emit(place);
        }
        age += seconds;
        if (isEmitting)
        {
            due += (look.Rate * seconds) + (look.RatePerUnit * Vector2.Distance(place, last));
            for (; due >= 1; due--) Emit(Vector2.Lerp(last, place, chance.NextSingle()));
            if (look.Duration > 0 && age >= look.Duration) isEmitting = false;
            if (look is { Rate: 0, RatePerUnit: 0 }) isEmitting = false;
        }
        last = place;
        Move(seconds);
        if (!isEmitting && particles.Count == 0 && DestroysItself) Destroy();
    }

    protected internal override void Draw(Painter painter)
    {
        var origin = look.StaysBehind ? StagePosition : Vector2.Zero;
        var outer = painter.Matrix;
        var opacity = painter.Opacity;
        foreach (ref readonly var one in CollectionsMarshal.AsSpan(particles))
        {
            var part = one.Age / one.Life;
            var size = Pictures.Size(look.Pictures[one.Picture]);
            var scale = ScaleOf(one);
            var fade = look.FadeOut <= 0 ? 1 : MathF.Min(1, (1 - part) / look.FadeOut);
            var image = Pictures.Render(look.Pictures[one.Picture], Sprite.Pixels(size * painter.ViewScale), painter.ViewScale, false, look.Tint);
            painter.Set(
                Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(one.Angle) * Matrix3x2.CreateTranslation(one.Place - origin) * outer,
                opacity * fade, false);
            painter.Image(image, size * new Vector2(-0.5f, 0.5f), size);
        }
    }

    private void Emit(Vector2 place)
    {
        var (sin, cos) = MathF.SinCos(Between(look.Direction) * MathF.PI / 180);
        var one = new Particle
        {
            Place = place + (look.Area * new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f)),
            Speed = new Vector2(cos, sin) * Between(look.Speed),
            Life = Between(look.Life),
            Turn = Between(look.Turn) * MathF.PI / 180,
            Angle = look.Turn == default ? 0 : chance.NextSingle() * MathF.Tau,
            Scale = look.Spread == 1 ? 1 : Between((1 / look.Spread, look.Spread)),
            Picture = chance.Next(look.Pictures.Length),
        };
        one.Radius = Pictures.Size(look.Pictures[one.Picture]).Length() / 2;
        particles.Add(one);
    }

    private void Move(float seconds)
    {
        reach = 1;
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var one = particles[i];
            one.Age += seconds;
            if (one.Age >= one.Life)
            {
                particles[i] = particles[^1];
                particles.RemoveAt(particles.Count - 1);
                continue;
            }
            one.Speed.Y -= look.Gravity * seconds;
            one.Place += one.Speed * seconds;
            one.Angle += one.Turn * seconds;
            particles[i] = one;
            var away = one.Place - (look.StaysBehind ? last : Vector2.Zero);
            reach = MathF.Max(reach, MathF.Max(MathF.Abs(away.X), MathF.Abs(away.Y)) + (one.Radius * ScaleOf(one)));
        }
        Redraw();
    }

    private float ScaleOf(in Particle one) => one.Scale * (look.Scale.Start + ((look.Scale.End - look.Scale.Start) * (one.Age / one.Life)));

    private float Between((float Least, float Most) range) => range.Least + ((range.Most - range.Least) * chance.NextSingle());
}
