namespace Zestova.Game.Tests.Shell;

public sealed class TextsTest : GameTest
{
    [Fact]
    public void LabelsFollowTheLanguageUntilTheyShowSomethingElse()
    {
        var label = App.Stage.Root.AddChild(new Label(""));
        I18nManager.Instance.SetLabelTerm(label, "Button/Yes");
        Step();
        I18nManager.Instance.ChangeLanguage("German");
        Assert.Equal("Ja", label.Text);

        I18nManager.Instance.SetLabelTerm(label, "Anna");
        I18nManager.Instance.ChangeLanguage("French");
        Assert.Equal("Anna", label.Text);
        Assert.Equal("French", DataUtils.GetString("SetCurrentLanguage"));
    }

    [Fact]
    public void PlaceholdersAreFilledByNameAndByPosition()
    {
        Assert.Equal("3 minutes ago", Texts.Of("Time/MinutesAgo", 3));
        Assert.Equal("{[count]} left of 5", Texts.Of("{[count]} left of {[all]}", ("all", 5)));
        Assert.Equal("no such term", I18nManager.Instance.GetTextI18n("no such term"));
    }
}
