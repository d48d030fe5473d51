namespace Zestova.Game.WorldMap;

/// <summary>The three stars of the chosen level, with the key and the card on the star that earns them.</summary>
public sealed class TierStars : Node
{
    private static readonly (Vector2 Place, float Zoom, float Turn)[] places = [(new(-124, -8), 0.84f, -10), (new(0, 0), 1, 0), (new(124, -8), 0.84f, 10)];

    /// <param name="stars">Those that are won.</param>
    public TierStars(int stars) : base("TierStars")
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        for (var tier = 1; tier <= 3; tier++)
        {
            var (place, zoom, turn) = places[tier - 1];
            var star = AddChild(new Picture(tier <= stars ? "ui/star-on" : "ui/star-off") { Position = place, Zoom = zoom, Rotation = -turn });
            // The next star is the one to win now.
            if (tier == stars + 1) star.ScaleTo(zoom * 1.06f, 0.7f).Ease(Ease.InOutQuad).Loop();
            if (tier == ConnectDB.GetKeyLevel(level, world) && !GameSetting.CheckKeyDone(world, level)) Mark("map/marker-key", place + new Vector2(46, 30), 0);
            if (tier == ConnectDB.GetCardLevel(level, world) && !GameSetting.CheckCardDone(world, level)) Mark("map/marker-card", place + new Vector2(-46, 30), 0.3f);
        }
    }

    private void Mark(string picture, Vector2 place, float delay)
    {
        var mark = AddChild(new Picture(picture) { Position = place });
        Pulse();

        void Pulse() => mark.PunchScale(new Vector2(1.4f), 0.9f).Delay(1.2f + delay).Then(Pulse);
    }
}
