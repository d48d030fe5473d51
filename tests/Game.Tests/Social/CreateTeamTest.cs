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
}
