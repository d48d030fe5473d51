using System.Runtime.CompilerServices;

namespace Zestova.Game.Shell;

/// <summary>The screens that are told something when they open, or that open only once.</summary>
public sealed partial class UIController
{
    private static readonly Vector2 reviewSize = new(405, 230);

    /// <summary>The counters above popups; these ask for them by <see cref="MiniTopbar.Ask"/>.</summary>
    [Opens("Prefabs/MiniTopbar")]
    public void InitMiniTopbar() => Open();

    /// <param name="gems">How many the player lacks.</param>
    [Opens("Prefabs/ShopAI")]
    public void InitShopAI(int gems) => Open<IShopAI>(screen => screen.CheckShowPack(gems));

    /// <param name="tabIAP">The page that it opens on; the other two change nothing.</param>
    [Opens("Prefabs/Shop")]
    public void InitPopupShop(TAB_IAP tabIAP, bool isUpgrade = false, bool offEF = true) => Open<IShopController>(shop => shop.OnShowShop(tabIAP));

    /// <param name="totalCoin">Coins that are needed.</param>
    /// <param name="id">What for.</param>
    [Opens("Prefabs/BGConvertGem")]
    public void InitPopupConvertCoinToGem(int totalCoin, int id) => Open<IConvertCoinToGem>(screen => screen.OnConvert(totalCoin, id));

    [Opens("Prefab/UIRestaurantInfo")]
    public void InitPopupInfoRes(int id) => Open<IRestaurantInfo>(screen => screen.OnSetData(id));

    /// <summary>Shows a kitchen item's new look.</summary>
    [Opens("Prefab/ItemUpgradeDone")]
    public void ShowUpgradeDone(int id, int idRes, bool isLevelScreen) => Open<IItemUpgradeDone>(screen => screen.SetInfo(id, idRes, isLevelScreen));

    /// <summary>A bubble at something, which ends with it.</summary>
    [Opens("Prefabs/UIWarning")]
    public void InitPopupWarning(int idType, Node objPopup, string content, Vector2 endPos, float timeHide) =>
        Templates.Create<UIWarningHandle>(Screens[nameof(InitPopupWarning)], objPopup)?.ShowWarning(idType, objPopup, content, endPos, timeHide);

    /// <summary>One at a time.</summary>
    [Opens("Prefab/EventLeaderBoard")]
    public void InitPopupLeaderBroad() => OpenOnce();

    /// <summary>One at a time.</summary>
    [Opens("Prefabs/PopupFaceBook")]
    public void InitPopupFaceBook() => OpenOnce();

    /// <summary>One at a time.</summary>
    [Opens("Prefabs/DailyBonus")]
    public void InitDailyBonus() => OpenOnce();

    /// <summary>One at a time.</summary>
    [Opens("Prefabs/SeasonPass")]
    public void InitSSP() => OpenOnce();

    /// <summary>One at a time.</summary>
    [Opens("Prefabs/FoodFest")]
    public void InitFoodFest() => OpenOnce();

    /// <summary>There is no internet. Not above another that says so.</summary>
    [Opens("Prefabs/UINoInternetEvent")]
    public void InitUINoInternetEvent()
    {
        if (UIPopup.InFront is not UINoInternetHandle) Open();
    }

    /// <param name="Pos">Where on the canvas.</param>
    [Opens("Prefabs/ReviewReward")]
    public void InitReviewReward(Vector2 Pos) => Place(Open(), Pos);

    /// <inheritdoc cref="InitReviewReward"/>
    [Opens("Prefabs/ReviewRewardFoodFest")]
    public void InitReviewRewardFoodFest(Vector2 Pos) => Place(Open(), Pos);

    /// <summary>One that is open moves there.</summary>
    [Opens("Prefabs/ReviewRewardEvent")]
    public void InitReviewRewardEvent(Vector2 Pos, int RewardCount = 0)
    {
        var open = Find(Screens[nameof(InitReviewRewardEvent)]);
        if (open is not null) open.Size = reviewSize;
        Place(open ?? Open(), Pos);
    }

    /// <summary>The screen before the level that was chosen (<c>LevelStart</c>). One at a time.</summary>
    [Opens("Prefabs/LevelScreen")]
    public void InitLevelScreen() => OpenOnce();

    /// <summary>Goes to the map of another world, 1 or 2.</summary>
    public void LoadingMap(int idScene)
    {
        if (_loadingMap is not { } loading || !loading.CheckLoading()) return;
        loading.Download(idScene);
    }

    /// <summary>The upgrades of the current restaurant.</summary>
    public void OnShowUpgrade()
    {
        MyFirebaseTracking.SetCurrentRes(GameSetting.IDRestaurant);
        if (GameSetting.IDRestaurant is >= 1 and <= 9) InitPopupUpgrade();
    }

    /// <summary>Makes a restaurant the current one and shows its upgrades.</summary>
    public void OnShowUpgradeRes(int restaurant)
    {
        GameSetting.IDRestaurant = restaurant;
        OnShowUpgrade();
    }

    private void OpenOnce([CallerMemberName] string operation = "")
    {
        if (Find(Screens[operation]) is { } open) open.IsActive = true;
        else Open(operation);
    }

    private static void Place(Node? popup, Vector2 place)
    {
        if (popup is not null) popup.StagePosition = place;
    }
}
