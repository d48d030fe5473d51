namespace Zestova.Game.Effects;

/// <summary>All effects that screens ask <see cref="EffectController"/> for. What they look like stands in <see cref="EffectDatas"/>.</summary>
public static class EffectName
{
    // Bursts
    public const string EffectDefaul = "EffectComplete(Clone)";
    public const string EffectStar = "EffectStar(Clone)";
    public const string EffectHeart = "EffectHeart(Clone)";
    public const string EffectCollectCoin = "EffectCoin(Clone)";
    public const string EffectCoinSingle = "EffectCoinSingle(Clone)";
    public const string EffectPoinLight = "EffectPointLight(Clone)";
    public const string EffectPointLightV2 = "EFPointLightV2(Clone)";
    public const string EffectPointDishDW = "EffectPointDishDW(Clone)";
    public const string EffectLightYellow = "EffectLightYellow(Clone)";
    public const string EffectSmoke = "EffectSmoke(Clone)";
    public const string EffectBufterFly = "EffectButterflies(Clone)";
    public const string EffectDiamon = "EffectDiamonds(Clone)";
    public const string EffectDolar = "EffectDollar(Clone)";
    public const string EffectLiveMusic1 = "EffectLiveMusic1(Clone)";
    public const string EffectLiveMusic2 = "EffectLiveMusic2(Clone)";
    public const string EffectKeyOutline = "keyoutline(Clone)";
    public const string EffectCardOutline = "Cardoutline(Clone)";

    // Trails behind something that flies
    public const string EffectKey = "EffectKey(Clone)";
    public const string EffectPoint = "EffectPoint(Clone)";
    public const string EffectPointV2 = EffectPoint;
    public const string EffectPointV3 = "EffectPointV3(Clone)";
    public const string EffectLineLight = "EffectLineCoin(Clone)";
    public const string EffectFollowLine = "EffectfollowLine(Clone)";
    public const string EffectFollowLineV2 = "EffectFollowLineV2(Clone)";
    public const string EffectLineBoost = "EffectLineBoost(Clone)";
    public const string EffectLineKeyCard = "EffectLineKeyCard(Clone)";

    // Things that fly
    public const string CoinFly = "CoinFly(Clone)";
    public const string GemFly = "GemFly(Clone)";
    public const string KeyFly = "KeyFly(Clone)";
    public const string CardFly = "CardFly(Clone)";
    public const string CupcakeFly = "CupcakeFly(Clone)";
    public const string intHeartFly = "intHeartFly(Clone)";
    public const string NomalHeartFly = "nomaltHeartFly(Clone)";
}
