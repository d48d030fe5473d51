namespace Zestova.Game.Kit;

public enum TipDirection
{
    Up, Down, Left, Right,
}

/// <summary>A few words that appear, drift away and are gone: <c>TipText.Create("Social/find_team_null", this)</c></summary>
[Template(Usual)]
[Template(Error)]
public sealed class TipText : Component
{
    private const string Usual = "Prefab/Social/UITips", Error = "Prefab/Social/UITipsSocial";
    private const float Way = 40, DriftTime = 1, Shortest = 2, StageEdge = 630;

    private string term = "", face = "social/notice-good";
    private Vector2 place, drift;

    /// <param name="term">A term; anything else is shown as it is.</param>
    /// <param name="at">Above what it appears; in the middle of the screen if nothing is said.</param>
    public static void Create(string term, Node? at = null, TipDirection direction = TipDirection.Up) =>
        Open(Usual, "social/notice-good", term, at, direction);

    /// <summary>The same in red.</summary>
    public static void CreateSocialError(string term, Node? at = null, TipDirection direction = TipDirection.Up) =>
        Open(Error, "social/notice-bad", term, at, direction);

    protected override void Created()
    {
        var words = new Label(Texts.Of(term), Looks.Body with { Size = 26 }, 700, 44) { Y = 1 };
        Node.Order = 30;
        var width = words.TextSize.X + 60;
        Node.StagePosition = place with { X = Math.Clamp(place.X, (width / 2) - StageEdge, StageEdge - (width / 2)) };
        Node.Children.Add([new Picture(face, width, 62), words]);
        Node.Zoom = 0.6f;
        Node.ScaleTo(1, 0.2f).Ease(Ease.OutBack).RealTime();
        Node.MoveTo(Node.Position + (Way * drift), DriftTime).RealTime();
        this.InvokeSafe(() => Node.FadeTo(0, 0.3f).RealTime().Then(Node.Destroy), MathF.Max(Shortest, Texts.SecondsToRead(words.Text)));
    }

    private static void Open(string path, string face, string term, Node? at, TipDirection direction)
    {
        // The words of a second tap would lie over those of the first.
        UIController.Instance.Node.FindFirst<TipText>()?.Node.Destroy();
        Templates.Create<TipText>(path, UIController.Instance.Node, tip =>
        {
            (tip.term, tip.face) = (term, face);
            tip.place = at is null ? default : at.StagePosition + new Vector2(0, (at.Height / 2) + 20);
            tip.drift = direction switch
            {
                TipDirection.Up => Vector2.UnitY,
                TipDirection.Down => -Vector2.UnitY,
                TipDirection.Right => Vector2.UnitX,
                _ => -Vector2.UnitX,
            };
        });
    }
}
