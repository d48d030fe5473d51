using static Zestova.Game.Effects.EffectName;

namespace Zestova.Game.Effects;

/// <summary>What every effect looks like: an icon, or none, and the particles around it.</summary>
public static class EffectDatas
{
    private const uint Gold = 0xFFFFE27A, Red = 0xFFFF7E8B, Blue = 0xFF8BF0F7, Pink = 0xFFFF8BEE;

    private static readonly ParticleLook sparks = new("map/effects/spark")
    {
        Burst = 12, Life = (0.3f, 0.55f), Speed = (190, 440), Scale = (1, 0.2f), Tint = Gold,
    };

    private static readonly ParticleLook light = new("map/effects/ring")
    {
        Burst = 1, Life = (0.45f, 0.45f), Speed = (0, 0), Scale = (0.3f, 1.5f), FadeOut = 0.8f,
    };

    private static readonly ParticleLook trail = new("map/effects/spark-white")
    {
        RatePerUnit = 0.09f, Life = (0.25f, 0.5f), Speed = (5, 40), Scale = (0.8f, 0.1f), Tint = Gold, StaysBehind = true,
    };

    private static readonly ParticleLook glow = new("map/effects/spark-white")
    {
        Rate = 26, Life = (0.2f, 0.4f), Speed = (20, 80), Scale = (0.8f, 0.1f), Tint = Gold,
    };

    private static readonly Dictionary<string, (string? Icon, ParticleLook[] Looks)> effects = new()
    {
        [EffectDefaul] = (null, [light, sparks with { Burst = 24 }]),
        [EffectStar] = (null, [Rain("ui/icons/star", 0.4f)]),
        [EffectHeart] = (null, [Rain("ui/icons/heart", 0.4f)]),
        [EffectCollectCoin] = (null, [light, sparks]),
        [EffectCoinSingle] = (null, [sparks with { Burst = 5 }]),
        [EffectPoinLight] = (null, [light]),
        [EffectPointLightV2] = (null, [light]),
        [EffectPointDishDW] = (null, [light with { Scale = (0.3f, 0.9f) }, sparks with { Burst = 7, Speed = (100, 220) }]),
        [EffectLightYellow] = (null, [light with { Scale = (0.5f, 4), Tint = Gold }]),
        [EffectSmoke] = (null, [new("map/effects/smoke")
        {
            Burst = 7, Life = (0.4f, 0.75f), Speed = (60, 170), Direction = (20, 160), Turn = (-90, 90),
            Area = new Vector2(84, 30), Scale = (0.7f, 1.2f), FadeOut = 0.6f,
        }]),
        [EffectBufterFly] = (null, [Rain("life/butterfly", 0.5f)]),
        [EffectDiamon] = (null, [Rain("ui/icons/gem", 0.4f)]),
        [EffectLiveMusic1] = (null, [Notes(Gold)]),
        [EffectLiveMusic2] = (null, [Notes(Blue)]),
        [EffectKeyOutline] = (null, [light, sparks]),
        [EffectCardOutline] = (null, [light, sparks]),
        [EffectKey] = (null, [trail]),
        [EffectPoint] = (null, [trail]),
        [EffectPointV3] = (null, [trail]),
        [EffectLineLight] = (null, [trail]),
        [EffectFollowLine] = (null, [trail]),
        [EffectFollowLineV2] = (null, [trail with { Tint = 0xFFFFFFFF, Scale = (0.5f, 0.1f) }]),
        [EffectLineBoost] = (null, [trail with { Tint = Blue, RatePerUnit = 0.16f }]),
        [EffectLineKeyCard] = (null, [trail]),
        [GemFly] = ("ui/icons/gem", [glow with { Tint = Pink }, trail with { Tint = Pink }]),
        [KeyFly] = ("ui/icons/key", [glow, trail]),
        [CardFly] = ("ui/icons/card", [glow, trail]),
        [CupcakeFly] = ("ui/icons/boost_10", [glow, trail]),
        [intHeartFly] = ("ui/icons/heart-infinite", [glow with { Tint = Red }, trail with { Tint = Red }]),
        [NomalHeartFly] = ("ui/icons/heart", [glow with { Tint = Red }, trail with { Tint = Red }]),
    };

    /// <summary>The light behind a reward that flies, in its colour. Stopped, it fades and is gone.</summary>
    internal static Particles Streak(REWARD_TYPE kind)
    {
        var color = kind switch
        {
            REWARD_TYPE.HeartIntiny or REWARD_TYPE.Heart => Red,
            REWARD_TYPE.Coins or REWARD_TYPE.Card => Gold,
            REWARD_TYPE.Gems => Pink,
            _ => Blue,
        };
        return new(trail with { Tint = color }) { DestroysItself = true };
    }

    /// <summary>Makes an effect; null and a line in the log when there is none of that name.</summary>
    internal static Node? Create(string name)
    {
        if (Coins(name) is not { } effect && !effects.TryGetValue(name, out effect))
        {
            Log.Once($"no effect {name}");
            return null;
        }
        var node = new Node(name);
        foreach (var look in effect.Looks) node.Children.Add(new Particles(look));
        if (effect.Icon is not null) node.Children.Add(new Picture(effect.Icon, 64, 64));
        return node;
    }

    private static (string? Icon, ParticleLook[] Looks)? Coins(string name) => name switch
    {
        EffectDolar => (null, [Rain(CoinPicture.Icon, 0.4f)]),
        CoinFly => (CoinPicture.Icon, [glow, trail]),
        _ => null,
    };

    private static ParticleLook Rain(string picture, float size) => new(picture)
    {
        Burst = 9, Life = (0.6f, 1), Speed = (280, 560), Direction = (35, 145),
        Gravity = 1100, Turn = (-200, 200), Scale = (size, size * 0.7f),
    };

    private static ParticleLook Notes(uint tint) => new("ui/music")
    {
        Rate = 5, Duration = 3, Life = (1.4f, 2.2f), Speed = (30, 70), Direction = (60, 120), Turn = (-30, 30),
        Area = new Vector2(1100, 40), Scale = (0.8f, 0.5f), Gravity = 40, Tint = tint,
    };
}
