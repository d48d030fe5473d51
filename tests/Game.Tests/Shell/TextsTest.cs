using System.Text.RegularExpressions;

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

        // A screen that is hidden meanwhile.
        label.IsActive = false;
        I18nManager.Instance.ChangeLanguage("Spanish");
        label.IsActive = true;
        Step();
        Assert.Equal("Sí", label.Text);

        I18nManager.Instance.SetLabelTerm(label, "Anna");
        I18nManager.Instance.ChangeLanguage("French");
        Assert.Equal("Anna", label.Text);
        Assert.Equal("French", DataUtils.GetString("SetCurrentLanguage"));
    }

    /// <summary>A save may also come from a game that knew more languages.</summary>
    [Theory]
    [InlineData("German", "German")]
    [InlineData("Latin", "English")]
    public void TheLanguageIsThatOfTheLastTime(string chosen, string language)
    {
        DataUtils.SetString("SetCurrentLanguage", chosen);
        Assert.Equal((language, language == "German"), (Texts.Language, Texts.Of("Button/Yes") == "Ja"));
    }

    /// <summary>Columns: the computer's language, what the player then reads, and how a number and a price are written.</summary>
    [Theory]
    [InlineData("en", "English", "41,300 $4.99")]
    [InlineData("vi", "Vietnamese", "41.300 4,99 $")]
    [InlineData("fr", "French", "41 300 4,99 $")]
    [InlineData("ja", "Japanese", "41,300 $4.99")]
    [InlineData("de", "German", "41.300 4,99 $")]
    [InlineData("es", "Spanish", "41.300 4,99 $")]
    [InlineData("it", "Italian", "41.300 4,99 $")]
    [InlineData("ko", "Korean", "41,300 $4.99")]
    [InlineData("ru", "Russian", "41 300 4,99 $")]
    [InlineData("th", "Thai", "41,300 $4.99")]
    [InlineData("zh", "Chinese", "41,300 $4.99")]
    [InlineData("id", "Indonesian", "41.300 $4,99")]
    public void ANewPlayerReadsTheLanguageOfHisComputerAndItsNumbers(string system, string language, string numbers)
    {
        GameSetting.Languages = new() { [language] = 1 };
        EasyDownloaderExample.OnSetDefaultLanguage(system);
        Assert.Equal((language, numbers), (Texts.Language, $"{NumberText.Of(41_300)} {NumberText.Price("$4.99")}".Replace('\u00A0', ' ')));
    }

    /// <summary>Some letters are drawn in another way than in Chinese.</summary>
    [Fact]
    public void JapaneseHasItsOwnLetters()
    {
        foreach (var (language, isJapanese) in ((string, bool)[])[("Japanese", true), ("Chinese", false)])
        {
            Texts.Language = language;
            _ = Texts.Of("Button/Yes");
            Assert.Equal(isJapanese, Fonts.IsJapanese);
        }
    }

    [Fact]
    public void OfTwoValuesForOneGapTheLaterCountsAndTheOthersStay()
    {
        var label = App.Stage.Root.AddChild(new Label("") { Components = { new I18nText("Social/Left", ("name", "Leo"), ("name", "Mia")) } });
        Step();
        Assert.Equal(Texts.Of("Social/Left", ("name", "Mia")), label.Text);
        I18nManager.Instance.SetLabelTerm(label, "Social/Left", new Dictionary<string, string> { ["count"] = "3" });
        Assert.Equal(Texts.Of("Social/Left", ("name", "Mia")), label.Text);
    }

    [Fact]
    public void PlaceholdersAreFilledByNameAndByPosition()
    {
        Assert.Equal("3 minutes ago", Texts.Of("{0} minutes ago", 3));
        Assert.Equal("{[count]} left of 5", Texts.Of("{[count]} left of {[all]}", ("all", 5)));
        Assert.Equal("12,450 left of 9500", Texts.Of("{[count]} left of {[all]}", ("count", 12_450), ("all", 9500)));
        Assert.Equal("no such term", I18nManager.Instance.GetTextI18n("no such term"));
    }

    [Theory]
    [InlineData("English", "{0} (card|cards)", "1 card, 2 cards, 0 cards, 21 cards")]
    [InlineData("French", "{0} (carte|cartes)", "1 carte, 2 cartes, 0 carte")]
    [InlineData("Russian", "{0} (ключ|ключа|ключей)", "1 ключ, 2 ключа, 0 ключей, 5 ключей, 11 ключей, 12 ключей, 21 ключ, 104 ключа, 1,111 ключей")]
    [InlineData("English", "There (is|are) {0} (guest|guests) left (really)", "There is 1 guest left (really), There are 3 guests left (really)")]
    public void CountedWordsGoByTheirNumber(string language, string text, string expected)
    {
        Texts.Language = language;
        var counts = Regex.Matches(expected, @"\d[\d,]*\d|\d").Select(match => match.Value);

        Assert.Equal(expected, string.Join(", ", counts.Select(count => Texts.Of(text, count))));
    }

    [Theory]
    [InlineData(1, "Nutze einmal Münzen")]
    [InlineData(3, "Nutze 3-mal Münzen")]
    public void AFormMayHoldItsNumber(int count, string expected)
    {
        Texts.Language = "German";
        Assert.Equal(expected, Texts.Of("Nutze (einmal|{0}-mal) Münzen", count));
    }

    [Fact]
    public void EachWordGoesByItsOwnNumberAndNamesStayAsTheyAre() =>
        Assert.Equal(
            "(x|y) won 1 card and 2 keys",
            Texts.Of("{[name]} won {[cards]} (card|cards) and {[keys]} (key|keys)", ("name", "(x|y)"), ("cards", 1), ("keys", 2)));
}
