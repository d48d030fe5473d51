namespace Zestova.Game.Tests.Kit;

/// <summary>
/// Where everything that is seen of a thing lies, counted from its middle:
/// "ui/row 0,0 396x86" is as wide as the thing, "Sound" 20,3 66x29 are its words.
/// </summary>
internal static class Plan
{
    public static string Of(Node thing)
    {
        App.Stage.Root.Arrange();
        return string.Join('\n', Seen(thing).Select(Tell).Where(static line => line.Length > 0));
    }

    // In drawing order.
    private static IEnumerable<Node> Seen(Node node) =>
        node.IsAwake && node.Opacity > 0 ? node.Children.OrderBy(static child => child.Order).SelectMany(Seen).Prepend(node) : [];

    private static string Tell(Node part)
    {
        var name = part switch
        {
            Label { Text.Length: > 0 } label => $"\"{label.Text}\"{(label.Look.Color == uint.MaxValue ? "" : $" #{label.Look.Color & 0xFFFFFF:X6}")}",
            Picture { Source.Length: > 0 } picture => picture.IsGrey ? $"{picture.Source} (grey)" : picture.Source,
            Figure figure => figure.Name,
            _ => "",
        };
        if (name.Length == 0) return "";
        var (size, middle) = (part.Size, (Spot.Center - part.Pivot) * part.Size);
        // A label's box may be larger than its words.
        if (part is Label { TextSize: var words } text) (size, middle) = (words, middle + new Vector2((text.Align - 0.5f) * (part.Width - words.X), 0));
        var (one, other) = (part.ToStage(middle - (size / 2)), part.ToStage(middle + (size / 2)));
        if (one.X > other.X) name += " (mirrored)";
        var (low, high) = (Vector2.Min(one, other), Vector2.Max(one, other));
        for (var node = part.Parent; node is not null; node = node.Parent)
        {
            if (!node.IsClipped) continue;
            var corner = node.ToStage(-node.Pivot * node.Size);
            (low, high) = (Vector2.Max(low, corner), Vector2.Min(high, node.ToStage((Vector2.One - node.Pivot) * node.Size)));
        }
        return high.X <= low.X || high.Y <= low.Y
            ? ""
            : $"{name} {Whole((low.X + high.X) / 2)},{Whole((low.Y + high.Y) / 2)} {Whole(high.X - low.X)}x{Whole(high.Y - low.Y)}";
    }

    // Whole numbers and halves lie beside the edges: a place reads the same whatever processor has worked it out.
    private static float Whole(float number) => MathF.Floor(number + 0.3f);
}
