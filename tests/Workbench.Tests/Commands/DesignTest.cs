using System.Text.RegularExpressions;
using DesignCommand = Zestova.Workbench.Commands.Design;

namespace Zestova.Workbench.Tests.Commands;

public sealed class DesignTest
{
    /// <summary>Players' marks know an item by the name in the table: under another one they would unpack it once more.</summary>
    [Fact]
    public void AnItemWithANewNameIsStillTheSame()
    {
        var content = ContentFolder.Find();
        var texts = content.Text("texts/English.json");
        var renamed = Regex.Replace(texts, "(?<=\"Upgrade/Res3Item1\": \")[^\"]+", "Juicer");
        Assert.NotEqual(texts, renamed);
        var made = DesignCommand.Tables(ContentFolder.Find(new Dictionary<string, string?> { ["texts/English.json"] = renamed }));
        Assert.Equal(content.Text("tables/Upgrade3.json"), made["Upgrade3"]);
    }

    /// <summary>What a row works out from its columns isn't written as one.</summary>
    [Fact]
    public void TheTablesAreThoseThatTheRulesMake()
    {
        var content = ContentFolder.Find();
        foreach (var (table, text) in DesignCommand.Tables(content))
        {
            Assert.True(
                content.Text($"tables/{table}.json") == text,
                $"tables/{table}.json differs: run \"dotnet run -c Release --project tools/Workbench -- design\" and commit what it writes");
        }
    }
}
