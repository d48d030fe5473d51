using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Zestova.Workbench.Tests.Design;

public sealed class PriceTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("zestova").FullName;

    /// <summary>The workbench was built before, and has packed the old one.</summary>
    [Fact]
    public void ARestaurantIsDesignedByThePriceThatWasJustWritten()
    {
        foreach (var part in new[] { "tables", "texts" })
        {
            var copy = Directory.CreateDirectory(Path.Combine(folder, "content", part)).FullName;
            foreach (var file in Directory.EnumerateFiles(ContentFolder.Find().File(part), "*.json"))
                File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        }
        var table = Path.Combine(folder, "content", "tables", "Upgrade3.json");
        var price = new Regex("(?<=\"Index\": )\\d+(?=.*\"Lemon\")");
        File.WriteAllText(table, price.Replace(File.ReadAllText(table), "100", 1));
        using var designer = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Workbench"), ["design", "3"])
        {
            WorkingDirectory = folder,
            // Once killed, it can't take its own files away.
            Environment = { ["TMPDIR"] = folder, ["TMP"] = folder },
        })!;
        try
        {
            // The levels take minutes, but higher upgrades are there at once.
            Assert.True(SpinWait.SpinUntil(() => Prices() is [100, > 100, > 100], TimeSpan.FromMinutes(1)), string.Join(", ", Prices()));
        }
        finally
        {
            designer.Kill();
            designer.WaitForExit();
        }

        int[] Prices()
        {
            // On Windows the designer couldn't write it meanwhile, unless that is allowed here.
            using var text = new StreamReader(new FileStream(table, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return [.. price.Matches(text.ReadToEnd()).Select(static found => int.Parse(found.Value))];
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
