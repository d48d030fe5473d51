namespace Zestova.Game.Tests.Progression;

public sealed class TopBarMapNamesTest : GameTest
{
    /// <summary>What others say is shown until they let it count, also when they say it again.</summary>
    [Fact]
    public void OthersCanTellTheCountersWhatToShow()
    {
        DataManager.m_DataCurrency.Gems = 20;
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        var map = TopBarMap.Instance!;
        string Say(Action said)
        {
            said();
            Step(1);
            return ((CurrencyBar)map.imgGems.Parent!).Text;
        }
        Assert.Equal(
            ("12", "15", "20"),
            (Say(() => map.SetCurrentCoinGemBoost(0, 12, 5, 0)), Say(() => map.SetCurrentCoinGemBoost(0, 15, 5, 0)), Say(map.updateCoinGem)));
    }
}
