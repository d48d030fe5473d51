namespace Zestova.Game.Tests.Social;

/// <summary>Pictures and frames that have to be won.</summary>
public sealed class WonLooksTest : GameTest
{
    /// <summary>His newer save, in which he has won it, may still be on its way here.</summary>
    [Theory]
    [InlineData(1001, false, false)]
    [InlineData(1001, true, true)]
    [InlineData(12, false, true)]
    public void OnlyHisOwnPictureHasToBeWonHere(int player, bool isWon, bool isSeen)
    {
        DataLoginUtils.SyncUserId = 1001;
        if (isWon) DataManager.m_DataCurrency.Own(REWARD_TYPE.Avar_puppy_1);
        var avatar = SocialResouces.GetMemberAvatar(player, 4, "", 1, 60);
        Assert.Equal(isSeen, avatar.FindAll<Figure>().Any(static figure => figure.Name == "avatar-puppy-1"));
    }

    /// <summary>Columns: what he has won, whether a network knows his face, and how many frames and pictures he can choose from.</summary>
    [Theory]
    [InlineData(REWARD_TYPE.Gems, false, 1, 2)]
    [InlineData(REWARD_TYPE.Frame_puppy, true, 2, 3)]
    [InlineData(REWARD_TYPE.Avar_puppy_2, false, 1, 3)]
    public void NobodyIsOfferedALookThatHeHasYetToWin(REWARD_TYPE won, bool hasFace, int frames, int pictures)
    {
        if (won != REWARD_TYPE.Gems) DataManager.m_DataCurrency.Own(won);
        if (hasFace) DataManager.m_DataSocial.avatarUrl = "face";
        UIController.Instance.InitChangeProfile();
        Step(1);
        var popup = App.Stage.Root.FindFirst<ChangeProfile>()!.Node;
        foreach (var (tab, looks) in new[] { (0, frames), (1, pictures) })
        {
            Tap(popup.FindFirst<Choice>()!.Children[tab], 0.5f);
            Assert.Equal(looks, popup.FindAll<Choice>()[^1].Children.OfType<Button>().Count());
        }
    }
}
