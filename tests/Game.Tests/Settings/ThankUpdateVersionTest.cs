namespace Zestova.Game.Tests.Settings;

public sealed class ThankUpdateVersionTest : GameTest
{
    [Theory]
    [InlineData("0.9.9", true)]
    [InlineData("this one", false)]
    [InlineData(null, false)]
    public void TheMapThanksOnceForAnUpdate(string? known, bool isThanked)
    {
        GameSetting.IDWorldMap = 1;
        GameData.OnSetLevelUnlock(1, 5);
        if (known is not null) DataUtils.SetString("ThanksVersion", known == "this one" ? GameConstan.AppVersion : known);
        var coins = GameConstan.GetCoin();
        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.Equal(isThanked, ThankUpdateVersion.Instance is not null);
        ThankUpdateVersion.Instance?.Close();
        ThankUpdateVersion.Instance?.Close();
        Step(3);
        Assert.Equal(isThanked ? coins + Table.ThanksUpdate.Value.CoinReward : coins, GameConstan.GetCoin());

        Scenes.Open(GameConstan.id_map1);
        Step(2);
        Assert.Null(ThankUpdateVersion.Instance);
    }

    /// <summary>It comes only once after each update, so Escape behind the loading screen mustn't close it unseen.</summary>
    [Fact]
    public void WhoeverCanNotWaitForTheMapSeesItAllTheSame()
    {
        WorldMapScene.PlayedUpTo(30);
        Scenes.Open(GameConstan.id_map1);
        Step(1);
        DataUtils.SetString("ThanksVersion", "0.1");
        LoadingNew.Instance.LoadingData(GameConstan.id_map1);
        while (LoadingNew.Instance.isStartLoading || LoadingNew.IsHiding)
        {
            App.Stage.Input.Press(Key.Escape);
            Step(0.1f);
        }
        Step(2);
        Assert.NotNull(ThankUpdateVersion.Instance);
    }
}
