namespace Zestova.Game.Store;

/// <summary>Welcomes the player in a new restaurant. With the next two it comes after a level; then the way leads on to the map.</summary>
[Template("Prefabs/WelcomePack")]
public sealed class IAPManagerStarterPack : OfferPopup
{
    protected override Pack Pack => Packs.Welcome;
}

/// <summary>Larger than the welcome pack, and there after it.</summary>
[Template("Prefabs/SuperWelcomePack")]
public sealed class UISpecialOfferHandle : OfferPopup
{
    protected override Pack Pack => Packs.SuperWelcome;
}

/// <summary>The largest of the three.</summary>
[Template("UI/Gameplay/MegaPack")]
public sealed class IAPManagerMegaPack : OfferPopup
{
    protected override Pack Pack => Packs.Mega;
}

/// <summary>Gems and boosters. Testers can open it; players find this pack in the store.</summary>
[Template("Prefabs/LimitedOffer")]
public sealed class IAPLimitedOffer : OfferPopup
{
    protected override Pack Pack => Packs.Limited;

    protected override void OnClose()
    {
        if (GameSetting.STATUSGAME == STATUSGAME.SceneMap) AllAdsController.ShowInterstitial("StarterPack");
        base.OnClose();
    }

    [State("bought before")]
    private static void Bought() => Packs.Limited.Bought!("");
}

/// <summary>Gems, and pans that burn nothing.</summary>
[Template("Prefabs/HelperPack")]
public sealed class HelperPack : OfferPopup
{
    protected override Pack Pack => Packs.Helper;
}

/// <summary>Three packs, one after the other.</summary>
[Template("Prefab/IAPPopup/FeaturePack")]
public sealed class FeaturePackController : OfferPopup
{
    // The next one waits for the next time.
    private readonly Pack pack = Packs.Features[Math.Clamp(DataUtils.GetInt(PlayerPrefKey.IDPack, 1), 1, Packs.Features.Count) - 1];

    protected override Pack Pack => pack;

    protected override void PlayOpening() => AudioManage.instance.PlayButtonClick();

    [State("second")]
    private static void Second() => DataUtils.SetInt(PlayerPrefKey.IDPack, 2);
}

/// <summary>What offers look like on pictures.</summary>
internal static class OfferStates
{
    public static void Prepare()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        GameSetting.IDRestaurant = 2;
        DataManager.m_DataCurrency.Gems = 125;
        DataManager.GetDataWorld(1).Coins = 12450;
        _ = IAPControler.Instance;
    }
}
