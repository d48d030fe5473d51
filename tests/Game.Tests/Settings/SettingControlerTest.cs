namespace Zestova.Game.Tests.Settings;

public sealed class SettingControlerTest : GameTest
{
    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 1)]
    public void APictureThatWasNeverWonGivesWayToTheFirst(bool isWon, int shown)
    {
        DataManager.m_DataSocial.avatarId = 5;
        if (isWon) Rewards.Grant(REWARD_TYPE.Avar_puppy_2, 1, "test");
        UIController.Instance.InitSetting();
        Step();
        Assert.Equal(shown, DataManager.m_DataSocial.avatarId);
        Assert.Contains(App.Stage.Root.FindAll<Picture>(), picture => picture.Source == Avatar.PictureOf(shown));
    }

    [Fact]
    public void TheProfileLeadsBackToTheSettings()
    {
        UIController.Instance.InitChangeProfile();
        Step(1);
        App.Stage.Root.FindFirst<ChangeProfile>()!.Close();
        Step(1);
        Assert.NotNull(App.Stage.Root.FindFirst<SettingControler>());
    }
}
