namespace Zestova.Game.Tests.Kit;

public sealed class BoosterRowTest : GameTest
{
    /// <summary>Columns: how many he owns, and whether it is taken before the tap and after it. A video may have paid for one that he doesn't own.</summary>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(1, true, false)]
    [InlineData(0, true, false)]
    public void ATapTakesABoosterOrPutsItBack(int owned, bool before, bool after)
    {
        WorldMapScene.PlayedUpTo(60);
        DataManager.m_DataCurrency.Boost3 = owned;
        GameSetting.ChosenBoosts[Booster.DoubleCoins] = before;
        var (start, changes) = (Audio.Time, 0);
        var row = App.Stage.Root.AddChild(new BoosterRow(static _ => { }) { Changed = () => changes++ });
        Step();
        Tap(SlotOf(row, Booster.DoubleCoins), 0.1f);
        Assert.Equal((after, 1), (GameSetting.ChosenBoosts[Booster.DoubleCoins], changes));
        Assert.Equal(after, row.FindAll<Picture>().Any(static picture => picture.IsAwake && picture.Source == "ui/check"));
        Assert.True(SoundLibrary.Find("snd_BtnNormal")!.LastPlayed >= start);
    }

    [Fact]
    public void AMissingBoosterIsForSaleAndALockedOneSaysWhenItComes()
    {
        WorldMapScene.PlayedUpTo(60);
        var sold = new List<int>();
        var row = App.Stage.Root.AddChild(new BoosterRow(sold.Add));
        Step();
        Tap(SlotOf(row, Booster.TurboStove), 1);
        Tap(SlotOf(row, Booster.EasyCombo), 1);
        Assert.Equal([Booster.TurboStove], sold);
        var (_, level) = GameWorld.At(Table.BoostShop[Booster.EasyCombo].LevelUnlock);
        Assert.Equal(Texts.Of("New_Text_UnlockAt_Boost", $"{level}-1", Texts.Of("Map6")), App.Stage.Root.FindFirst<UIWarningHandle>()!.Text);
        Assert.DoesNotContain(true, GameSetting.ChosenBoosts);
    }

    [Fact]
    public void ABoosterThatWorksAlreadyIsMarkedAndNotTakenAgain()
    {
        WorldMapScene.PlayedUpTo(60);
        var row = App.Stage.Root.AddChild(new BoosterRow(static _ => { }));
        Step();
        var slot = SlotOf(row, Booster.HelpingHand);
        slot.ShowRunning();
        Step();
        Tap(slot, 0.1f);
        Assert.Equal(("ui/row-on", false), (slot.Face!.Source, GameSetting.ChosenBoosts[Booster.HelpingHand]));
    }

    /// <summary>Whoever takes one and then doesn't play would pay for it in another level.</summary>
    [Fact]
    public void NothingStaysTakenForTheNextLevel()
    {
        bool[][] marks = [GameSetting.ChosenBoosts, GameSetting.TimedBoosts, GameSetting.FreeBoosts];
        foreach (var taken in marks) taken[Booster.CoolPans] = taken[Booster.HelpingHand] = true;
        BoosterRow.Clear();
        Assert.All(marks, static taken => Assert.DoesNotContain(true, taken));
    }

    /// <summary>
    /// Columns: what helps most in this level, how far he has come, and what has the tag; 0 is none. "Helping hand" works already.
    /// </summary>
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
        SlotOf(row, Booster.HelpingHand).ShowRunning();
        row.Recommend();
        Step(1);
        Assert.Equal(tagged, Tagged());
        GameSetting.ChosenBoosts[best] = true;
        Step();
        Assert.Equal(0, Tagged());

        int Tagged() => row.FindAll<Tag>().SingleOrDefault(static tag => tag.IsAwake)?.Parent is BoosterSlot slot ? slot.Number : 0;
    }

    private static BoosterSlot SlotOf(BoosterRow row, int number) => row.FindAll<BoosterSlot>().Single(slot => slot.Number == number);
}
