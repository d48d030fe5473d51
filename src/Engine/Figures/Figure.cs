using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Zestova.Engine.Figures;

/// <summary>A living figure of the content ("people/girl"): parts that move by clips. Clips blend into each other for a moment.</summary>
public sealed class Figure : Node, IUpdate
{
    private const float BlendTime = 0.1f;

    private readonly FigureSource? source;
    private readonly Pose pose;
    private readonly Pose before;
    private Clip? clip;
    private float time;
    private float pace = 1;
    private float blended = 1;
    private bool loops;
    private bool isMoving;
    private int step;
    private float scale;
    private float asked;
    private FigureFrames.Frame? shown;
    // The look between two clips: none until somebody wants to see it, empty until it is made.
    private StrongBox<FigureFrames.Frame?>? between;
    private (bool IsMirrored, bool IsGrey) shownAs;
    private Clip? shownOf;
    private bool isShownWhole;

    public Figure(string figure, string? play = null) : base(System.IO.Path.GetFileName(figure))
    {
        source = FigureSource.Get(figure);
        Size = source?.Size ?? new Vector2(64);
        var parts = source?.Parts.Length ?? 0;
        pose = new Pose(parts);
        before = new Pose(parts);
        if (play is not null) Play(play);
    }

    /// <summary>How fast it moves; 0 freezes it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How far its parts may leave its box.</summary>
    public float Reach { get; init; } = 60;

    /// <summary>The clip that is shown, or the last one when it is over. The name of a face that is worn follows: "walk sad".</summary>
    public string? Clip => clip?.Name;

    /// <summary>A clip that doesn't loop has come to its end.</summary>
    public event Action<string>? Ended;

    /// <summary>An event of the clip was passed.</summary>
    public event Action<string>? Happened;

    protected internal override bool HasLook => true;

    protected internal override float Bleed => Reach;

    // While it turns from one clip to another nobody knows how far it reaches. The last look may still be that of another clip.
    internal override (Vector2 Low, Vector2 High) Extent
    {
        get
        {
            if (source is null || blended < 1 || !isShownWhole) return base.Extent;
            var box = source.BoxOf(clip);
            if (shownOf != clip) box.Union(source.BoxOf(shownOf));
            var corner = new Vector2(-Pivot.X * Width, (1 - Pivot.Y) * Height);
            return (corner + new Vector2(box.Left, -box.Bottom), corner + new Vector2(box.Right, -box.Top));
        }
    }

    public bool Has(string name) => source?.Clips.ContainsKey(name) == true;

    /// <summary>Seconds that a clip takes at speed 1, or 0 when there is none.</summary>
    public float LengthOf(string name) => source?.Clips.TryGetValue(name, out var found) == true ? found.Length : 0;

    /// <summary>How high above the lower edge a part hangs on what carries it: for a head, that is the neck.</summary>
    public float HeightOf(string part) => source is not null && Array.Find(source.Parts, known => known.Name == part) is { } found ? Height - found.Pivot.Y : 0;

    /// <summary>Plays a clip from its beginning. One that is missing leaves everything as it is, with a log line.</summary>
    /// <param name="loop">Whether it begins again at its end; as the clip says where it is null.</param>
    /// <param name="isCut">Jumps into the clip instead of blending.</param>
    /// <param name="seconds">Stretches a clip that comes to an end to this length; 0 leaves it as it is.</param>
    /// <param name="face">A clip whose face is worn meanwhile.</param>
    public void Play(string name, bool? loop = null, bool isCut = false, float seconds = 0, string? face = null)
    {
        if (source is null) return;
        if (!source.Clips.TryGetValue(name, out var next))
        {
            Log.Once($"figure {Name} has no clip {name}, only {string.Join(", ", source.Clips.Keys)}");
            return;
        }
        if (face is not null && source.Clips.TryGetValue(face, out var worn)) next = source.Mix(next, worn);
        TakePose();
        before.CopyFrom(pose);
        blended = isCut || clip is null ? 1 : 0;
        between = null;
        // The old look must not stay while the new one is made.
        if (isCut) shown = null;
        clip = next;
        loops = loop ?? next.Loops;
        pace = loops || seconds <= 0 ? 1 : next.Length / seconds;
        time = 0;
        isMoving = true;
        Redraw();
    }

    public void Update(float seconds)
    {
        if (clip is null || !isMoving || seconds <= 0) return;
        var playing = clip;
        var from = time;
        time += seconds * Speed * pace;
        var isBetween = blended < 1;
        blended = MathF.Min(1, blended + (seconds / BlendTime));
        var isOver = time >= clip.Length;
        Tell(from, MathF.Min(time, clip.Length));
        if (clip != playing) return;
        if (isOver && loops && clip.Length > 0)
        {
            time %= clip.Length;
            Tell(-1, time);
            if (clip != playing) return;
            isMoving = blended < 1 || !clip.IsStill;
        }
        else if (isOver)
        {
            time = clip.Length;
            isMoving = blended < 1;
        }
        // The processor draws in coarser steps than a graphics card. Also a frozen figure arrives in its clip.
        var now = (int)(time * FigureFrames.PerSecond);
        if (now != step || isBetween || App.Stage.View.HasCard) Redraw();
        step = now;
        if (!isOver || loops || isMoving) return;
        Ended?.Invoke(playing.Name);
    }

    protected override void OnEnded() => (shown, between) = (null, null);

    protected internal override void Draw(Painter painter)
    {
        if (source is null)
        {
            painter.EnterUnits();
            painter.Canvas.DrawCircle(0, 0, 24, painter.Paint(new SKColor(0xFFC79BF5)));
            painter.LeaveUnits();
            return;
        }
        if (!painter.IsAgain) Settle(painter);
        var corner = new Vector2(-Pivot.X * Width, (1 - Pivot.Y) * Height);
        if (App.Stage.View.HasCard)
        {
            TakePose();
            pose.Place(source);
            var view = new Matrix3x2(1, 0, 0, -1, corner.X, corner.Y) * painter.Matrix;
            var (low, high) = pose.Box(source, view);
            if (low.X > high.X) return;
            var isJoined = painter.Join(new SKRect(low.X, low.Y, high.X, high.Y));
            FigureFrames.Draw(painter.Canvas, source, source.Images(scale), pose, view, scale, painter.IsGrey);
            if (isJoined) painter.Canvas.Restore();
            return;
        }
        var isMirrored = painter.Matrix is { M12: 0, M11: < 0 };
        if (!painter.IsAgain) TakeLook(source, isMirrored, painter.IsGrey);
        if (isMirrored)
        {
            painter.Turn(painter.Matrix with { M11 = -painter.Matrix.M11 });
            corner.X = (Pivot.X - 1) * Width;
        }
        painter.Image(
            shown!.Image, corner + (shown.Place * new Vector2(1, -1) / shown.Scale),
            new Vector2(shown.Image.Width, shown.Image.Height) / shown.Scale);
    }

    // The newest one that is there.
    private void TakeLook(FigureSource source, bool isMirrored, bool isGrey)
    {
        if (shownAs != (isMirrored, isGrey)) shown = null;
        shownAs = (isMirrored, isGrey);
        // Whoever has just turned round begins at once: there is nothing to go on from.
        if (shown is null) blended = 1;
        if (blended < 1)
        {
            // Never in the frame that orders it: so all computers show the same.
            if (between is null) between = Turn(source);
            else if (between.Value is { } made) (shown, isShownWhole) = (made, false);
        }
        else if (FigureFrames.Get(source, clip, (int)(time * FigureFrames.PerSecond), scale, isMirrored, isGrey, isUrgent: shown is null) is { } latest)
        {
            shown = latest;
            (shownOf, isShownWhole) = (clip, true);
        }
        else
        {
            Redraw();
        }
    }

    // From one clip to another there is one look between them. Nobody else has use for it, so it is made anew each time, but no frame waits for it:
    // where it comes too late, the figure does without.
    private StrongBox<FigureFrames.Frame?> Turn(FigureSource source)
    {
        var (turn, to, size, look, middle) = (new StrongBox<FigureFrames.Frame?>(), clip, scale, shownAs, new Pose(source.Parts.Length));
        middle.Take(clip, time);
        middle.Halve(before);
        Workshop.Order(
            () =>
            {
                if (blended < 1 && clip == to) turn.Value = FigureFrames.Make(source, middle, size, look.IsMirrored, look.IsGrey);
            },
            static () => { });
        return turn;
    }

    // While it grows or shrinks, its pixels are stretched; when it has settled they are made anew.
    private void Settle(Painter painter)
    {
        // Never nothing, never more than any window shows.
        var wanted = MathF.Max(0.001f, painter.Scale.Y * Raster.Shrink(Size * painter.Scale.Y));
        if (scale == 0) scale = source!.Has(wanted) ? wanted : painter.ViewScale;
        if (asked == wanted && scale != wanted && source!.IsReady(wanted)) scale = wanted;
        if (scale != wanted) Redraw();
        asked = wanted;
    }

    private void Tell(float from, float to)
    {
        if (clip!.Events.Length == 0 || Happened is null) return;
        foreach (var (at, what) in clip.Events)
        {
            if (at > from && at <= to) Happened?.Invoke(what);
        }
    }

    private void TakePose()
    {
        pose.Take(clip, time);
        if (blended < 1) pose.Blend(before, blended);
    }
}
