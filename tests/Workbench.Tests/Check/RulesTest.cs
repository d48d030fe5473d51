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
        var text = right is null ? wrong : Replace(content.Text(file), right, wrong!);

        Assert.Contains(
            Rules.Find(ContentFolder.Find(new Dictionary<string, string?> { [file] = text })),
            line => line.Contains(finding, StringComparison.Ordinal));
    }

    /// <summary>Whoever changes much at once hears of all that is wrong: none of it hides another.</summary>
    [Fact]
    public void ManyMistakesAreFoundTogether()
    {
        (string File, string Right, string Wrong, string Finding)[] mistakes =
        [
            ("tables/GamePlay11.json", "\"Level\": 2,", "\"Level\": 3,", "level 2 calls itself 3"),
            ("tables/GamePlay11.json", "\"CusNum\": 5, ", "\"CusNum\": 30,", "level 1 needs 1 to 29 customers"),
            ("tables/GamePlay11.json", "\"CusNum\": 50", "\"CusNum\": 29", "level 5 needs 30 seconds or more"),
            ("tables/GamePlay12.json", "\"Codition\": 0", "\"Codition\": 99", "level 1 has a rule 99, which nobody knows"),
            ("tables/GamePlay12.json", "\"Boost\": -1", "\"Boost\": 13", "level 1 recommends booster 13"),
            ("tables/GamePlay13.json", "\"TimeWait\": 36", "\"TimeWait\": 4", "level 1 lacks a goal, patience, arrivals or a combo time"),
            ("tables/GamePlay14.json", "\"TimeCombo\": 5", "\"TimeCombo\": 0", "tables/GamePlay14.json: level 1 lacks a goal"),
            ("tables/Cus_Order11.json", "\"IdFood1\": 3, \"IdFood2\": 3", "\"IdFood1\": 3, \"IdFood3\": 3", "a customer of level 2 leaves out a dish"),
            ("tables/Cus_Order12.json", "\"1\": [", "\"1001\": [", "level 1 needs two customers or more"),
            ("tables/Revert_Upgrade.json", "\"8\": ", "\"9\": ", "has no row 8"),
            ("tables/Upgrade4.json", "\"Price\": 110", "\"Price\": 0", "tables/Upgrade4.json: upgrade 1 of item 1 has no price"),
            ("tables/Upgrade8.json", "\"2\": [", "\"99\": [", "item 2 needs a first row"),
            ("tables/Shop.json", "\"1,3,5,6\"", "\"1,1,5,6\"", "names a kind twice"),
            ("tables/Bundle.json", "\"AllBoost\": 2", "\"AllBoost\": 0", "tables/Bundle.json: row 1 gives nothing"),
            ("tables/Shop.json", "\"Gems2\": 120", "\"Gems2\": 12", "larger gem packs don't hold more"),
            ("tables/StorePrices.json", "\"removeadsale\": 2.99", "\"removeadsale\": 0.99", "nobody buys \"removeads01\""),
            ("tables/GiftDaily.json", "\"Quantity\": 200", "\"Quantity\": 0", "row 1 gives nothing"),
            ("tables/DailyTask.json", "\"IdTask\": 1,", "\"IdTask\": 2,", "group 1 has to begin with task 1"),
            ("tables/DailyTaskGif.json", "\"1\": [", "\"1\": [ {},", "set 1 has 4 boxes"),
            ("tables/DailyBonus.json", "\"Gems\": 0, ", "\"Gems\": 5, ", "day 1 shows one gift"),
            ("tables/DailyBonus.json", "\"Gems\": 20,", "\"Gems\": 0,", "day 7 shows coins, gems and lives"),
            ("tables/Mission.json", "\"Card\": 3", "\"Card\": 300", "tables/Mission.json: all decorations take"),
            ("tables/MissionBig.json", "\"CountNeed\": 3", "\"CountNeed\": 30", "counts more decorations than there are"),
            ("tables/ProcessMissionBig.json", "[", "[ {},", "needs 5 rows"),
            ("tables/CustomerAds.json", "\"Coins\": 22", "\"Coins\": 23", "the chances of row 2 add up to 100"),
            ("tables/SmallGift.json", "\"Percent\": 40", "\"Percent\": 41", "the rows add up to 101 %"),
            ("tables/SpinWheel.json", "\"percent\": 22", "\"percent\": 21", "the prizes of row 1 add up to 99 %"),
            ("tables/RewardWatchVideo.json", "\"percent1\": 50", "\"percent1\": 101", "row 1 has a chance of 101 %"),
            ("tables/Achievement.json", "\"Level2\": 5,", "\"Level2\": 2,", "the goals of row 1 don't rise"),
            ("tables/Achievement.json", "\"Level5\": 95,", "\"Level5\": 96,", "the first world has 95 levels"),
            ("tables/FoodFest.json", "\"Point1\": 5", "\"Point1\": 10", "the points of the boxes don't rise"),
            ("tables/CoinCombo.json", "\"Combo3\": 1", "\"Combo3\": 0", "longer combos don't pay more"),
            ("tables/SeasonPass.json", "\"TypeBundle\": \"1\"", "\"TypeBundle\": \"\"", "row 0 has several rewards and no box"),
            ("tables/SeasonPass.json", "\"Point\": 14", "\"Point\": 0", "row 1 takes 0 points"),
            ("tables/SeasonPass.json", "\"ID\": 30", "\"ID\": 31", "row 30 calls itself 31"),
            ("tables/SeasonPass.json", "\"Point\": 14", "\"Point\": 140", "more than a season brings"),
            ("tables/SeasonPass.json", "\"ID\": 3,", "\"ID\": 4,", "row 3 calls itself 4"),
            ("tables/SeasonPass_LastGift.json", "\"ID\": 31", "\"ID\": 30", "the gift is step 31, not 30"),
            ("tables/BoostShop.json", "\"LevelUnlock\": 7,", "\"LevelUnlock\": 8,", "the cupcake is introduced at level 7"),
            ("tables/BoostShop.json", "\"LevelUnlock\": 1, ", "\"LevelUnlock\": 3, ", "booster 7 comes with level 3, but BoosterLesson has no lesson"),
            ("tables/BoostShop.json", "\"LevelUnlock\": 10,", "\"LevelUnlock\": 15,", "booster 3 has to come before booster 6"),
            ("tables/BoostShop.json", "\"LevelUnlock\": 104,", "\"LevelUnlock\": 94,", "booster 11 belongs to the second world"),
            ("tables/BoostShop.json", "\"PriceBoost\": 10,", "\"PriceBoost\": 0,", "booster 13 costs nothing"),
            ("tables/BoostShop.json", "\"LevelUnlock\": 9,", "\"LevelUnlock\": 12,", "no script at level 12 shows booster 5"),
            ("tables/BoostShop.json", "\"LevelUnlock\": 107,", "\"LevelUnlock\": 106,", "no script at level 101 shows booster 4"),
            ("tables/Tutorials.json", "\"ScaleTarget\": [1.0, 1.0]", "\"ScaleTarget\": [1.0]", "level 1, step 0 lacks a place or a size"),
            ("tables/MoreTutorialGP.json", "TutorialTips", "TutorialTip", "nobody plays TutorialTip"),
            ("texts/German.json", "\"OK\":", "\"Okay\":", "\"Okay\" is no term of the game"),
            ("texts/German.json", "vor {0} (Sekunde", "vor (Sekunde", "has a counted word and no number"),
            ("texts/German.json", "{0} (Münze|Münzen)", "{0} (Münze|Münzen|Münzen)", "has a word in 3 forms; German counts in 2"),
        ];
        var content = ContentFolder.Find();
        var changes = new Dictionary<string, string?> { ["texts/Latin.json"] = "{}", ["texts/Thai.json"] = null };
        foreach (var (file, right, wrong, _) in mistakes) changes[file] = Replace(changes.GetValueOrDefault(file) ?? content.Text(file), right, wrong);

        var found = Rules.Find(ContentFolder.Find(changes));
        string[] others =
        [
            "the game doesn't know the language", "has no switch for Latin", "lacks \"Language/Latin\"", "offers Thai, which has no texts",
            "booster 4 shares level 106",
        ];
        string[] missed = [.. mistakes.Select(static mistake => mistake.Finding).Concat(others)
            .Where(finding => !found.Exists(line => line.Contains(finding, StringComparison.Ordinal)))];
        Assert.True(missed.Length == 0, string.Join('\n', missed));
    }

    private static string Replace(string text, string right, string wrong)
    {
        var at = text.IndexOf(right, StringComparison.Ordinal);
        Assert.True(at >= 0, $"The file doesn't hold {right} any more");
        return text[..at] + wrong + text[(at + right.Length)..];
    }
}
