namespace Zestova.Game.Kit;

/// <summary>A light that runs over a button every few seconds, as long as it is seen: <c>button.Children.Insert(1, new Shine(button))</c>.</summary>
public sealed class Shine : Node
{
    private const float Wide = 44;

    // Of a button's picture: its rim, and the thick edge below.
    private const float Rim = 4, Edge = 8, Round = 25;

    public Shine(Node button) : base("Shine")
    {
        Size = new Vector2(button.Width - (2 * Rim), button.Height - (2 * Rim) - Edge);
        Y = Edge / 2;
        (IsClipped, CornerRadius) = (true, Round);
        Light = AddChild(new Block(0xFFFFFFFF, Wide, button.Height * 1.5f) { X = -EFPopupBtn.LightWay / 2, Rotation = -20 });
        Add(new EFPopupBtn { LightBtn = [new PopupPart(Light, MoveType.None, duration: 1)] });
    }

    /// <summary>What <see cref="EFPopupBtn"/> moves.</summary>
    public Node Light { get; }
}
