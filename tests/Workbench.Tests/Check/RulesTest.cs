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

    // What stands in the file, what is put there instead, and what has to be found.
    [Theory]
    [InlineData("tables/Ads.json", "\"VideoAds\"", "\"VideoAd\"", "tables/Ads.json: The JSON property 'VideoAd'")]
    [InlineData("tables/Ads.json", null, null, "tables/Ads.json: is missing")]
    [InlineData("tables/SeasonPass_LastGift.json", null, "[]", "SeasonRules could not look at everything")]
    [InlineData("tables/Tutorials.json", null, "[null]", "TutorialRules could not look at everything")]
    [InlineData("tables/Adds.json", null, "{}", "tables/Adds.json: no table")]
    [InlineData("tables/Shop.json", ",", "", "tables/Shop.json: '\"' is invalid")]
    [InlineData("texts/German.json", ",", "", "texts/German.json: '\"' is invalid")]
    [InlineData("tables/GamePlay11.json", "\"15\":", "\"115\":", "tables/GamePlay11.json: has no level 15")]
    [InlineData("tables/SeasonPass.json", "\"7\": ", "\"77\":", "tables/SeasonPass.json: has no row 7")]
    [InlineData("tables/GamePlay11.json", "\"Type\": 1", "\"Type\": 4", "level 1 has a goal of kind 4")]
    [InlineData("tables/GamePlay13.json", "2_2", "2_3", "counts on the upgrade \"2_3\"")]
    [InlineData("tables/Cus_Order11.json", "\"IdFood1\": 2", "\"IdFood1\": 7", "level 1 orders dish 7, which isn't sold")]
    [InlineData("tables/Cus_Order11.json", "\"IdFood1\": 2", "\"IdFood1\": 6", "level 1 orders dish 6 before it is unlocked")]
    [InlineData("tables/Food.json", "\"Food3\": 4", "\"Food3\": 5", "level 4 orders dish 4 before it is unlocked")]
    [InlineData("tables/Upgrade1.json", "\"Recomment\": 2", "\"Recomment\": 1", "needs a rank from 1 to 39 of its own")]
    [InlineData("tables/Upgrade1.json", "\"Index\": 4", "\"Index\": 5", "upgrade 1 of item 1 brings nothing")]
    [InlineData("tables/Upgrade3.json", "\"Price\": 130", "\"Price\": 100", "item 1 isn't what the rules make")]
    [InlineData("tables/SpinWheel.json", "\"percent\": 22", "\"percent\": 23", "add up to 101 %")]
    [InlineData("tables/DailyTask.json", "\"RewardType\": 14", "\"RewardType\": 17", "gives kind 17, which isn't paid there")]
    [InlineData("tables/DailyBonus.json", "\"Boost\": 10", "\"Boost\": 2", "day 3 gives kind 2, which isn't paid there")]
    [InlineData("tables/FirstPurchaseEvent.json", "\"Type\": 3", "\"Type\": 2", "gives kind 2, which isn't paid there")]
    [InlineData("tables/FoodFest.json", "\"5,2\"", "\"5\"", "has 2 kinds and 1 amounts")]
    [InlineData("tables/RewardAdsMap.json", "[100, 1,", "[100,", "row 1 has 10 steps, 10 kinds and 9 amounts")]
    [InlineData("tables/ExchanceCoinShop.json", "\"ID\": 14", "\"ID\": 15", "row 12 gives kind 15, which isn't paid there")]
    [InlineData("tables/Shop.json", "\"1,3,5,6\"", "\"1,2,5,6\"", "gives kind 2, which isn't paid there")]
    [InlineData("tables/Shop.json", "\"1,3,5,6\"", "\"1;3;5;6\"", "\"1;3;5;6\" is no list")]
    [InlineData("tables/Shop.json", "\"Bonus\": 80", "\"Bonus\": 400", "says -400%, but \"supperwelcomepacksale\" is 80% cheaper")]
    [InlineData("tables/Shop.json", "\"Bonus\": 69", "\"Bonus\": 50", "says -50%, but \"megawelcomepacksale\" is 69% cheaper")]
    [InlineData("tables/Shop.json", "\"Bonus\": 16", "\"Bonus\": 20", "gem pack 3 says \"Save 20%\", but a gem in it is 16% cheaper")]
    [InlineData("tables/StorePrices.json", "\"kit01\": 14.99", "\"kit01\": 13.99", "\"kit01sale\" is 71% cheaper than \"kit01\", but its tag says -75%")]
    [InlineData("tables/StorePrices.json", "\"gem03\"", "\"gem33\"", "has no price for \"gem03\"")]
    [InlineData("tables/ControlKey_1.json", "\"Key\": 2", "\"Key\": 4", "the gate at level 16 finds 14 keys")]
    [InlineData("tables/ControlKey_2.json", "130, \"Key\": 1", "130, \"Key\": 4", "asks for 130 keys, but there are 129")]
    [InlineData("tables/Mission.json", "\"Card\": 2", "\"Card\": 7", "the first decoration takes more cards")]
    [InlineData("tables/Mission2.json", "\"Phase\": 1", "\"Phase\": 2", "tables/ProcessMission2.json: doesn't have")]
    [InlineData("tables/Mission2.json", "\"Card\": 5", "\"Card\": 1", "tables/Mission2.json: when all is built, 6 cards are left")]
    [InlineData("tables/Achievement.json", "\"39\":", "\"40\":", "tables/Achievement.json: has no row 39, which Pizzeria.cs counts towards")]
    [InlineData("tables/BoostShop.json", "\"LevelUnlock\": 10,", "\"LevelUnlock\": 13,", "booster 3 shares level 13")]
    [InlineData("tables/BoostShop.json", "\"26\": ", "\"27\": ", "tables/BoostShop.json: has no row 26")]
    [InlineData("tables/PiggyData.json", "\"GemPiggyMin\": 60", "\"GemPiggyMin\": 600", "the bank opens when it is full")]
    [InlineData("tables/DailyTask.json", "\"IdTask\": 2,", "\"IdTask\": 3,", "task 3 stands in two places")]
    [InlineData("tables/DailyTask.json", "\"IdTask\": 2,", "\"IdTask\": 99,", "task 99 can't be done")]
    [InlineData("tables/DailyTask.json", "\"Goal\": 1,", "\"Goal\": 0,", "task 2 can't be done")]
    [InlineData("tables/Tutorials.json", "Tutorial/Level1_1", "Tutorial/Level1_9", "there is no text \"Tutorial/Level1_9\"")]
    [InlineData("tables/Tutorials.json", "\"idClick\": 0", "\"idClick\": 1", "asks for a tap on nothing")]
    [InlineData("tables/MoreTutorialGP.json", "TutorialTips", "TutorialTip", "lacks TutorialTips")]
    [InlineData("art/map2/path.json", "landmark-gondola", "landmark-gondolas", "art/map2/landmark-gondola.svg: nothing asks for it")]
    [InlineData("art/map2/path.json", "\"restaurant-8.svg\"", "\"landmark-gondola.svg\"", "art/map2/path.json: has no place for map2/restaurant-8")]
    [InlineData("art/map2/path.json", "[-595, -22], ", "", "art/map2/path.json: has places for 129 levels, but there are 130")]
    [InlineData("art/kitchen3/layout.json", "\"tray-lemon\"", "\"tray-lemons\"", "has no place for \"tray-lemon\"")]
    [InlineData("art/map2/panel-12.svg", null, null, "art/map2/panel-12: is missing")]
    [InlineData("art/map/button-wheel.svg", null, null, "art/map/button-wheel: is missing")]
    [InlineData("art/kitchen3/pictures/kemlv2_top1.svg", null, null, "art/kitchen3/pictures/kemlv2_top1: is missing")]
    [InlineData("art/kitchen7/pictures/Dia_lv3.svg", null, null, "art/kitchen7/pictures/Dia_lv3: is missing")]
    [InlineData("art/ui/icons/gem.svg", null, null, "art/ui/icons/gem: is missing, but ")]
    [InlineData("../ARCHITECTURE.md", "Shift/GameManage.cs", "Shift/GameManager.cs", "ARCHITECTURE.md: there is no Shift/GameManager.cs")]
    [InlineData("../CONTRIBUTING.md", "--project tools/Workbench", "--project tools/Bench", "CONTRIBUTING.md: there is no tools/Bench")]
    [InlineData("../README.md", "(ARCHITECTURE.md)", "(DESIGN.md)", "README.md: leads to DESIGN.md")]
    [InlineData("sounds/effects/wheel_turns.json", null, null, "sounds/wheel_turns: is missing, but SpinWheel.cs plays it")]
    [InlineData("sounds/music/GP_Res_8.json", null, null, "sounds/GP_Res_8: is missing, but Pizzeria.cs plays it")]
    [InlineData("texts/English.json", "\"Restaurant/Name8\":", "\"Restaurant/Name9\":", "Pizzeria.cs: there is no text \"Restaurant/Name8\"")]
    [InlineData("texts/English.json", "\"2nd3\":", "\"2nd33\":", "LevelRule.cs: there is no text \"2nd3\"")]
    [InlineData("texts/English.json", "\"Download/World\":", "\"Download/Worlds\":", ".cs: there is no text \"Download/World\"")]
    [InlineData("texts/English.json", "\"Pause/Title\":", "\"Restart/Title\":", "nothing asks for \"Restart/Title\"")]
    [InlineData("texts/English.json", "\"LevelScreen/Goal\":", "\"LevelScreen/HardGoal\":", "nothing asks for \"LevelScreen/HardGoal\"")]
    [InlineData("texts/English.json", "\"Goto\":", "\"Gotten\":", "nothing asks for \"Gotten\"")]
    [InlineData("texts/English.json", "\"Upgrade/Res3Item9\":", "\"Upgrade/Res3Item99\":", "tables/Upgrade3.json: there is no text \"Upgrade/Res3Item9\"")]
    [InlineData("texts/German.json", "\"Ja\"", "\"अ\"", "offers German, but the game's faces lack letters")]
    [InlineData("texts/German.json", "\"OK\":", "\"Okay\":", "texts/German.json: lacks \"OK\"")]
    [InlineData("texts/German.json", "{0}", "{1}", "has other placeholders")]
    [InlineData("texts/Russian.json", "{0}", "(один|два|три) {0} (ключ|ключа)", "Russian counts in 3")]
    public void AMistakeIsFound(string file, string? right, string? wrong, string finding)
    {
        var content = ContentFolder.Find();
        var text = right is null ? wrong : Replace(file, content.Text(file), right, wrong!);

        Assert.Contains(
            Rules.Find(ContentFolder.Find(new Dictionary<string, string?> { [file] = text })),
            line => line.Contains(finding, StringComparison.Ordinal));
    }

    /// <summary>Whoever changes much at once hears of all that is wrong: none of it hides another.</summary>
    [Fact]
    public void ManyMistakesAreFoundTogether()
    {
        foreach (var mistakes in Mistakes.Contents)
        {
            var (changes, findings) = Read(mistakes);
            var found = Rules.Find(ContentFolder.Find(changes));
            string[] missed =
            [
                .. findings.Where(finding => !found.Exists(line => line.Contains(finding, StringComparison.Ordinal))),
                .. found.Where(static line => line.Contains("could not look at everything", StringComparison.Ordinal)),
            ];
            Assert.True(missed.Length == 0, string.Join('\n', missed));
        }
    }

    /// <summary>Whoever is told of a mistake that is none spoils what was right.</summary>
    [Fact]
    public void WhatIsRightAtALimitIsNotReported()
    {
        var (changes, _) = Read("""
            tables/GamePlay11.json
                "CusNum": 5, | "CusNum": 29,
                "CusNum": 50 | "CusNum": 30
                "TimeWait": 180 | "TimeWait": 5
                "Boost": -1 | "Boost": 26
            tables/ControlKey_1.json
                "Key": 1 | "Key": 3
            tables/MissionBig.json
                "CountNeed": 3 | "CountNeed": 1
                "TypeReward3": 10 | "TypeReward3": 17
            tables/FirstPurchaseEvent.json
                "Type": 6 | "Type": 17
            tables/WelcomeBack.json
                "Type": 10 | "Type": 13
            tables/NoAdsIAP.json
                [0, 14, 15, 6] | [0, 14, 15, 13]
            tables/RewardAdsMap.json
                [14, 10, | [13, 10,
            tables/SeasonPass.json
                "TypeRewardBuy": "15" | "TypeRewardBuy": "19"
                "TypeRewardBuy": "14" | "TypeRewardBuy": "13"
                "TypeRewardBuy": "6" | "TypeRewardBuy": "17"
                "TypeRewardFree": "10" | "TypeRewardFree": "13"
                "TypeRewardFree": "15" | "TypeRewardFree": "17"
            tables/SeasonPass_LastGift.json
                "Point": 32 | "Point": 130
                15,14,0,26 | 15,13,0,17
            tables/Achievement.json
                "NumAchivement": 5 | "NumAchivement": 1
            tables/PiggyData.json
                "GemPiggyMin": 60 | "GemPiggyMin": 119
            tables/RewardWatchVideo.json
                "percent1": 50 | "percent1": 100
                "percent1": 40 | "percent1": 0
            tables/CustomerAds.json
                "Coins": 22 | "Coins": 20
            tables/Shop.json
                "Bonus": 57 | "Bonus": 61
            tables/StorePrices.json
                "bundle01sale": 2.99 | "bundle01sale": 2.84
            """);
        Assert.Empty(Rules.Find(ContentFolder.Find(changes)));
    }

    // Reads changes that are written as in Mistakes. Those of what is right have no findings.
    private static (Dictionary<string, string?> Changes, List<string> Findings) Read(string lines)
    {
        var (content, file) = (ContentFolder.Find(), "");
        var changes = new Dictionary<string, string?>();
        var findings = new List<string>();
        foreach (var line in lines.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.Split(" | ") is not [var right, var wrong, .. var found])
            {
                file = line;
                continue;
            }
            changes[file] = (right, wrong) switch
            {
                ("the file", "gone") => null,
                ("the file", _) => wrong,
                _ => Replace(file, changes.GetValueOrDefault(file) ?? content.Text(file), right, wrong),
            };
            findings.AddRange(found.SelectMany(static all => all.Split(" & ")));
        }
        return (changes, findings);
    }

    private static string Replace(string file, string text, string right, string wrong)
    {
        var at = text.IndexOf(right, StringComparison.Ordinal);
        Assert.True(at >= 0, $"{file} doesn't hold {right} any more");
        return text[..at] + wrong + text[(at + right.Length)..];
    }
}
