namespace Zestova.Game.Tests.Shell;

/// <summary>Components that show something and take it away again.</summary>
public sealed class ClosePopupTest : GameTest
{
    [Fact]
    public void WhatGoesAwayByItselfComesAgainWhenItIsShownAgain()
    {
        foreach (var component in new Component[]
        {
            new ComingSoonLanguage(),
            new DisableObject { Time = 2 },
            new SelfDestroy { time = 2, CheckDestroy = true },
        })
        {
            var node = App.Stage.Root.AddChild(new Node { Components = { component } });
            for (var round = 0; round < 2; round++)
            {
                Step(1.5f);
                Assert.True(node.IsActive);
                Step(1);
                Assert.False(node.IsActive);
                node.IsActive = true;
            }
        }
    }

    [Fact]
    public void APanelGoesUnderAFinger()
    {
        var panel = App.Stage.Root.AddChild(new Button { Zoom = 0, Components = { new ClosePopup() } });
        Step(0.3f);
        Assert.Equal(1, panel.Zoom);
        panel.Pressed!();
        Step(0.3f);
        Assert.False(panel.IsActive);
    }
}
