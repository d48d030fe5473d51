using System.Collections;

namespace Zestova.Game.Shell;

/// <summary>Makes a button of a small panel: it grows when it is shown and shrinks away under a finger.</summary>
public sealed class ClosePopup : Component
{
    /// <summary>Closes it at once: for a button on it.</summary>
    public void ClosePopUpBtnClick()
    {
        AudioManage.instance.PlayButtonClose();
        Node.IsActive = false;
    }

    protected override void Created() => ((Button)Node).Pressed += () => Node.ScaleTo(0, 0.2f).Ease(Ease.InBack).RealTime().Then(() => Node.IsActive = false);

    protected override void Enabled() => Node.ScaleTo(1, 0.2f).Ease(Ease.OutBack).RealTime();
}

/// <summary>A tag that jumps out beside something that can't be had yet, and goes back after a second.</summary>
public sealed class ComingSoonLanguage : Component
{
    private const float Jump = 0.4f;

    protected override void Enabled() => Run(Show());

    private IEnumerator Show()
    {
        yield return Node.ScaleTo(0, 0.2f).RealTime();
        Node.MoveTo(65, 90, Jump).RealTime();
        yield return Node.ScaleTo(0.9f, Jump).RealTime();
        yield return 1f;
        Node.MoveTo(0, 0, Jump).RealTime();
        yield return Node.ScaleTo(0, Jump).RealTime();
        Node.IsActive = false;
    }
}
