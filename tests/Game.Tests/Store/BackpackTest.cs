namespace Zestova.Game.Tests.Store;

/// <summary>The boosters that the player owns.</summary>
public sealed class BackpackTest : GameTest
{
    [Fact]
    public void HoldsWhateverThePlayerOwnsAndExplainsIt()
    {
        foreach (var type in Enum.GetValues<BOOST_TYPE>()) DataManager.m_DataCurrency.SetBooster(type, type is BOOST_TYPE.BOOST7 or BOOST_TYPE.BOOST8 ? 0 : 2);
        UIController.Instance.InitBackpack();
        Step(1);
        var cells = App.Stage.Root.FindAll<itemBackpack>().ToArray();
        Assert.Equal(
            [
                Booster.CoolPans, Booster.DoubleCoins, Booster.DeepBreath, Booster.TurboStove,
                Booster.SecondChance, Booster.Cupcake, Booster.EasyCombo, Booster.HelpingHand, Booster.QuickService,
            ],
            cells.Select(static cell => cell.Number));
        cells[4].Tap();
        Assert.Contains(App.Stage.Root.FindAll<Label>(), static label => label.Text == Texts.Of("BoostInfo_9"));
    }
}
