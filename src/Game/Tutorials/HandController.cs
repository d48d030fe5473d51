using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>A hand on the button that new players look for next: <c>play.Add(new HandController())</c>. The screen says when it comes and goes.</summary>
public sealed class HandController : Component
{
    /// <summary>From this level on nobody needs it.</summary>
    private const int Known = 7;

    private readonly Pointer panel = new() { IsActive = false };

    /// <summary>The screen is ready: the hand comes after so many seconds.</summary>
    public void ShowHand(EventName even, object? ob)
    {
        StopRoutines();
        panel.IsActive = false;
        if (!TutorialManage.IsRunning && GameData.OnGetLevel(1) < Known) Run(DelayShowTut(ob is float seconds ? seconds : 0));
    }

    /// <summary>Takes the hand away.</summary>
    public void DisableHand(EventName evnt, object? ob)
    {
        StopRoutines();
        panel.IsActive = false;
    }

    protected override void Created()
    {
        panel.Position = new Vector2(Node.Width * 0.26f, -Node.Height * 0.12f);
        Node.Children.Add(panel);
        this.Listen(EventName.DestroyHand, DisableHand);
        this.Listen(EventName.ShowHand, ShowHand);
    }

    protected override void Disabled() => panel.IsActive = false;

    private IEnumerator DelayShowTut(float time)
    {
        yield return time;
        yield return Wait.Until(static () => !TutorialManage.IsRunning);
        panel.IsActive = GameSetting.ShowHandButton;
    }
}
