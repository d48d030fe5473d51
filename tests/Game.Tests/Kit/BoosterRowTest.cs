namespace Zestova.Game.Tests.Kit;

public sealed class BoosterRowTest : GameTest
{
    /// <summary>Columns: how many he owns, whether it is taken, and what is seen at it.</summary>
    [Theory]
    [InlineData(20, 0, false, "ui/row ui/plus")]
    [InlineData(20, 1, false, "ui/row ui/count 1")]
    [InlineData(20, 12, false, "ui/row ui/count 12")]
    [InlineData(20, 1, true, "ui/row-on ui/check")]
    [InlineData(2, 3, false, "ui/row grey ui/lock")]
    public void ABoosterSaysHowManyThereAre(int level, int owned, bool isTaken, string seen)
    {
        WorldMapScene.PlayedUpTo(level);
        DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(Booster.DoubleCoins), owned);
        GameSetting.ChosenBoosts[Booster.DoubleCoins] = isTaken;
        var row = App.Stage.Root.AddChild(new BoosterRow(static _ => { }));
        Step();
        var slot = row.FindAll<BoosterSlot>().Single(static slot => slot.Number == Booster.DoubleCoins);
        Assert.Equal(seen, string.Join(' ', slot.FindAll<Node>().Where(static part => part.IsAwake).Select(static part => part switch
        {
            Picture { Source: "ui/icons/boost_3" } icon => icon.IsGrey ? "grey" : "",
            Picture picture => picture.Source,
            Label label => label.Text,
            _ => "",
        }).Where(static word => word.Length > 0)));
    }

    /// <summary>
    /// He owns one "Double coins" and one "Helping hand", which works already. A video has paid for "Cool pans", and "Easy combo" is still locked.
    /// Below each tap stands what comes of it.
    /// </summary>
    [Fact]
    public void ATapTakesABoosterPutsItBackOrLeadsToMore()
    {
        WorldMapScene.PlayedUpTo(60);
        foreach (var number in BoosterRow.Numbers)
            DataManager.m_DataCurrency.SetBooster(GameSetting.BoostOf(number), number is Booster.DoubleCoins or Booster.HelpingHand ? 1 : 0);
        GameSetting.ChosenBoosts[Booster.CoolPans] = GameSetting.FreeBoosts[Booster.CoolPans] = true;
        var news = new List<string>();
        var row = App.Stage.Root.AddChild(new BoosterRow(number => news.Add($"buy {number}")) { Changed = () => news.Add("changed") });
        Step();
        var slots = row.FindAll<BoosterSlot>().ToDictionary(static slot => slot.Number);
        slots[Booster.HelpingHand].ShowRunning();
        Step();
        Assert.Equal("ui/row-on", slots[Booster.HelpingHand].Face!.Source);
        foreach (var (number, outcome) in ((int, string)[])
            [
                (Booster.DoubleCoins, "click, changed, 1 3 are taken"), (Booster.DoubleCoins, "click, changed, 1 are taken"),
                (Booster.CoolPans, "click, changed,  are taken"), (Booster.CoolPans, "click, buy 1, changed,  are taken"),
                (Booster.TurboStove, "click, buy 6, changed,  are taken"), (Booster.HelpingHand, " are taken"),
                (Booster.EasyCombo, "click, changed, Unlocks at level 9-1, Grand Boulevard,  are taken"),
            ])
        {
            var before = Audio.Time;
            Tap(slots[number], 1);
            if (SoundLibrary.Find("snd_BtnNormal")!.LastPlayed >= before) news.Insert(0, "click");
            news.AddRange(App.Stage.Root.FindAll<UIWarningHandle>().Select(static bubble => bubble.Text));
            news.Add($"{string.Join(' ', BoosterRow.Numbers.Where(static number => GameSetting.ChosenBoosts[number]))} are taken");
            Assert.Equal((number, outcome), (number, string.Join(", ", news)));
            news.Clear();
        }
    }

    /// <summary>Whoever takes one and then doesn't play would pay for it in another level.</summary>
    [Fact]
    public void NothingStaysTakenForTheNextLevel()
    {
        bool[][] all = [GameSetting.ChosenBoosts, GameSetting.TimedBoosts, GameSetting.FreeBoosts];
        Array.ForEach(all, static taken => taken[Booster.DoubleCoins] = taken[Booster.HelpingHand] = true);
        BoosterRow.Clear();
        Assert.DoesNotContain(true, all.SelectMany(static taken => taken));
    }

    /// <summary>Columns: what helps most in this level, how far he has come, and where the tag stands.</summary>
    [Theory]
    [InlineData(Booster.DoubleCoins, 60, Booster.DoubleCoins)]
    [InlineData(Booster.DoubleCoins, 5, 0)]
    [InlineData(Booster.HelpingHand, 60, 0)]
    [InlineData(0, 60, 0)]
    public void WhatHelpsMostHasATagUntilItIsTaken(int best, int level, int tagged)
    {
        WorldMapScene.PlayedUpTo(level);
        GameSetting.Recommend_Boost = best;
        var row = App.Stage.Root.AddChild(new BoosterRow(static _ => { }));
        Step();
        row.FindAll<BoosterSlot>().Single(static slot => slot.Number == Booster.HelpingHand).ShowRunning();
        row.Recommend();
        Step(1);
        Assert.Equal(tagged, Tagged());
        GameSetting.ChosenBoosts[best] = true;
        Step();
        Assert.Equal(0, Tagged());

        int Tagged() => row.FindAll<Tag>().SingleOrDefault(static tag => tag.IsAwake)?.Parent is BoosterSlot slot ? slot.Number : 0;
    }
}
