namespace Zestova.Game.Tests.Social;

/// <summary>Whoever looks something up in between finds his half sentence again. A team that isn't founded yet begins anew.</summary>
public sealed class DraftsTest : GameTest
{
    [Theory]
    [InlineData("create", SocialTab.Create, "")]
    [InlineData("chat", SocialTab.Chat, "Soup")]
    public void OnlyTheChatKeepsWhatWasTyped(string state, SocialTab tab, string kept)
    {
        Templates.Prepare("Prefabs/UISocial", state);
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Field().Focus();
        Field().Type("Soup");
        Step();
        UISocialHandle.Instance!.UpdateUI(SocialTab.Ranking);
        Step(1);
        UISocialHandle.Instance!.UpdateUI(tab);
        Step(1);
        Assert.Equal(kept, Field().Text);
        UISocialHandle.Instance!.Close();
        Step(1);
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Assert.Equal(kept, Field().Text);

        static TextField Field() => UISocialHandle.Instance!.Node.FindFirst<TextField>()!;
    }

    [Theory]
    [InlineData(1001, 5, "Soup")]
    [InlineData(1001, 6, "")]
    [InlineData(1002, 5, "")]
    public void AHalfSentenceIsForOneTeamAlone(int player, int team, string kept)
    {
        (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId) = (1001, 5);
        var chat = App.Stage.Root.AddChild(new ChatInput());
        chat.FindFirst<TextField>()!.Type("Soup");
        Step();
        chat.DestroyNow();
        (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId) = (player, team);
        Assert.Equal(kept, new ChatInput().FindFirst<TextField>()!.Text);
    }

    /// <summary>The server's answer to a login comes while he tries on another picture.</summary>
    [Fact]
    public void APictureThatWasChosenStaysChosen()
    {
        Templates.Prepare("Prefabs/ChangeProfile", "everything won");
        UIController.Instance.InitChangeProfile();
        Step(1);
        var popup = App.Stage.Root.FindFirst<ChangeProfile>()!;
        popup.Node.FindAll<Choice>().Last().Children.OfType<Button>().First().Tap();
        GameSetting.DicProfile[1001] = new(5, "", "Sophie", 2);
        Step(1);
        Tap(popup.Node.FindFirst<Choice>()!.Children[1], 0.5f);
        var pictures = popup.Node.FindAll<Choice>().Last().Children.OfType<Button>().ToList();
        pictures[1].Tap();
        Assert.Same(pictures[1], pictures.Single(static picture => picture.Face!.Source == "ui/row-on"));
        Assert.Contains(popup.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Profile/PictureDefault"));
        popup.Node.FindFirst<TextField>()!.Text = "Zoe";
        Tap(ButtonOf("OK"), 1);
        var chosen = DataManager.m_DataSocial.Chosen.Profile;
        Assert.Equal((1, 2, "Zoe"), (chosen.avatar_frame, chosen.avatar_id, chosen.fullname));
    }
}
