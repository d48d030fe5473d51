namespace Zestova.Game.Results;

/// <summary>The three stars over a win: one after the other comes down, and the new one bursts.</summary>
public sealed class ControlStar : Node
{
    private static readonly (Vector2 Place, float Zoom, float Turn)[] places = [(new(-150, -6), 1.15f, 14), (new(0, 22), 1.5f, 0), (new(150, -6), 1.15f, -14)];

    // Each has its moment.
    private const float First = 0.25f, Apart = 0.55f;

    private readonly List<Picture> stars = [];

    public ControlStar() : base("ControlStar")
    {
        foreach (var (place, zoom, turn) in places)
        {
            Children.Add(new Picture("ui/star-off") { Position = place, Zoom = zoom, Rotation = turn });
            stars.Add(AddChild(new Picture("ui/star-on") { Position = place, Zoom = zoom, Rotation = turn, IsActive = false }));
        }
    }

    /// <param name="isNew">The last of them was won just now.</param>
    public void Show(int count, bool isNew)
    {
        for (var i = 0; i < count; i++)
        {
            var (index, isLast) = (i, isNew && i == count - 1);
            After(First + (Apart * i), () => Land(stars[index], places[index].Zoom, isLast));
        }
    }

    private static void Land(Picture star, float zoom, bool bursts)
    {
        star.IsActive = true;
        star.Opacity = 0;
        star.Zoom = zoom * 2.2f;
        star.FadeTo(1, 0.12f);
        star.ScaleTo(zoom, bursts ? 0.35f : 0.22f).Ease(Ease.InQuad).Then(() =>
        {
            star.PunchScale(new Vector2(zoom * 1.15f), 0.4f);
            if (!bursts) return;
            EffectController.Instance.RunEffect(star, EffectName.EffectStar);
            EffectController.Instance.RunEffect(star, EffectName.EffectDefaul);
        });
    }
}
