namespace Zestova.GameServer.Tests;

public sealed class SwitchesTest
{
    private const string Help = """
        A server.
          --port NUMBER      where it listens
          --data FOLDER      its files
          --server ADDRESS   another one
          --drawing gl|memory  how it draws
          --open             lets the network in
        """;

    [Fact]
    public void SwitchesComeInAnyOrder()
    {
        var switches = Switches.Read(["--open", "--port", "5080", "--data", "My games"], Help);
        Assert.Equal(
            (true, 5080, "My games", null, 7),
            (switches.Has("--open"), switches.Number("--port", 0), switches.Text("--data"), switches.Text("--drawing"), switches.Number("--scene", 7)));
        Assert.False(switches.WantsHelp);
        foreach (var address in new[] { "192.168.1.5:5080", "kitchen-pc:5080", "https://cooks.example/" })
        {
            Assert.Equal(address, Switches.Read(["--server", address], Help).Text("--server"));
        }
        Assert.True(Switches.Read(["--help"], Help).WantsHelp);
    }

    [Theory]
    [InlineData("There is no switch \"--prot\".", "--prot", "5080")]
    [InlineData("There is no switch \"5080\".", "5080")]
    [InlineData("--port needs NUMBER, not \"abc\".", "--port", "abc")]
    [InlineData("--port needs NUMBER, not \"65536\".", "--port", "65536")]
    [InlineData("--port needs NUMBER.", "--port")]
    [InlineData("--data needs FOLDER.", "--data", "--open")]
    [InlineData("--data needs FOLDER, not \"\".", "--data", "")]
    [InlineData("--server needs ADDRESS, not \"192.168.1.5:508O\".", "--server", "192.168.1.5:508O")]
    [InlineData("--server needs ADDRESS, not \"5080\".", "--server", "5080")]
    [InlineData("--drawing needs gl|memory, not \"pencil\".", "--drawing", "pencil")]
    public void WhoMistypesIsToldWhatThereIs(string said, params string[] args)
    {
        var error = Assert.Throws<FormatException>(() => Switches.Read(args, Help));
        Assert.StartsWith(said, error.Message, StringComparison.Ordinal);
        Assert.EndsWith(Help, error.Message, StringComparison.Ordinal);
    }
}
