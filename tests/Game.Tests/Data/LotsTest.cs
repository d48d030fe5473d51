namespace Zestova.Game.Tests.Data;

public sealed class LotsTest
{
    /// <summary>Each as often as it weighs: what weighs nothing is never drawn.</summary>
    [Fact]
    public void ATicketBelongsToOne()
    {
        string[] all = ["a0", "b3", "c0", "d2"];
        Assert.Equal("b3 b3 b3 d2 d2 ", string.Join(' ', Enumerable.Range(0, 6).Select(ticket => Lots.Draw(all, static one => one[1] - '0', ticket))));
    }
}
