using Zestova.Desktop;

namespace Zestova.Game.Tests.Startup;

public sealed class LibrariesTest
{
    /// <summary>One that isn't asked for at the start would leave a game without letters, and nobody would say why.</summary>
    [Fact]
    public void EachLibraryBesideTheProgramIsAskedForAtTheStart()
    {
        Assert.True(Libraries.AreComplete);
        var beside = Directory.GetFiles(AppContext.BaseDirectory)
            .Where(static file => Path.GetExtension(file) is ".so" or ".dylib")
            .Select(static file => Path.GetFileNameWithoutExtension(file));
        var known = Libraries.All.Keys.Select(static name => name.StartsWith("lib", StringComparison.Ordinal) ? name : "lib" + name);
        Assert.Empty(beside.Except(known));
    }
}
