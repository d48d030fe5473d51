namespace Zestova.Game.Progression;

/// <summary>How long it takes until the next life, for a card.</summary>
public sealed class NextLife : Node
{
    public NextLife() : base("Next")
    {
        var time = new Label("", new TextLook { Size = 56, Drop = 3 }) { Y = -22 };
        time.Follow(static () => ManagerHeart.strTimeHeart, left => time.Text = left);
        Children.Add([new Label(Texts.Of("Lives/Next"), Looks.Body, 280, 40) { Y = 52 }, time]);
    }
}
