namespace Zestova.Game.Effects;

/// <summary>A combo, said in front of the customer who made it longer: how long it is and what it pays.</summary>
public static class FlyEffectComobo
{
    // The longest is gold.
    private static readonly uint[] colors = [0xFFFFF0B8, 0xFFFFC24A, 0xFFFF9D4A, 0xFFFF7E5A, 0xFFFF6A8B, 0xFFFFD83D];

    /// <param name="place">The top of it.</param>
    /// <param name="step">3 to 8 dishes.</param>
    public static Node Show(Vector2 place, int step, int coins)
    {
        var isLongest = step == TableCoinCombo.First + colors.Length - 1;
        var size = isLongest ? 84 : 46 + (3 * step);
        var label = new Node("Combo")
        {
            Position = place - new Vector2(0, 35 + (0.4f * size)),
            Size = new Vector2(120),
            Zoom = 0.3f,
            Children =
            {
                new Label($"x{step}", Looks.Title with { Size = size, Color = colors[step - TableCoinCombo.First] }) { Y = 24 },
                new Row { Gap = 4, Y = 4 - (0.4f * size), Children = { new Picture(CoinPicture.Goal, 34, 34), new Label($"+{coins}", Looks.Number) } },
            },
        };
        var labels = EffectController.Instance.ParentEffect.Children;
        // At the same guest they would hide each other.
        foreach (var other in labels.Where(other => other.Name == label.Name && other.X == place.X)) other.FadeTo(0, 0.1f);
        labels.Add(label);
        label.ScaleTo(1, 0.25f).Ease(Ease.OutBack);
        Leave(label, 0.9f);
        return label;
    }

    /// <summary>It shrinks away: above it somebody smiles.</summary>
    public static void Leave(Node label, float delay = 0)
    {
        label.ScaleTo(0.7f, 0.5f).Delay(delay);
        label.FadeTo(0, 0.4f).Delay(delay + 0.1f).Then(label.Destroy);
    }
}
