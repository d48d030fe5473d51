namespace Zestova.Game.Tests.Kit;

public sealed class InfoRowTest : GameTest
{
    [Fact]
    public void ASwitchAlsoHearsItsWord()
    {
        var changes = new List<bool>();
        var toggle = new Toggle(true, changes.Add);
        var row = App.Stage.Root.AddChild(new InfoRow("ui/sound", "Sound", 396, 86, toggle));
        Step();
        Tap(row.Word, 0.5f);
        Assert.True(row.FindAll<Picture>().Single(static picture => picture.Source == "ui/sound").IsGrey);
        Tap(toggle, 0.5f);
        Assert.Equal([false, true], changes);
    }
}
