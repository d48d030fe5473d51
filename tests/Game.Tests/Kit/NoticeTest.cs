namespace Zestova.Game.Tests.Kit;

public sealed class NoticeTest : GameTest
{
    [Fact]
    public void ItsButtonSaysAndDoesWhatItWasTold()
    {
        var tapped = 0;
        Notice.Show("News", "A few words", "Cook!", () => tapped++);
        Step(1);
        var notice = App.Stage.Root.FindFirst<Notice>()!.Node;
        Assert.Equal(["News", "A few words", "Cook!"], notice.FindAll<Label>().Select(static label => label.Text));
        Tap(notice.FindFirst<TextButton>(), 1);
        Assert.Equal((1, true), (tapped, notice.IsDestroyed));
    }
}
