namespace Zestova.Game.Tests.Tutorials;

/// <summary>The way through the upgrades, with plain buttons in place of their screens.</summary>
public sealed class UpgradeTutorialTest : TutorialTest
{
    private readonly List<PosTarget> pressed = [];

    [Fact]
    public void TwoUpgradesAreMadeAndTheScreenIsClosed()
    {
        Show(PosTarget.ItemUpgrade, PosTarget.ClickUpgrade, PosTarget.tabCarrot, PosTarget.ButtonCloseUpgrade);
        Assert.True(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade));
        Follow();
        Assert.Equal([PosTarget.ItemUpgrade, PosTarget.ClickUpgrade, PosTarget.ItemUpgrade, PosTarget.ClickUpgrade, PosTarget.tabCarrot, PosTarget.ButtonCloseUpgrade], pressed);
        Assert.False(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgrade));
    }

    /// <summary>With their own gems; whoever has too few isn't asked.</summary>
    [Theory]
    [InlineData(7, PosTarget.BtnGetNow, PosTarget.BtnItemDelivered)]
    [InlineData(4)]
    public void PlayersAreShownHowGemsBringTheFirstUpgradeAtOnce(int gems, params PosTarget[] expected)
    {
        DataManager.m_DataCurrency.AddGem(gems - GameConstan.GetGem());
        Show(PosTarget.ImgOto, PosTarget.BtnGetNow, PosTarget.BtnItemDelivered, PosTarget.ItemDelivery);
        App.Stage.Root.AddChild(new Node("Info")).Add(new Info());
        Assert.True(MoreTutorialBase.Begin(TypeMoreTutorial.TutorialUpgradeDone));
        // The first step goes on without a tap.
        Step(4.5f);
        Follow();
        Assert.Equal(expected, pressed);
    }

    private void Show(params PosTarget[] targets)
    {
        App.Stage.Root.Children.Add(targets.Select((target, i) => new Button(() => pressed.Add(target)) { X = -300 + (160 * i), Size = new Vector2(100), Components = { new TutorialTarget(target) } }));
        App.Stage.Root.AddChild(new Node("Tutorial")).Add(new TutorialManage());
        Step();
    }

    private sealed class Info : Component, IInfoUpgrade
    {
        public int gemSpeed => 5;
    }
}
