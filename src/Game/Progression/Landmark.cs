using System.Collections;

namespace Zestova.Game.Progression;

/// <summary>
/// A sight on the way. It sleeps until the keys of its gate are there; then a tap opens the next ten levels and a mystery gift,
/// and the sight has had its day.
/// </summary>
public sealed class Landmark : Button
{
    private readonly Figure animLandmark;
    private readonly Pointer animHand = new() { Y = -20 };

    public Landmark(Opening opening, string figure)
    {
        Opening = opening;
        Name = $"Landmark{opening.Level}";
        animLandmark = new Figure(figure);
        Size = new Vector2(190, 210);
        Sound = AudioManage.Opening;
        Children.Add([animLandmark, animHand]);
        Tapped = OnTap;
        Follow(static () => Infokey.AtGate, _ => Refresh());
    }

    public Opening Opening { get; }

    /// <summary>Asks the player to come and tap.</summary>
    public void Call()
    {
        Refresh();
        ManageLevel.Instance?.ScrollTo(X);
    }

    // It wakes up when it can be opened.
    private void Refresh()
    {
        animHand.IsActive = Infokey.IsDue(Opening);
        if (animHand.IsActive && animLandmark.Clip is null) animLandmark.Play("idle");
    }

    private void OnTap()
    {
        if (GameSetting.isTapingLandmark) return;
        if (!UIMapHandle.Instance!.OpenGate(Opening)) NewLandmark.Show(Opening);
    }

    // It has gone, or the player has left the map meanwhile: levels can be tapped again.
    protected override void OnEnded() => GameSetting.isTapingLandmark = false;

    /// <summary>It has its day, and makes room for those who move in.</summary>
    public IEnumerator Leave()
    {
        GameSetting.isTapingLandmark = true;
        animHand.IsActive = false;
        animLandmark.Play("active", loop: false);
        yield return MathF.Max(1, animLandmark.LengthOf("active"));
        yield return this.ScaleTo(0, 0.35f).Ease(Ease.InBack);
        Parent!.AddChild(new Plot(Opening) { Anchor = Anchor, Position = Position, Zoom = 0 }).ScaleTo(1, 0.4f).Ease(Ease.OutBack);
        Destroy();
    }
}
