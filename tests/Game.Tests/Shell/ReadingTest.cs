namespace Zestova.Game.Tests.Shell;

public sealed class ReadingTest : GameTest
{
    /// <summary>Sixty letters take a child four seconds.</summary>
    [Fact]
    public void WordsThatLeaveByThemselvesAreReadBeforeTheyGo()
    {
        var words = Texts.Of("Help/Page5_2");
        TipText.Create(words);
        UIController.Instance.InitPopupWarning(1, UIController.Instance.Node, words, new Vector2(0, 80), 1);
        Step((words.Length / 15f) - 0.1f);
        Assert.Equal((true, 1), (Find<UIWarningHandle>()?.IsAwake, Find<TipText>()?.Opacity));
        Step(1.5f);
        Assert.Equal((null, null), (Find<UIWarningHandle>(), Find<TipText>()));
    }

    /// <summary>A Chinese notice has a third of the letters, and says as much.</summary>
    [Theory]
    [InlineData("Chinese")]
    [InlineData("Japanese")]
    [InlineData("Korean")]
    public void AShortScriptIsNotReadFaster(string language)
    {
        var seconds = Texts.SecondsToRead(Texts.Of("Help/Page5_2"));
        Texts.Language = language;
        Assert.InRange(Texts.SecondsToRead(Texts.Of("Help/Page5_2")), 0.6f * seconds, 1.5f * seconds);
    }

    private static Node? Find<T>() where T : Component => App.Stage.Root.FindFirst<T>()?.Node;
}
