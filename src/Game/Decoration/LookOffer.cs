namespace Zestova.Game.Decoration;

public enum OfferKind
{
    /// <summary>The thing isn't built yet: all looks cost the same cards. Or the chef treats.</summary>
    None,

    Owned, Video, Gems,
}

/// <summary>How a player gets a look of a thing. The first few are free for a video; after those, or without a connection, gems pay.</summary>
public readonly record struct LookOffer(OfferKind Kind, int Gems)
{
    /// <summary>Looks that videos have ever paid for, in both areas.</summary>
    public static int VideosUsed
    {
        get => DataUtils.GetInt(PlayerPrefKey.ADS_SELECTOPTION_DECO);
        set => DataUtils.SetInt(PlayerPrefKey.ADS_SELECTOPTION_DECO, value);
    }

    private static bool HasVideo => GameConstan.HasInternet() && VideosUsed < Table.AdsDecoMission.Value[1].NumAds;

    public static LookOffer Of(AreaState state, int thing, int look)
    {
        var gems = state.Price(thing).Gem;
        var kind = !state.IsBuilt(thing) ? OfferKind.None
            : state.Owns(thing, look) || gems < 1 ? OfferKind.Owned
            : TutorialManage.IsRunning ? OfferKind.None
            : HasVideo ? OfferKind.Video
            : OfferKind.Gems;
        return new LookOffer(kind, gems);
    }
}
