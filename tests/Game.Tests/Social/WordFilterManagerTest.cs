using System.Text.Json;

namespace Zestova.Game.Tests.Social;

public sealed class WordFilterManagerTest : GameTest
{
    [Theory]
    [InlineData("What the fuck, chef", "What the ****, chef")]
    [InlineData("FuUuck and sh1t", "****** and ****")]
    [InlineData("asssshole, 5h!t, $h1tty, n1gg3r, f\u200Buck", "*********, 5h!t, ******, ******, *****")]
    [InlineData("asssshoooole, killll yoursssself", "************, ******************")]
    [InlineData("du Arschlöcher!", "du ***********!")]
    [InlineData("sale pute, die Negerin", "*********, die *******")]
    [InlineData("иди нахуй ", "иди ***** ")]
    [InlineData("địt mẹ", "*** mẹ")]
    [InlineData("你这个大傻逼呀", "你这个大**呀")]
    [InlineData("come to www.example.com/x now", "come to ***************** now")]
    [InlineData("join soup.gg/x7 now", "join ********** now")]
    [InlineData("mail me: anna.b@example.org", "mail me: ******************")]
    [InlineData("I NEED LIVES NOW", "I need lives now")]
    [InlineData("Help!!!!!!!! Please?!?!?!", "Help!!! Please?!?")]
    public void WhatDoesNotBelongInAChatIsReplaced(string text, string clean)
    {
        WordFilterManager.Init();
        Assert.Equal(clean, WordFilterManager.Replace(text));
        Assert.Equal(clean, WordFilterManager.Replace(clean));
    }

    [Theory]
    [InlineData("Level 48 done! Never put three donuts in one pan... 5417 coins, OMG")]
    [InlineData("Scunthorpe cocktails with shiitake, a pique-nique en retard")]
    [InlineData("Welcome to Scunthooorpe, Muckefuck iiist guuut")]
    [InlineData("体操你会吗？ パチンコとファックスの行きちがい。 시발점")]
    [InlineData("Мандарины и педикюр, по рублю. Das ist ok.de nada. Ciao.io sono Anna, well done.gg. Sure.come here")]
    [InlineData("Pute mit Muckefuck ohne Schlamperei, dalam negeri, une salopette, you nutter. 肉まんこれ กระหรี่ปั๊บ")]
    public void HarmlessWordsStay(string text)
    {
        WordFilterManager.Init();
        Assert.Equal(text, WordFilterManager.Replace(text));
    }

    [Fact]
    public void NothingThatTheGameSaysIsABadWord()
    {
        WordFilterManager.Init();
        Assert.Equal(Texts.Languages.Order(), WordFilterManager.listFilterWords.Order());
        var said = Texts.Languages.SelectMany(language =>
            JsonSerializer.Deserialize<Dictionary<string, string>>(Resources.Read($"texts/{language}.json"))!.Values);
        Assert.All(said, text => Assert.Equal(text, ProfanityFilter.ReplaceAll(text, WordFilterManager.BadwordManager, WordFilterManager.listFilterWords)));
    }

    [Fact]
    public void WithoutWordListsTheOtherChecksStillApply()
    {
        Assert.Equal("fuck!!!", WordFilterManager.Replace("fuck!!!!!!"));
        WordFilterManager.Init();
        WordFilterManager.Init();
        Assert.Distinct(WordFilterManager.listFilterWords);
    }
}
