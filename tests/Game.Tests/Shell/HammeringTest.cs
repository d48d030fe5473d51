namespace Zestova.Game.Tests.Shell;

/// <summary>Impatient children, trembling hands and a hanging mouse button tap on and on in one place. Whatever opens there sells them nothing.</summary>
public sealed class HammeringTest : GameTest
{
    private const int Map = 1, Kitchen = 6, Gems = 500, Coins = 5000;

    /// <summary>Columns: a scene, a window in it, and the words that are tapped for five seconds.</summary>
    [Theory]
    [InlineData(Map, "Prefabs/PopupNojob", "Nojob/Button")]
    [InlineData(Map, "Prefabs/FindKey", "FindKey/Button")]
    [InlineData(Map, "Events/EventLevelPlay", "FoodFest/E_btn_Play")]
    [InlineData(Map, "Prefabs/LevelScreen", "Play")]
    [InlineData(Map, "Prefabs/BoxReward", "TaptoContinue")]
    [InlineData(Kitchen, "UI/Gameplay/GameWin", "Win/Continue")]
    [InlineData(Kitchen, "Prefab/LevelFailed", "Lose/TryAgain")]
    public void BuysNothing(int scene, string window, string words)
    {
        foreach (var pace in new[] { 2, 3, 4, 5, 8 })
        {
            Restart();
            Templates.Prepare(window);
            MoreTutorialBase.SkipAll();
            WorldMapScene.PlayedUpTo(30);
            (DataManager.GetDataWorld(1).Coins, DataManager.m_DataCurrency.Gems) = (Coins, Gems);
            Scenes.Open(scene);
            // What opens on the way to the map comes, too.
            MapOffers.AreOff = scene == Map;
            Step(1);
            var place = Templates.Create(window, UIController.Instance.Node)!.FindAll<Label>().Last(label => label.Text == Texts.Of(words));
            Step(1.5f);
            var at = place.StagePosition;
            for (var tap = 0; tap < 5 * pace; tap++)
            {
                App.Stage.Input.Tap(at);
                Step(1f / pace);
            }
            Assert.Equal((pace, Gems, true), (pace, GameConstan.GetGem(), DataManager.GetDataWorld(1).Coins >= Coins));
        }
    }

    /// <summary>
    /// Something lies over a price in money, an offer's or that of the window which takes the money:
    /// the first tap takes it away, or it goes by itself.
    /// </summary>
    [Theory]
    [InlineData("Prefab/IAPPopup/NoAdsPopup", true)]
    [InlineData("Prefab/IAPPopup/NoAdsPopup", false)]
    [InlineData("Store/PracticePurchase", true)]
    [InlineData("Store/PracticePurchase", false)]
    public void PaysNoMoney(string window, bool isTappedAway)
    {
        Services.Add(new SkeletonIRVExample());
        Templates.Prepare(window);
        var screen = UIController.Instance.Node;
        var seller = Templates.Create(window, screen)!;
        Step(1.5f);
        var price = seller.FindAll<TextButton>().Last();
        var cover = screen.AddChild(new Blocker { Size = new Vector2(100), Position = screen.FromStage(price.StagePosition), Order = 99 });
        if (isTappedAway) cover.Tapped = cover.Destroy;
        else cover.After(2, cover.Destroy);
        var before = Windows();
        for (var tap = 0; tap < 10; tap++)
        {
            Step(0.5f);
            App.Stage.Input.Tap(price.StagePosition);
        }
        Step(0.1f);
        Assert.Equal((true, before), (cover.IsDestroyed, Windows()));
        Step(1);
        Tap(price, 0.1f);
        Assert.NotEqual(before, Windows());

        static string Windows() => string.Join(' ', App.Stage.Root.FindAll<UIPopup>()
            .Where(static popup => !popup.IsClosing)
            .Select(static popup => popup.GetType().Name));
    }
}
