namespace Zestova.Game.Tests.Shell;

/// <summary>Words that belong to a button, a switch or a booster are tapped as often as these themselves.</summary>
public sealed class TapTest : GameTest
{
    /// <summary>Columns: a screen, one of its looks, and words on it.</summary>
    [Theory]
    [InlineData("UI/Gameplay/GamePause", "", "Pause/Restart")]
    [InlineData("UI/Gameplay/GamePause", "", "Pause/Leave")]
    [InlineData("Prefabs/LevelScreen", "", "LevelScreen/UpgradeHelps")]
    [InlineData("Prefabs/LevelScreen", "needs a better kitchen", "LevelScreen/UpgradeHelps")]
    [InlineData("Prefabs/Setting", "", "Setting/Music")]
    [InlineData("Prefabs/BoostShop", "", "Boost_3")]
    [InlineData("Prefabs/ChooseDecorate", "", "Decorate/Decorate1_Name")]
    public void WordsHearWhatTheyBelongTo(string path, string state, string term)
    {
        ConnectDB.LoadDataGame();
        Templates.Prepare(path, state);
        var screen = Templates.Create(path, UIController.Instance.Node)!;
        Step(1.5f);
        var words = screen.FindAll<Label>().First(label => label.IsAwake && label.Text == Texts.Of(term));
        Assert.True(App.Stage.Input.At(Middle(words)) is Button { IsInviting: true }, $"nothing hears a tap on \"{words.Text}\"");
    }

    /// <summary>Each tap finds the words of the last one still there.</summary>
    [Fact]
    public void WhoAsksAboutOneBoosterAfterTheOtherIsToldAboutEach()
    {
        ConnectDB.LoadDataGame();
        Templates.Prepare("Prefabs/BoostShop");
        var shop = Templates.Create("Prefabs/BoostShop", UIController.Instance.Node)!;
        Step(1.5f);
        Assert.Equal([BoosterRow.Explain(Booster.DoubleCoins), BoosterRow.Explain(Booster.CoolPans), ""],
            new[] { Booster.DoubleCoins, Booster.CoolPans, Booster.CoolPans }.Select(Ask));

        string Ask(int booster)
        {
            Tap(shop.FindAll<Label>().First(label => label.Text == Texts.Of($"Boost_{booster}")), 0.6f);
            return string.Join(' ', App.Stage.Root.FindAll<UIWarningHandle>()
                .Where(static bubble => bubble.Node.IsAwake)
                .Select(static bubble => bubble.Node.FindFirst<Label>()!.Text));
        }
    }
}
