using System.Collections;

namespace Zestova.Game.Effects;

/// <summary>How a part of a popup comes in.</summary>
public enum MoveType
{
    MoveLeftToRight, MoveRightToLeft, MoveUpToDown, MoveDownToUp, None, Scale, Show,
    MoveLeftToRNoScale, MoveRightToLNoScale, MoveUptoDNocale, MoveDownToUNoscale, Rotion, FaceIn_Out,
    PageScrollLeftR, PageScrollRighttL, PageScrollUptD, PageScrollDowtU, ShowAndScale,
}

/// <summary>A part of a popup and how it comes in.</summary>
/// <param name="duration">Seconds it waits, and takes to fade in.</param>
/// <param name="durationShowFull">The same for <see cref="MoveType.Show"/>, and for a light, when the entrance is played again.</param>
public sealed record PopupPart(Node Btn, MoveType MoveType, float duration = 0, float durationShowFull = 0);

/// <summary>
/// Brings the buttons and pages of a popup in, each in its own way, and lets lights run over them. Put it on the popup's body.
/// Every <see cref="UIPopup"/> that brings none has a plain one, and grows by itself: leave the ways to grow off there.
/// One that brings <see cref="popuptaty"/> doesn't grow.
/// Its clock is the real one: a popup over a game that stands still comes in, too.
/// </summary>
public sealed partial class EFPopupBtn : Component
{
    /// <summary>How far a light runs.</summary>
    public const float LightWay = 450;

    private const float Thump = 0.99f, LightPeriod = 4;
    private readonly Dictionary<Node, (Vector2 Place, Vector2 Scale)> rest = [];

    public IReadOnlyList<PopupPart> Btn { get; init; } = [];

    /// <summary>Shines that run over buttons, over and over.</summary>
    public IReadOnlyList<PopupPart> LightBtn { get; init; } = [];

    public float TimeWaitBeforeShowBtn { get; init; } = 0.1f;

    /// <summary>All steps are parts of this time.</summary>
    public float TimeBack { get; init; } = 0.4f;

    /// <summary>How far away they begin.</summary>
    public float Range { get; init; } = 50;

    /// <summary>How far they swing over.</summary>
    public float Rangesmall { get; init; } = 10;

    /// <summary>The popup gives a little as buttons land.</summary>
    public bool AcceptScalePopup { get; init; } = true;

    /// <summary>The entrance is played again for a popup that shows more than at first.</summary>
    public bool ShowPageFull { get; private set; }

    /// <summary>Plays the entrance of all parts again, each with its time for the full page.</summary>
    public void ReCallShowPopup()
    {
        ShowPageFull = true;
        GoToRest();
        Begin();
    }

    protected override void Enabled()
    {
        ShowPageFull = false;
        foreach (var part in Btn.Concat(LightBtn)) rest.TryAdd(part.Btn, (part.Btn.Position, part.Btn.Scale));
        Grow();
        Begin();
    }

    protected override void Disabled() => GoToRest();

    // Where it comes from, seen from where it will lie.
    private static Vector2 Way(MoveType type) => type switch
    {
        MoveType.MoveLeftToRight or MoveType.MoveLeftToRNoScale or MoveType.PageScrollLeftR => -Vector2.UnitX,
        MoveType.MoveRightToLeft or MoveType.MoveRightToLNoScale or MoveType.PageScrollRighttL => Vector2.UnitX,
        MoveType.MoveUpToDown or MoveType.MoveUptoDNocale or MoveType.PageScrollUptD => Vector2.UnitY,
        MoveType.MoveDownToUp or MoveType.MoveDownToUNoscale or MoveType.PageScrollDowtU => -Vector2.UnitY,
        _ => default,
    };

    private void Begin()
    {
        foreach (var part in Btn)
        {
            if (part.Btn is { IsDestroyed: false, IsActive: true } && part.MoveType != MoveType.None) Run(Move(part));
        }
        foreach (var light in LightBtn) Run(Shine(light));
    }

    private void GoToRest()
    {
        StopRoutines();
        foreach (var part in Btn.Concat(LightBtn))
        {
            if (part.Btn.IsDestroyed) continue;
            part.Btn.StopMotion();
            (var place, part.Btn.Scale) = rest[part.Btn];
            part.Btn.Opacity = 1;
            // What doesn't travel may lie in a row that has moved it since.
            if (Way(part.MoveType) != default) part.Btn.Position = place;
        }
    }

    private IEnumerator Move(PopupPart part)
    {
        var (node, type, wait, full) = part;
        if (ShowPageFull && type == MoveType.Show) wait = full;
        var (place, scale) = rest[node];
        var way = Way(type);
        if (!popuptaty)
        {
            node.Scale = Vector2.Zero;
            yield return Wait.Real(TimeWaitBeforeShowBtn);
        }
        switch (type)
        {
            case <= MoveType.MoveDownToUp:
                node.Position = place + (way * Range);
                yield return Wait.Real(TimeBack / 4);
                if (AcceptScalePopup) Node.ScaleThrough((1, TimeBack / 4), (Thump, TimeBack / 4), (Thump, TimeBack / 4), (1, TimeBack / 4)).RealTime();
                Pop(node, scale, (1, 2), (0.9f, 4), (1, 3), (0.95f, 2), (1, 1.5f));
                yield return Swing(node, place, way, (-1, 2), (1, 4), (-1 / 1.5f, 3), (0.5f, 2), (0, 1.5f));
                break;
            case >= MoveType.MoveLeftToRNoScale and <= MoveType.MoveDownToUNoscale:
                (node.Position, node.Scale) = (place + (way * Range), scale);
                yield return Wait.Real(TimeBack / 4);
                yield return Swing(node, place, way, (1, 4), (-1 / 1.5f, 3), (0.5f, 2), (0, 1.5f));
                break;
            case >= MoveType.PageScrollLeftR and <= MoveType.PageScrollDowtU:
                (node.Position, node.Scale) = (place + (way * Range * 5), scale);
                yield return Wait.Real(wait);
                node.MoveTo(place, TimeBack).RealTime();
                break;
            case MoveType.ShowAndScale:
                node.Scale = scale;
                yield return Wait.Real(wait);
                Pop(node, scale, (1.07f, 4), (0.88f, 4), (1, 4));
                break;
            case MoveType.Scale:
                Pop(node, scale, (1.1f, 4), (1, 4), (1.05f, 2), (1, 2));
                break;
            default:
                yield return Wait.Real(wait);
                node.Opacity = 0;
                node.FadeTo(1, wait).RealTime();
                if (type == MoveType.Rotion) node.Animate(TimeBack, turned => node.Rotation = 180 * (1 - turned)).RealTime();
                if (type == MoveType.FaceIn_Out) Pop(node, scale, (1.1f, 4), (1, 4), (1.05f, 2), (1, 2));
                else Pop(node, scale, (1.05f, 2), (1, 2));
                break;
        }
    }

    private void Pop(Node node, Vector2 scale, params (float Size, float Part)[] steps) =>
        node.ScaleThrough(Array.ConvertAll(steps, step => (step.Size * scale, TimeBack / step.Part))).RealTime();

    // Past its place and back, less each time.
    private IEnumerator Swing(Node node, Vector2 place, Vector2 way, params (float Over, float Part)[] steps)
    {
        foreach (var (over, part) in steps) yield return node.MoveTo(place + (way * Rangesmall * over), TimeBack / part).RealTime();
    }

    private IEnumerator Shine(PopupPart light)
    {
        var place = rest[light.Btn].Place;
        (light.Btn.Position, light.Btn.Opacity) = (place, 0.3f);
        while (!light.Btn.IsDestroyed)
        {
            var wait = ShowPageFull ? light.durationShowFull : light.duration;
            yield return Wait.Real(wait);
            yield return light.Btn.MoveXTo(place.X + LightWay, 1).RealTime();
            light.Btn.Position = place;
            yield return Wait.Real(MathF.Max(0, LightPeriod - 1 - wait));
        }
    }
}
