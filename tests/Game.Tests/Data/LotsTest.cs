namespace Zestova.Game.Tests.Data;

public sealed class LotsTest
{
    [Fact]
    public void EachIsDrawnAsOftenAsItWeighs()
    {
        var weights = new Dictionary<string, int> { ["nothing"] = 0, ["coins"] = 3, ["nothing either"] = 0, ["gems"] = 2 };
        // There are five tickets.
        string?[] drawn = [.. Enumerable.Range(0, 6).Select(ticket => Lots.Draw(weights.Keys, one => weights[one], ticket))];
        Assert.Equal(["coins", "coins", "coins", "gems", "gems", null], drawn);
    }
}
