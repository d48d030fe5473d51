namespace Zestova.Game.Effects;

/// <summary>A little happy face that rises from somebody's head.</summary>
public sealed class ExpressionsController : Component
{
    private const float Rise = 110, Length = 1.5f;

    private static readonly string[] LstSprHappy = ["ui/joy-1", "ui/joy-2", "ui/joy-3", "ui/joy-4"];

    /// <summary>Shows one over a place of the canvas.</summary>
    public static void Show(Vector2 place) =>
        EffectController.Instance.ParentEffect.AddChild(new Node("Joy") { Position = place, Zoom = 0, Components = { new ExpressionsController() } });

    protected override void Created()
    {
        Node.Children.Add(new Picture(LstSprHappy[App.Random.Next(LstSprHappy.Length)], 46, 46));
        Node.ScaleTo(0.9f, 0.9f).Ease(Ease.OutElastic);
        Node.MoveYTo(Node.Y + Rise, Length).Ease(Ease.Linear);
        Node.FadeTo(0, 0.4f).Delay(Length - 0.4f).Then(Node.Destroy);
    }
}
