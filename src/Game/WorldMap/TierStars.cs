using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>The three stars of the chosen level. Out of each that can still be won comes a slip with what it brings: key, card, gems.</summary>
public sealed class TierStars : Node
{
    private const float Apart = 220, Icon = 34;

    private readonly Picture key = new("ui/icons/key", Icon, Icon), card = new("ui/icons/card", Icon, Icon);

    /// <param name="stars">Those that are won.</param>
    public TierStars(int stars, float zoom) : base("TierStars")
    {
        // From the first to the one that is played now.
        Children.Add(new LoadingBar(2 * Apart, 22) { Progress = MathF.Min(1, stars / 2f) });
        var slip = 0f;
        for (var tier = 1; tier <= 3; tier++)
        {
            var prizes = new Row { X = 18, Gap = 2 };
            if (tier > stars)
            {
                prizes.Children.Add(PrizesOf(tier).Select(icon =>
                    icon == key.Source ? key
                    : icon == card.Source ? card
                    : new Picture(icon, Icon, Icon)));
            }
            prizes.Arrange();
            slip = prizes.Children.Count == 0 ? 0 : prizes.Width + 48;
            var group = AddChild(new Node("Tier") { X = (tier - 2) * Apart });
            if (slip > 0) group.Children.Add(new Picture("ui/chip", slip, 44) { X = (slip / 2) + 7, Y = -3, Children = { prizes } });
            group.Children.Add(new Picture(tier <= stars ? "ui/star-on" : "ui/star-off") { Zoom = zoom, Rotation = 6 });
        }
        // The stars stand in the middle together with the slip of prizes beside the last one.
        if (slip > 0) X = (29 - slip) / 2;
    }

    /// <summary>What a star of the chosen level still brings, as pictures.</summary>
    public static IEnumerable<string> PrizesOf(int tier)
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        if (tier == ConnectDB.GetKeyLevel(level, world) && !GameSetting.CheckKeyDone(world, level)) yield return "ui/icons/key";
        if (tier == ConnectDB.GetCardLevel(level, world) && !GameSetting.CheckCardDone(world, level)) yield return "ui/icons/card";
        if (ConnectDB.GemsOf(level, tier) > 0) yield return "ui/icons/gem";
    }

    protected override void OnShown()
    {
        if (key.Parent is not null) Run(animkeyCard(key, EffectName.EffectKeyOutline, 0, 3));
        if (card.Parent is not null) Run(animkeyCard(card, EffectName.EffectCardOutline, 0.3f, 2.7f));
    }

    // What opens the way on is worth a look, again and again: in the level's window first this, then the boosters, then the upgrade that would help.
    private IEnumerator animkeyCard(Node mark, string sparks, float first, float rest)
    {
        while (true)
        {
            yield return first;
            yield return mark.ScaleTo(1.45f, 0.2f);
            yield return 0.4f;
            yield return mark.ScaleTo(0.85f, 0.1f);
            // The sparks belong to the window itself, so they cover nothing that has opened since.
            var burst = Parent!.AddChild(EffectDatas.Create(sparks)!);
            burst.StagePosition = mark.StagePosition;
            burst.After(1, burst.Destroy);
            yield return mark.ScaleThrough((1.2f, 0.1f), (0.95f, 0.1f), (1, 0.1f));
            yield return rest;
        }
    }
}
