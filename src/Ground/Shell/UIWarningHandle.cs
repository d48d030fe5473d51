namespace Zestova.Game.Shell;

/// <summary>A bubble with a short text that points at something, and goes away by itself or by a tap.</summary>
[Template("Prefabs/UIWarning")]
public sealed class UIWarningHandle : PopupBase
{
    private const float Rise = 50;

    /// <summary>From the bubble's left edge to its tip.</summary>
    private const float Tip = 39;
    private const float StageEdge = 630;

    private readonly Picture imgBg = new("ui/tooltip", 420, 92);
    private readonly Label txtContent = new("", Looks.Number with { Size = 22 }, 380, 92);
    private readonly Button bubble;
    private bool completeShow;

    public UIWarningHandle() => bubble = new Button(Hide) { Size = imgBg.Size, Sound = "", Children = { imgBg, txtContent } };

    public bool IsRising => !completeShow;

    public string Text => txtContent.Text;

    /// <param name="idType">1 and 3 stand above what they point at, 2 below it.</param>
    /// <param name="endPos">Where it comes to rest, counted from the middle of what it points at.</param>
    public void ShowWarning(int idType, Node objPos, string strContent, Vector2 endPos, float timeHide)
    {
        if (completeShow) return;
        txtContent.Y = idType == 2 ? -6 : 6;
        txtContent.Text = strContent;
        // As large as its words.
        imgBg.Size = new Vector2(MathF.Max(130, txtContent.TextSize.X + 56), MathF.Max(92, txtContent.TextSize.Y + 34));
        bubble.Width = imgBg.Width;
        bubble.Y = (imgBg.Height - bubble.Height) / (idType == 2 ? -2 : 2);
        // The tip lies over what it points at, the words to the right of it; near the screen's edge to the left.
        var side = (imgBg.Width / 2) - Tip;
        var isLeft = Node.Parent!.ToStage(endPos).X + imgBg.Width - Tip > StageEdge;
        bubble.X = isLeft ? -side : side;
        imgBg.Scale = new Vector2(isLeft ? -1 : 1, idType == 2 ? -1 : 1);
        Node.StagePosition = objPos.StagePosition;
        Node.Y = endPos.Y > 0 ? endPos.Y - Rise : endPos.Y + Rise;
        Node.Zoom = 0;
        Node.ScaleTo(1, GameSupportUI.timeStart3).Ease(Ease.OutBack);
        Node.MoveTo(endPos, GameSupportUI.timeStart3).Ease(Ease.OutBack).Then(() =>
        {
            completeShow = true;
            After(MathF.Max(timeHide, Texts.SecondsToRead(strContent)), Hide);
        });
    }

    public override void Hide()
    {
        Node.IsActive = false;
        After(0.5f, Node.Destroy);
    }

    protected override void Created()
    {
        Node.Order = 10;
        Node.Zoom = 0;
        Node.Size = imgBg.Size;
        Node.Children.Add(bubble);
    }
}
