namespace Zestova.Game.Tests.Social;

public sealed class CreateTeamTest : GameTest
{
    [Theory]
    [InlineData("", true)]
    [InlineData("So", true)]
    [InlineData("Sou", false)]
    public void ATeamNeedsANameOfThreeLetters(string name, bool isRefused)
    {
        Templates.Prepare("Prefabs/UISocial", "create");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        var form = App.Stage.Root.FindFirst<CreateTeam>()!;
        form.FindFirst<TextField>()!.Text = name;
        Tap(ButtonOf("Social/Create", form), 1);
        Assert.Equal(isRefused, App.Stage.Root.FindFirst<popupError>() is not null);
    }

    [Fact]
    public void TheBadgeThatWasDesignedIsTheTeams()
    {
        Templates.Prepare("Prefabs/UISocial", "create");
        UIController.Instance.InitPopupUISocial();
        Step(1);
        Tap(ButtonOf("Social/Badge"), 1);
        var design = App.Stage.Root.FindFirst<DesignBadgeController>()!;
        Tap(design.FindAll<Choice>()[1].Children[4], 1);
        // The seventh colour is for its middle.
        Tap(design.FindAll<Choice>()[2].Children[1], 1);
        Tap(design.FindFirst<BadgeColors>()!.FindAll<Button>()[6], 1);
        Tap(ButtonOf("OK", design), 1);
        var badge = TeamBadge.Of(App.Stage.Root.FindFirst<TeamForm>()!.Team.avatar_id)!.Value;
        Assert.Equal((true, 5, 1, 7), (design.IsDestroyed, badge.Shape, badge.Border, badge.Core));
    }

    [Fact]
    public void ADescriptionMayHave200Letters()
    {
        var form = new TeamForm(new TeamData());
        form.FindAll<TextField>()[1].Type(new string('a', 201));
        Assert.Equal(200, form.Team.description.Length);
    }

    [Fact]
    public void ADoubleClickOnAnArrowChangesTheTypeOnce()
    {
        var form = UIController.Instance.Node.AddChild(new TeamForm(new TeamData()));
        for (var tap = 0; tap < 2; tap++) Tap(form.FindFirst<Stepper>()!.FindFirst<Button>(), 0.2f);
        Assert.True(form.Team.IsPrivate);
    }
}
