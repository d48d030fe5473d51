namespace Zestova.Game.Tests.Social;

/// <summary>Whoever looks something up in between finds what he has typed.</summary>
public sealed class DraftsTest : GameTest
{
    [Theory]
    [InlineData("create", SocialTab.Create)]
    [InlineData("chat", SocialTab.Chat)]
    public void WhatWasTypedWaitsForThePlayer(string state, SocialTab tab)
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
        Assert.Equal("Soup", Field().Text);

        Field().Type(" Stars");
        Step();
        UISocialHandle.Instance!.Close();
        Step(1);
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Assert.Equal("Soup Stars", Field().Text);

        static TextField Field() => UISocialHandle.Instance!.Node.FindFirst<TextField>()!;
    }
}
