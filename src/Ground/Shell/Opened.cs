namespace Zestova.Game.Shell;

// What screens are told before they build themselves. The screen's own class implements its line, so that the factory needs to know no feature.

public interface IShopAI
{
    void CheckShowPack(int gems);

    /// <summary>Gives way to the store.</summary>
    void ShowMore(TAB_IAP tab);
}

public interface IShopController
{
    void OnShowShop(TAB_IAP tabIAP);

    /// <summary>The gem tab no longer asks to be looked at.</summary>
    void StopAttentionEffect();
}

public interface IConvertCoinToGem
{
    void OnConvert(int totalCoin, int id);
}

public interface IRestaurantInfo
{
    void OnSetData(int id);
}

public interface IItemUpgradeDone
{
    void SetInfo(int id, int idRes, bool isLevelScreen);
}

/// <summary>The panel that loads another world's map. It lies hidden on the map.</summary>
public interface ILoadingMap
{
    Node Node { get; }

    /// <summary>Whether it may start.</summary>
    bool CheckLoading();

    void Download(int idScene);
}

/// <summary>A tab of the store.</summary>
public enum TAB_IAP
{
    BUNDLES, GEM, BOOST,
}
