namespace Zestova.Game.Effects;

/// <summary>One of three words of praise, with a smile: somebody liked what he got.</summary>
public static class PlayYummy
{
    private const float Stays = 2;

    private static readonly (string Word, float Size)[] words = [("Good", 1), ("Tasty", 1), ("Yummy", 0.9f)];

    public static void PlayAnim(Vector2 place)
    {
        var (word, size) = words[App.Random.Next(words.Length)];
        var praise = EffectController.Instance.ParentEffect.AddChild(new Node("Praise")
        {
            Position = place, Zoom = 0,
            Children =
            {
                new Label(Texts.Of($"Praise/{word}"), Looks.Title with { Size = 40, Color = 0xFFFFE27A }, 240, 60),
                new Picture("kitchen1/hud/mood-happy", 52, 52) { Y = 48 },
            },
        });
        praise.ScaleTo(size, 0.25f).Ease(Ease.OutBack);
        praise.MoveYTo(place.Y + 24, Stays);
        praise.FadeTo(0, 0.3f).Delay(Stays - 0.3f).Then(praise.Destroy);
    }
}
