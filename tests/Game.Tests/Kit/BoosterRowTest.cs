namespace Zestova.Game.Tests.Kit;

public sealed class BoosterRowTest : GameTest
{
    /// <summary>Columns: how many he owns, whether it is taken, and what is seen at it.</summary>
    [Theory]
    [InlineData(20, 0, false, "ui/row ui/plus")]
    [InlineData(20, 1, false, "ui/row ui/count 1")]
    [InlineData(20, 12, false, "ui/row ui/count 12")]
    [InlineData(20, 1, true, "ui/row-on ui/check")]
    [InlineData(2, 3, false, "ui/row grey ui/lock")]
    public void ABoosterSaysHowManyThereAre(int level, int owned, bool isTaken, string seen)
    {
        WorldMapScene.PlayedUpTo(level);
        DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(Booster.DoubleCoins), owned);
        GameSetting.ChosenBoosts[Booster.DoubleCoins] = isTaken;
        var row = App.Stage.Root.AddChild(new BoosterRow(static _ => { }));
        Step();
        var slot = row.FindAll<BoosterSlot>().Single(static slot => slot.Number == Booster.DoubleCoins);
        Assert.Equal(seen, string.Join(' ', slot.FindAll<Node>().Where(static part => part.IsAwake).Select(static part => part switch
        {
            Picture { Source: "ui/icons/boost_3" } icon => icon.IsGrey ? "grey" : "",
            Picture picture => picture.Source,
            Label label => label.Text,
            _ => "",
        }).Where(static word => word.Length > 0)));
    }
}
