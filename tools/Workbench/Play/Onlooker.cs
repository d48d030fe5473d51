namespace Zestova.Workbench.Play;

/// <summary>Looks over a player's shoulder while the chef explains, and notices what can't be read or seen.</summary>
internal static class Onlooker
{
    /// <summary>How much smaller words may get, and how much of a thing may be hidden.</summary>
    private const float SmallestWords = 0.85f, MostHidden = 0.1f;

    private static readonly Box window = new(new Vector2(-640, -360), new Vector2(640, 360));

    private readonly record struct Box(Vector2 From, Vector2 To)
    {
        /// <summary>The part of this that another one lies on.</summary>
        public float Under(Box other)
        {
            var both = Vector2.Max(Vector2.Min(To, other.To) - Vector2.Max(From, other.From), Vector2.Zero);
            return both.X * both.Y / ((To - From).X * (To - From).Y);
        }
    }

    /// <summary>What the chef says now.</summary>
    public static string Words => TutorialManage.Instance?.Node.FindFirst<ConversationTutorial>()?.Text ?? "";

    /// <summary>What is wrong with the step on the screen.</summary>
    public static IEnumerable<string> Complaints()
    {
        var chef = TutorialManage.Instance!;
        var lit = chef.Lit().Select(static hole => new Box(hole.Center - (hole.Size / 2), hole.Center + (hole.Size / 2))).ToArray();
        var hand = chef.Node.Children.OfType<Pointer>().First();
        if (hand.IsAwake)
        {
            if (!Array.Exists(lit, place => place.Under(new Box(hand.StagePosition, hand.StagePosition + Vector2.One)) > 0))
                yield return "the hand points beside it";
            if (Around(hand.FindFirst<Picture>()!) is var fingers && fingers.Under(window) < 0.6f)
                yield return $"only {fingers.Under(window):0%} of the hand are on the screen";
        }
        if (chef.Node.FindFirst<ConversationTutorial>() is not { IsAwake: true } talk) yield break;
        var (guide, bubble) = (Around(talk.FindFirst<Figure>()!), Around(talk.FindAll<Picture>().First(static part => part.Name == "bubble")));
        foreach (var place in lit)
        {
            if (place.Under(guide) > 2 * MostHidden) yield return $"the chef hides {place.Under(guide):0%} of it";
            if (place.Under(bubble) > MostHidden) yield return $"the bubble hides {place.Under(bubble):0%} of it";
        }
        if (bubble.Under(window) < 1)
            yield return $"the bubble leaves the screen: {bubble}";
        foreach (var text in talk.FindAll<Label>().Where(static text => text.IsAwake && text.Fit < SmallestWords))
            yield return $"{text.Fit:0%} \"{text.Text}\"";
        // Whoever learns a dish has one guest, and must see what he wants.
        if (GameSetting.LstCustomerCreate.Count != 1) yield break;
        foreach (var order in App.Stage.Root.FindAll<Picture>().Where(static part => part.IsAwake && part.Name.StartsWith("order-", StringComparison.Ordinal)))
        {
            if (Around(order).Under(bubble) > MostHidden) yield return $"the bubble hides {Around(order).Under(bubble):0%} of an order";
        }
    }

    private static Box Around(Node node)
    {
        var corners = ((Vector2[])[Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One])
            .Select(corner => node.ToStage((corner - node.Pivot) * node.Size)).ToArray();
        return new Box(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }
}
