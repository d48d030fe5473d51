using System.Text.RegularExpressions;
using Zestova.Workbench.Check;

namespace Zestova.Workbench.Tests.Check;

public sealed class RulesTest
{
    [Fact]
    public void TheContentHasNoMistakes()
    {
        var found = Rules.Find(ContentFolder.Find());
        Assert.True(found.Count == 0, string.Join('\n', found));
    }

    [Fact]
    public void EveryLanguageIsLookedAt() => Assert.Equal(Language.All.Length, ContentFolder.Find().Names("texts").Count());

    // After such a mistake some rules can't look at the rest, so each stands alone here; most others are in Mistakes.
    // Columns: the file, what stands there, what is put in its place, and what has to be found.
    [Theory]
    [InlineData("tables/Ads.json", "\"VideoAds\"", "\"VideoAd\"", "tables/Ads.json: The JSON property 'VideoAd'")]
    [InlineData("tables/Ads.json", null, null, "tables/Ads.json: is missing")]
    [InlineData("tables/SeasonPass.json", null, null, "SeasonRules could not look at everything")]
    [InlineData("tables/SeasonPass_LastGift.json", null, "[]", "SeasonRules could not look at everything")]
    [InlineData("tables/Tutorials.json", null, "[null]", "TutorialRules could not look at everything")]
    [InlineData("tables/Adds.json", null, "{}", "tables/Adds.json: no table")]
    [InlineData("tables/Shop.json", ",", "", "tables/Shop.json: '\"' is invalid")]
    [InlineData("texts/German.json", ",", "", "texts/German.json: '\"' is invalid")]
    [InlineData("tables/GamePlay11.json", "\"15\":", "\"115\":", "tables/GamePlay11.json: has no level 15")]
    [InlineData("tables/SeasonPass.json", "\"7\": ", "\"77\":", "tables/SeasonPass.json: has no row 7")]
    [InlineData("tables/Shop.json", "\"IDBoost\": \"#,#", "\"IDBoost\": \"1;3", "\"1;3")]
    [InlineData("tables/StorePrices.json", "\"gem03\"", "\"gem33\"", "has no price for \"gem03\"")]
    [InlineData("tables/Achievement.json", "\"39\":", "\"40\":", "tables/Achievement.json: has no row 39, which Pizzeria.cs counts towards")]
    [InlineData("tables/BoostShop.json", "\"26\": ", "\"27\": ", "tables/BoostShop.json: has no row 26")]
    public void AMistakeThatHidesOthersIsFound(string file, string? right, string? wrong, string finding)
    {
        var content = ContentFolder.Find();
        var text = right is null ? wrong : Replace(content.Text(file), right, wrong!);
        Assert.True(right is null || text is not null, $"{file} no longer says {right}: write here what stands there now.");

        Assert.Contains(
            Rules.Find(ContentFolder.Find(new Dictionary<string, string?> { [file] = text })),
            line => line.Contains(finding, StringComparison.Ordinal));
    }

    /// <summary>Whoever changes much at once hears of all that is wrong, as far as no mistake hides another.</summary>
    [Fact]
    public void ManyMistakesAreFoundTogether()
    {
        var missed = new List<string>();
        foreach (var mistakes in Mistakes.Contents)
        {
            var (changes, findings) = Read(mistakes);
            var found = Rules.Find(ContentFolder.Find(changes));
            missed.AddRange(findings.Where(finding => !found.Exists(line => line.Contains(finding, StringComparison.Ordinal))));
            missed.AddRange(found.Where(static line => line.Contains("could not look at everything", StringComparison.Ordinal)));
        }
        Assert.True(missed.Count == 0, $"""
            The check doesn't find all that is wrong in Mistakes.cs. Where you have changed a table, it may only say it with other numbers: write these there.
            {string.Join('\n', missed)}
            """);
    }

    /// <summary>Whoever is told of a mistake that is none spoils what was right.</summary>
    [Fact]
    public void WhatIsRightAtALimitIsNotReported()
    {
        var (changes, _) = Read($$"""
            tables/GamePlay11.json
                "1": … "Mode": # | "Mode": 0
                "5": … "Mode": # | "Mode": 1
                "1": … "CusNum": # | "CusNum": 29
                "5": … "CusNum": # | "CusNum": 30
                "1": … "TimeWait": # | "TimeWait": 5
                "1": … "Boost": # | "Boost": 26
            tables/ControlKey_1.json
                "1": … "Key": # | "Key": 3
            tables/MissionBig.json
                "0": … "CountNeed": # | "CountNeed": 1
                "0": … "TypeReward3": # | "TypeReward3": 17
            tables/FirstPurchaseEvent.json
                "Type": # | "Type": 17
            tables/WelcomeBack.json
                "Type": # | "Type": 13
            tables/NoAdsIAP.json
                "LstIDBoost": [#, #, #, # | "LstIDBoost": [0, 14, 15, 13
            tables/RewardAdsMap.json
                "LstIDReward": "[# | "LstIDReward": "[13
            tables/SeasonPass.json
                "1": … "TypeRewardBuy": "#" | "TypeRewardBuy": "19"
                "3": … "TypeRewardBuy": "#" | "TypeRewardBuy": "13"
                "4": … "TypeRewardBuy": "#" | "TypeRewardBuy": "17"
                "1": … "TypeRewardFree": "#" | "TypeRewardFree": "13"
                "2": … "TypeRewardFree": "#" | "TypeRewardFree": "17"
                "0": | "{{Mistakes.Steps}}": { "ID": {{Mistakes.Steps}}, "Point": 1 }, "0":
            tables/SeasonPass_LastGift.json
                "ID": # | "ID": {{Mistakes.Steps + 1}}
                "Point": # | "Point": {{Mistakes.LargestGift - 1}}
                "TypeReward": "#,#,#,# | "TypeReward": "15,13,0,17
            tables/Achievement.json
                "1": … "NumAchivement": # | "NumAchivement": 1
            tables/PiggyData.json
                "GemPiggyMax": # | "GemPiggyMax": 120
                "GemPiggyMin": # | "GemPiggyMin": 119
            tables/RewardWatchVideo.json
                "1": … "percent1": # | "percent1": 100
                "2": … "percent1": # | "percent1": 0
            tables/CustomerAds.json
                "2": … "Coins": # | "Coins": 20
            tables/Shop.json
                "13": … "Bonus": # | "Bonus": 61
            tables/StorePrices.json
                "welcomepack": #.# | "welcomepack": 100
                "welcomepacksale": #.# | "welcomepacksale": 43
                "bundle01": #.# | "bundle01": 100
                "bundle01sale": #.# | "bundle01sale": 56.7
            """);
        Assert.Empty(Rules.Find(ContentFolder.Find(changes)));
    }

    // Reads changes that are written as in Mistakes. Those of what is right have no findings.
    private static (Dictionary<string, string?> Changes, List<string> Findings) Read(string lines)
    {
        var (content, file) = (ContentFolder.Find(), "");
        var changes = new Dictionary<string, string?>();
        var (findings, gone) = (new List<string>(), new List<string>());
        foreach (var line in lines.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.Split(" | ") is not [var right, var wrong, .. var found])
            {
                file = line;
                continue;
            }
            if (right == "the file") changes[file] = wrong == "gone" ? null : wrong;
            else if (Replace(changes.GetValueOrDefault(file) ?? content.Text(file), right, wrong) is { } changed) changes[file] = changed;
            else gone.Add($"{file}: {right}");
            findings.AddRange(found.SelectMany(static all => all.Split(" & ")));
        }
        Assert.True(gone.Count == 0, $"""
            The content no longer says this. Write what stands there now into the same lines of RulesTest.cs and Mistakes.cs.
            {string.Join('\n', gone)}
            """);
        return (changes, findings);
    }

    // Null where nothing like it stands there.
    private static string? Replace(string text, string right, string wrong)
    {
        var (place, next) = (Match.Empty, 0);
        foreach (var step in right.Split(" … "))
        {
            place = new Regex(Regex.Escape(step).Replace(@"\#", @"-?\d+", StringComparison.Ordinal)).Match(text, next);
            if (!place.Success) return null;
            next = place.Index + place.Length;
        }
        return text[..place.Index] + wrong + text[next..];
    }
}
