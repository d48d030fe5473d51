namespace Zestova.Game.Tests.Settings;

public sealed class ThankUpdateVersionTest : GameTest
{
    [Theory]
    [InlineData("0.9.9", true)]
    [InlineData("1.0.0", false)]
    [InlineData(null, false)]
    public void TheMapThanksOnceForAnUpdate(string? known, bool isThanked)
    {
        GameSetting.IDWorldMap = 1;
        GameData.OnSetLevelUnlock(1, 5);
        if (known is not null) DataUtils.SetString("ThanksVersion", known);
        var coins = GameConstan.GetCoin();
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.Equal(isThanked, ThankUpdateVersion.Instance is not null);
        ThankUpdateVersion.Instance?.Close();
        ThankUpdateVersion.Instance?.Close();
        Step(3);
        Assert.Equal(isThanked ? coins + GameSetting.coinThanks : coins, GameConstan.GetCoin());

        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.Null(ThankUpdateVersion.Instance);
    }
}
