namespace Zestova.Game.Store;

/// <summary>The boosters alone, without the rest of the store. Testers can open it; players see the store's own page.</summary>
[Template("Prefabs/BoostShop")]
public sealed class BoostShopController : UIPopup
{
    protected override Counters Above => Counters.Coins | Counters.Gems;

    protected override void OnClose()
    {
        HidePopup();
        UIGameplayManager.Instance?.CheckBackMap();
    }

    protected override Node Build() => new Panel(1130, 590, Texts.Of("Shop/Boosters"), Close) { Y = -30, Children = { new BoosterPage { Y = -14 } } };

    [State]
    private static void Example()
    {
        OfferStates.Prepare();
        GameData.OnSetLevelUnlock(1, 20);
    }
}
