namespace Zestova.Game.Shell;

// What the ground tells the screens of features. Each screen implements its own interface, so that the ground needs to know none.

public interface IShopAI
{
    void CheckShowPack(int gems);

    /// <summary>Gives way to the store.</summary>
    void ShowMore(TAB_IAP tab);
}

public interface IShopController
{
    void OnShowShop(TAB_IAP tabIAP);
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

/// <summary>What leads to another world's map.</summary>
public interface ILoadingMap
{
    /// <summary>Whether it may start.</summary>
    bool CheckLoading();

    void Download(int idScene);
}

/// <summary>A tab of the store.</summary>
public enum TAB_IAP
{
    BUNDLES, GEM, BOOST,
}
