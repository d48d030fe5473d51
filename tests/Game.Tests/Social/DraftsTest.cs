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
}
