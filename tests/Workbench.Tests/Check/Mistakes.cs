namespace Zestova.Workbench.Tests.Check;

/// <summary>What the check has to find.</summary>
internal static class Mistakes
{
    /// <summary>The rows of the season pass: it may get longer or shorter.</summary>
    public static readonly int Steps = ContentFolder.Find().Read(Table.SeasonPass).Count;

    /// <summary>So many points may the season's last gift take after all others: more than 700 nobody wins.</summary>
    public static readonly int LargestGift = 700 - ContentFolder.Find().Read(Table.SeasonPass).Values.Sum(static step => step.Point);

    // The levels of both worlds.
    private static readonly int first = GameWorld.All[0].Levels, second = GameWorld.All[1].Levels;

    // Below a file's name, each line tells what stands there, what is put in its place, and what is to be found then: " & " joins two findings.
    // " … " leads from a row to what stands in it, and # is any number: so it may be another one tomorrow.
    // What a finding compares is set here, too, on both sides: a price and its sale, for example.
    // Mistakes that would hide each other are in different contents. In each, the files stand in the order of their names.
    public static readonly string[] Contents =
    [
        $$"""
        ../ARCHITECTURE.md
            Shift/GameManage.cs | Shift/GameManager.cs | ARCHITECTURE.md: there is no Shift/GameManager.cs
        ../CONTRIBUTING.md
            --project tools/Workbench | --project tools/Bench | CONTRIBUTING.md: there is no tools/Bench
            `UIController.Rules.cs` | `Controller.Rules.cs` | CONTRIBUTING.md: there is no Controller.Rules.cs
        ../README.md
            (ARCHITECTURE.md) | (DESIGN.md) | README.md: leads to DESIGN.md
        art/kitchen3/layout.json
            "tray-lemon" | "tray-lemons" | has no place for "tray-lemon"
        art/kitchen3/pictures/kemlv2_top1.svg
            the file | gone | art/kitchen3/pictures/kemlv2_top1: is missing
        art/kitchen4/pictures/burgers_13.svg
            the file | gone | art/kitchen4/pictures/burgers_13: is missing
        art/kitchen5/pictures/bep3.svg
            the file | gone | art/kitchen5/pictures/bep3: is missing
        art/kitchen7/pictures/Dia_lv3.svg
            the file | gone | art/kitchen7/pictures/Dia_lv3: is missing
        art/map/button-wheel.svg
            the file | gone | art/map/button-wheel: is missing
        art/map/path.json
            "level": 26 | "level": 27 | art/map/path.json: has no landmark for the gate at level 26
            "restaurant-4.svg" | "restaurant-5.svg" | art/map/path.json: has no place for map/restaurant-4 & art/map/restaurant-5: is missing
        art/map2/panel-12.svg
            the file | gone | art/map2/panel-12: is missing
        art/map2/path.json
            landmark-gondola | landmark-gondolas | art/map2/landmark-gondola.svg: nothing asks for it
            "levels": [[#, #], [ | "levels": [[ | art/map2/path.json: has places for {{second - 1}} levels, but there are {{second}}
        art/ui/icons/boost_5.svg
            the file | gone | art/ui/icons/boost_5: is missing
        art/ui/icons/gem.svg
            the file | gone | art/ui/icons/gem: is missing, but
        art/ui/toggle-on.svg
            the file | gone | art/ui/toggle-on: is missing, but
        sounds/effects/snd_GetGlass.json
            the file | gone | sounds/snd_GetGlass: is missing, but Seafood.cs plays it
        sounds/effects/snd_TimeClock.json
            the file | gone | sounds/snd_TimeClock: is missing, but TopBar.cs plays it
        sounds/effects/wheel_turns.json
            the file | gone | sounds/wheel_turns: is missing, but SpinWheel.cs plays it
        sounds/effects/Win-Game.json
            the file | gone | sounds/Win-Game: is missing, but AudioManage.Effects.cs plays it
        sounds/music/GP_Res_8.json
            the file | gone | sounds/GP_Res_8: is missing, but Pizzeria.cs plays it
        tables/Achievement.json
            "1": … "NumAchivement": # | "NumAchivement": 6 | the goals of row 1 don't rise
            "2": … "NumAchivement": # | "NumAchivement": 0 | the goals of row 2 don't rise
            "3": … "Level5": # | "Level5": 1 | the goals of row 3 don't rise
            "4": … "Level1": # | "Level1": 0 | the goals of row 4 don't rise
            "23": … "Level5": # | "Level5": {{first + 1}} | the first world has {{first}} levels
        tables/BoostShop.json
            "10": … "LevelUnlock": # | "LevelUnlock": 2 | the cupcake is introduced at level 7 & booster 10 shares level 2
            "7": … "LevelUnlock": # | "LevelUnlock": 3 | booster 7 comes with level 3, but BoosterLesson has no lesson
            "3": … "LevelUnlock": # | "LevelUnlock": {{first}} | booster 3 shares level {{first}} & booster 3 has to come before booster 6
            "6": … "LevelUnlock": # | "LevelUnlock": 22 | booster 6 shares level 22 & booster 6 has to come before booster 1
            "1": … "LevelUnlock": # | "LevelUnlock": 13 | booster 1 shares level 13 & booster 1 has to come before booster 26
            "26": … "LevelUnlock": # | "LevelUnlock": 12 | booster 26 shares level 12 & booster 26 has to come before booster 11
            "11": … "LevelUnlock": # | "LevelUnlock": 5 | booster 11 shares level 5 & booster 11 belongs to the second world
            "13": … "PriceBoost": # | "PriceBoost": 0 | booster 13 costs nothing
            "5": … "LevelUnlock": # | "LevelUnlock": 12 | booster 5 shares level 12 & no script at level 12 shows booster 5
            "4": … "LevelUnlock": # | "LevelUnlock": {{first + 11}} | booster 4 shares level {{first + 11}} & no script at level 101 shows booster 4
        tables/Bundle.json
            "1": … "AllBoost": # | "AllBoost": 0 | Bundle.json: row 1 gives nothing
            "IDBoost": "#,# | "IDBoost": "1,14 | Bundle.json: row 1 gives kind 14
        tables/CoinCombo.json
            "Combo8": # | "Combo8": 1 | longer combos don't pay more
        tables/CompleteWorld.json
            "1": … "Boost3": # | "Boost3": 2 | CompleteWorld.json: row 1 gives kind 2, which isn't paid there
        tables/ControlKey_1.json
            "{{first}}": … "Key": # | "Key": 4 | the end of the world asks for {{first}} keys, but there are {{first - 1}}
        tables/ControlKey_2.json
            "2": … "Key": # | "Key": 0 | ControlKey_2.json: the gate at level 11 finds 9 keys
        tables/Cus_Order11.json
            "2": [ | "2": [{ "IdFood1": 3, "IdFood3": 3 }, | a customer of level 2 leaves out a dish
            "3": [ | "3": [{ "IdFood2": 2 }, | a customer of level 3 leaves out a dish
            "4": [ | "4": [{ "IdFood1": 2, "IdFood2": 98, "IdFood3": 99 }, | level 4 orders dish 98, which isn't sold & level 4 orders dish 99, which isn't sold
            "1": … "IdFood1": # | "IdFood1": 7 | level 1 orders dish 7, which isn't sold
        tables/Cus_Order12.json
            "1": [ | "1001": [ | Cus_Order12.json: level 1 needs two customers or more
        tables/Cus_Order14.json
            "1": [ | "1": [{ "IdFood1": 97 }], "1001": [ | Cus_Order14.json: level 1 needs two customers or more & Cus_Order14.json: level 1 orders dish 97
        tables/Cus_Order84.json
            "91": … "IdFood1": # | "IdFood1": 99 | Cus_Order84.json: level 91 orders dish 99
        tables/CustomerAds.json
            "2": … "EasyCombo": # | "EasyCombo": 1 | the chances of row 2 add up to 100
        tables/DailyBonus.json
            "1": … "Gems": # | "Gems": 5 | day 1 shows one gift
            "7": … "Gems": # | "Gems": 0 | day 7 shows coins, gems and lives
            "3": … "Boost": # | "Boost": 2 | day 3 gives kind 2, which isn't paid there
        tables/DailyTask.json
            "2": … "RewardNum": # … "RewardNum": # | "RewardNum": 0 | DailyTask.json: task 6 of group 2 gives nothing
            "IdTask": 1, | "IdTask": 2, | group 1 has to begin with task 1
            "2": [ | "9": [{ "IdTask": 1, "Goal": 1 }], "2": [ | group 9 has nothing to change a task for
            "1": … "RewardType": # … "RewardType": # | "RewardType": 17 | DailyTask.json: task 2 of group 1 gives kind 17
            "1": … "Goal": # … "Goal": # | "Goal": 0 | task 2 can't be done
        tables/DailyTaskGif.json
            "1": … "Type1": # | "Type1": 13 | DailyTaskGif.json: box 1 of set 1 gives kind 13
            "1": … "Num1": # … "Num1": # | "Num1": 0 | DailyTaskGif.json: box 2 of set 1 gives nothing
            "1": … "TypeBoost1": # … "TypeBoost1": # … "TypeBoost1": # | "TypeBoost1": 12 | DailyTaskGif.json: box 3 of set 1 gives kind 12
            "2": … "Numboost1": # … "Numboost1": # | "Numboost1": 0 | DailyTaskGif.json: box 2 of set 2 gives nothing
            "2": … "TypeBoost2": # … "TypeBoost2": # … "TypeBoost2": # | "TypeBoost2": 13 | DailyTaskGif.json: box 3 of set 2 gives kind 13
            "4": … "Numboost2": # … "Numboost2": # … "Numboost2": # | "Numboost2": 0 | DailyTaskGif.json: box 3 of set 4 gives nothing
            "1": [ | "1": [ {}, | DailyTaskGif.json: set 1 has 4 boxes
        tables/ExchanceCoinShop.json
            "MaxValue": # | "MaxValue": 0 | ExchanceCoinShop.json: row 1 gives nothing
            "ID": 14 | "ID": 15 | row 12 gives kind 15, which isn't paid there
        tables/FeaturePack.json
            "LstIDBoost": [#, # | "LstIDBoost": [1, 14 | FeaturePack.json: pack 1 gives kind 14
            "2": … "LstQuantityReward": [#, # | "LstQuantityReward": [3, 0 | FeaturePack.json: pack 2 gives nothing
            "1": … "Bonus": # | "Bonus": 60 | says -60%, but "featurepack01sale" is 52% cheaper
        tables/FirstPurchaseEvent.json
            "Quantity": # | "Quantity": 0 | FirstPurchaseEvent.json: a row gives nothing
            "Type": # | "Type": 2 | FirstPurchaseEvent.json: a row gives kind 2
        tables/Food.json
            "1": … "Food3": # | "Food3": 5 | level 4 orders dish 4 before it is unlocked
        tables/FoodFest.json
            "TypeReward1": "# | "TypeReward1": "13 | FoodFest.json: box 1 gives kind 13
            "CountReward1": "# | "CountReward1": "0 | FoodFest.json: box 1 gives nothing
            "TypeReward2": "#,# | "TypeReward2": "15,26 | FoodFest.json: box 2 gives kind 26
            "CountReward2": "#,# | "CountReward2": "5,0 | FoodFest.json: box 2 gives nothing
            "TypeReward3": "#,#,# | "TypeReward3": "15,0,13 | FoodFest.json: box 3 gives kind 13
            "CountReward3": "#,# | "CountReward3": "15,0 | FoodFest.json: box 3 gives nothing
            "Point1": # | "Point1": 9999 | the points of the boxes don't rise
        tables/GamePlay11.json
            "Level": 2, | "Level": 3, | level 2 calls itself 3
            "1": … "TimeInit": # | "TimeInit": 0 | GamePlay11.json: level 1 lacks a goal, patience, arrivals or a combo time
            "2": … "Goal": # | "Goal": 0 | GamePlay11.json: level 2 lacks a goal
            "1": … "Mode": # | "Mode": 0
            "1": … "CusNum": # | "CusNum": 30 | level 1 needs 1 to 29 customers
            "4": … "Mode": # | "Mode": 0
            "4": … "CusNum": # | "CusNum": 0 | level 4 needs 1 to 29 customers
            "5": … "Mode": # | "Mode": 1
            "5": … "CusNum": # | "CusNum": 29 | level 5 needs 30 seconds or more
            "3": … "NeedToUpgrade": " | "NeedToUpgrade": "2_1, | level 3 counts on the upgrade "2_1"
            "4": … "NeedToUpgrade": " | "NeedToUpgrade": "0_2, | level 4 counts on the upgrade "0_2"
            "5": … "NeedToUpgrade": " | "NeedToUpgrade": "10_2, | level 5 counts on the upgrade "10_2"
            "1": … "Type": # | "Type": 4 | level 1 has a goal of kind 4
        tables/GamePlay12.json
            "1": … "Type": # | "Type": 0 | GamePlay12.json: level 1 has a goal of kind 0
            "1": … "Codition": # | "Codition": 99 | level 1 has a rule 99, which nobody knows
            "1": … "Boost": # | "Boost": 10 | level 1 recommends booster 10
        tables/GamePlay13.json
            "1": … "TimeWait": # | "TimeWait": 4 | GamePlay13.json: level 1 lacks a goal
            "NeedToUpgrade": " | "NeedToUpgrade": "2_3, | counts on the upgrade "2_3"
        tables/GamePlay14.json
            "1": … "TimeCombo": # | "TimeCombo": 0 | GamePlay14.json: level 1 lacks a goal
        tables/GamePlay84.json
            "91": … "Type": # | "Type": 5 | GamePlay84.json: level 91 has a goal of kind 5
        tables/GemRestConvert.json
            "8": | "0": | GemRestConvert.json: has no row 8
        tables/GiftboxLandmark.json
            "Type": # | "Type": 13 | GiftboxLandmark.json: row 1 gives kind 13
            "Quantity": # … "Quantity": # | "Quantity": 0 | GiftboxLandmark.json: row 2 gives nothing
        tables/GiftDaily.json
            "1": … "Quantity": # | "Quantity": 0 | GiftDaily.json: row 1 gives nothing
            "2": … "Reward": # | "Reward": 13 | GiftDaily.json: row 2 gives kind 13
        tables/GiftWeekly.json
            "1": … "Reward": "#,# | "Reward": "14,13 | GiftWeekly.json: row 1 gives kind 13
            "3": … "Quantity": "#,# | "Quantity": "15,0 | GiftWeekly.json: row 3 gives nothing
        tables/Mission.json
            "2": … "Card": # | "Card": 300 | tables/Mission.json: all decorations take & tables/Mission2.json: all decorations take
        tables/Mission2.json
            "1": … "Phase": # | "Phase": 2 | tables/ProcessMission2.json: doesn't have
        tables/MissionBig.json
            "0": … "CountNeed": # | "CountNeed": 30 | MissionBig.json: counts more decorations than there are
            "0": … "TypeReward1": # | "TypeReward1": 13 | MissionBig.json: row 0 gives kind 13
            "1": … "NumberReward1": # | "NumberReward1": 0 | MissionBig.json: row 1 gives nothing
            "2": … "NumberReward2": # | "NumberReward2": 0 | MissionBig.json: row 2 gives nothing
            "3": … "TypeReward2": # | "TypeReward2": 13 | MissionBig.json: row 3 gives kind 13
            "4": … "TypeReward3": # | "TypeReward3": 13 | MissionBig.json: row 4 gives kind 13
        tables/MissionBig2.json
            "5": … "CountNeed": # | "CountNeed": 99 | MissionBig2.json: counts more decorations than there are
            "4": … "NumberReward3": # | "NumberReward3": 0 | MissionBig2.json: row 4 gives nothing
        tables/MoreTutorialGP.json
            TutorialTips | TutorialTip | nobody plays TutorialTip
        tables/NoAdsIAP.json
            "LstIDBoost": [#, #, #, # | "LstIDBoost": [0, 14, 15, 17 | NoAdsIAP.json: the pack gives kind 17
            "LstQuantityReward": [# | "LstQuantityReward": [0 | NoAdsIAP.json: the pack gives nothing
            "Bonus": # | "Bonus": 50
        tables/PiggyData.json
            "GemPiggyMin": # | "GemPiggyMin": 600 | the bank opens when it is full
        tables/ProcessMission.json
            "ID": 24 | "ID": 25 | ProcessMission.json: doesn't have the missions
        tables/ProcessMissionBig.json
            [ | [ {}, | needs 5 rows
        tables/ProcessMissionBig2.json
            [ | [ {}, | needs 6 rows
        tables/Revert_Upgrade.json
            "8": | "0": | Revert_Upgrade.json: has no row 8
        tables/RewardAdsMap.json
            "LstIDReward": "[# | "LstIDReward": "[17 | RewardAdsMap.json: row 1 gives kind 17
            "LstNumReward": "[# | "LstNumReward": "[0 | RewardAdsMap.json: row 1 gives nothing
            "2": … "LstIDReward": "[#, | "LstIDReward": "[ | RewardAdsMap.json: row 2 has 10 steps, 9 kinds and 10 amounts
        tables/RewardRest.json
            "8": | "1": | RewardRest.json: has no row 8
        tables/RewardWatchVideo.json
            "1": … "percent1": # | "percent1": 101 | row 1 has a chance of 101 %
            "2": … "percent1": # | "percent1": -1 | row 2 has a chance of -1 %
        tables/SeasonPass.json
            "1": … "TypeRewardBuy": "#" | "TypeRewardBuy": "18" | SeasonPass.json: the paid side of row 1 gives kind 18
            "3": … "CountRewardBuy": "# | "CountRewardBuy": "0 | SeasonPass.json: the paid side of row 3 gives nothing
            "4": … "TypeRewardFree": "#" | "TypeRewardFree": "19" | SeasonPass.json: the free side of row 4 gives kind 19
            "6": … "CountRewardFree": "#" | "CountRewardFree": "0" | SeasonPass.json: the free side of row 6 gives nothing
            "0": … "TypeBundle": "#" | "TypeBundle": "" | row 0 has several rewards and no box
            "7": … "TypeRewardFree": "#", "CountRewardFree": "#" | "TypeRewardFree": "15,14", "CountRewardFree": "3,3" | row 7 has several rewards and no box
            "0": … "Point": # | "Point": 1 | row 0 takes 1 points
            "1": … "Point": # | "Point": 0 | row 1 takes 0 points
            "ID": 30 | "ID": 31 | row 30 calls itself 31
            "0": | "{{Steps}}": { "ID": {{Steps}}, "Point": 1 }, "0": | the gift is step {{Steps + 1}}, not {{Steps}}
        tables/SeasonPass_LastGift.json
            "TypeReward": "# | "TypeReward": "19 | SeasonPass_LastGift.json: the gift gives kind 19
            "CountReward": "# | "CountReward": "0 | SeasonPass_LastGift.json: the gift gives nothing
            "Point": # | "Point": 999 | more than a season brings
        tables/Shop.json
            "9": … "IDBoost": "#,# | "IDBoost": "1,1 | Shop.json: row 9 names a kind twice
            "7": … "AllBoost": # | "AllBoost": 0 | Shop.json: row 7 gives nothing
            "3": … "Gems2": # | "Gems2": 12 | larger gem packs don't hold more
            "13": … "Bonus": # | "Bonus": 50 | says -50%, but "welcomepacksale" is 57% cheaper
            "14": … "Bonus": # | "Bonus": 400 | says -400%, but "supperwelcomepacksale" is 80% cheaper
            "16": … "Bonus": # | "Bonus": 50 | says -50%, but "megawelcomepacksale" is 69% cheaper
        tables/SmallGift.json
            "1": … "Percent": # | "Percent": 41 | the rows add up to 101 %
        tables/SpinWheel.json
            "1": … "percent": # | "percent": 21 | the prizes of row 1 add up to 99 %
            "2": { | "3": { "Boost1": { "percent": 60 }, "Boost2": { "percent": 40 } }, "2": { | row 3 can't be drawn before its boosters are unlocked
        tables/StarterKit.json
            "1": … "AllBoost": # | "AllBoost": 0 | StarterKit.json: kit 1 gives nothing
            "2": … "IDBoost": "#,# | "IDBoost": "1,14 | StarterKit.json: kit 2 gives kind 14
        tables/StorePrices.json
            "helperpack" | "helper" | has no price for "helperpack" of KeysIAPBundle
            "bundle01": #.# | "bundle01": 100
            "bundle01sale": #.# | "bundle01sale": 58.7 | "bundle01sale" is 41% cheaper than "bundle01", but its tag says -45%
            "kit02": #.# | "kit02": 100
            "kit02sale": #.# | "kit02sale": 18.7 | "kit02sale" is 81% cheaper
            "featurepack01": #.# | "featurepack01": 100
            "featurepack01sale": #.# | "featurepack01sale": 47.7 | "featurepack01sale" is 52% cheaper
            "featurepack02": #.# | "featurepack02": 100
            "featurepack02sale": #.# | "featurepack02sale": 18.7 | "featurepack02sale" is 81% cheaper
            "featurepack03": #.# | "featurepack03": 100
            "featurepack03sale": #.# | "featurepack03sale": 8.7 | "featurepack03sale" is 91% cheaper
            "removeads01": #.# | "removeads01": 17
            "removeads": #.# | "removeads": 100
            "removeadsale": #.# | "removeadsale": 17 | nobody buys "removeads01" & says -50%, but "removeadsale" is 83% cheaper
            "kit01": #.# | "kit01": 100
            "kit01sale": #.# | "kit01sale": 27.7 | "kit01sale" is 72% cheaper than "kit01", but its tag says -75%
            "welcomepack": #.# | "welcomepack": 100
            "welcomepacksale": #.# | "welcomepacksale": 43
            "supperwelcomepack": #.# | "supperwelcomepack": 100
            "supperwelcomepacksale": #.# | "supperwelcomepacksale": 20
            "megawelcomepack": #.# | "megawelcomepack": 100
            "megawelcomepacksale": #.# | "megawelcomepacksale": 31
        tables/Tutorials.json
            "ScaleTarget": [1.0, 1.0] | "ScaleTarget": [1.0] | level 1, step 0 lacks a place or a size
            "ScaleTarget2": [1, 1], "PosTarget1": 8 | "ScaleTarget2": [1], "PosTarget1": 8 | level 1, step 1 lacks a place or a size
            [114, 46], "WaitNextStep" | [114], "WaitNextStep" | level 1, step 3 lacks a place or a size
            Tutorial/Level1_1 | Tutorial/Level1_9 | there is no text "Tutorial/Level1_9"
            "idClick": # | "idClick": 1 | asks for a tap on nothing
        tables/Upgrade1.json
            "3": … "Index": # | "Index": 5
            "3": … "Index": # … "Index": # | "Index": 5 | upgrade 1 of item 3 brings nothing
            "1": … "Recomment": # … "Recomment": # | "Recomment": 0 | upgrade 1 of item 1 needs a rank from 1 to 39
            "1": … "Recomment": # … "Recomment": # … "Recomment": # | "Recomment": 40 | upgrade 2 of item 1 needs a rank from 1 to 39
            "9": … "Recomment": # … "Recomment": # | "Recomment": 1 | upgrade 1 of item 9 needs a rank from 1 to 39 of its own
            "1": … "Index": # | "Index": 5
            "1": … "Index": # … "Index": # | "Index": 5 | upgrade 1 of item 1 brings nothing
        tables/Upgrade3.json
            "1": … "Price": # … "Price": # | "Price": 100 | Upgrade3.json: item 1 isn't what the rules make
        tables/Upgrade4.json
            "1": … "Price": # … "Price": # | "Price": 0 | tables/Upgrade4.json: upgrade 1 of item 1 has no price
        tables/Upgrade8.json
            "17": [ | "1": [ | item 17 needs a first row
        tables/WelcomeBack.json
            "Type": # | "Type": 17 | WelcomeBack.json: a row gives kind 17
            "Quantity": # | "Quantity": 0 | WelcomeBack.json: a row gives nothing
        texts/English.json
            "Upgrade/Max": | "Upgrade/Max, lost": | .cs: there is no text "Upgrade/Max"
            "Pause/Title": | "Pause/TitleOfOld": "Halt", "Pause/Title": | nothing asks for "Pause/TitleOfOld"
            "DailyTask/DailyName5": | "DailyTask/DailyName5, lost": | DailyTask.json: there is no text "DailyTask/DailyName5"
            "Achievement/AchieName2": | "Achievement/AchieName2, lost": | Achievement.json: there is no text "Achievement/AchieName2"
            "Decorate/MissionContent1": | "Decorate/MissionContent1, lost": | Mission.json: there is no text "Decorate/MissionContent1"
            "Decorate2/1": | "Decorate2/1, lost": | Mission2.json: there is no text "Decorate2/1"
            "Tutorial/Burn_1": | "Tutorial/Burn_1, lost": | MoreTutorialGP.json: there is no text "Tutorial/Burn_1"
            "Boost_3": | "Boost_3, lost": | BoostShop.json: there is no text "Boost_3"
            "Tus27": | "Tus27, lost": | BoostShop.json: there is no text "Tus27"
            "Text_boost_info_Candy": | "Text_boost_info_Candy, lost": | BoostShop.json: there is no text "Text_boost_info_Candy"
            "Levscreen7": | "Levscreen7, lost": | LevelRule.cs: there is no text "Levscreen7"
            "Gameplay/Goal_trash": | "Gameplay/Goal_trash, lost": | LevelRule.cs: there is no text "Gameplay/Goal_trash"
            "Tus15": | "Tus15, lost": | LevelRule.cs: there is no text "Tus15"
            "Restaurant/Name8": | "Restaurant/Name9": | Pizzeria.cs: there is no text "Restaurant/Name8"
            "2nd3": | "2nd33": | LevelRule.cs: there is no text "2nd3"
            "Download/World": | "Download/Worlds": | .cs: there is no text "Download/World"
            "LevelScreen/Goal": | "LevelScreen/HardGoal": | nothing asks for "LevelScreen/HardGoal"
            "Goto": | "Gotten": | nothing asks for "Gotten"
            "Upgrade/Res3Item9": | "Upgrade/Res3Item99": | tables/Upgrade3.json: there is no text "Upgrade/Res3Item9"
        texts/German.json
            "OK": | "Okay": | "Okay" is no term of the game
            "Ja" | "Ja<br>" | German.json: "Button/Yes" has other placeholders or marks
            vor {0} (Sekunde | vor (Sekunde | has a counted word and no number
            {0} (Münze|Münzen) | {0} (Münze|Münzen|Münzen) | has a word in 3 forms; German counts in 2
            {0} | {1} | German.json: "YouhaveBoost" has other placeholders
        texts/Latin.json
            the file | {} | the game doesn't know the language & has no switch for Latin & lacks "Language/Latin"
        texts/Russian.json
            {0} | (один|два|три) {0} (ключ|ключа) | Russian counts in 3
        texts/Thai.json
            the file | gone | offers Thai, which has no texts
        """,
        """
        tables/BoostShop.json
            "3": … "LevelUnlock": # | "LevelUnlock": 13 | booster 3 shares level 13
        tables/CoinCombo.json
            "Combo3": # | "Combo3": 0 | longer combos don't pay more
        tables/Cus_Order11.json
            "1": … "IdFood1": # | "IdFood1": 6 | level 1 orders dish 6 before it is unlocked
        tables/DailyBonus.json
            "7": … "Coins": # | "Coins": 0 | day 7 shows coins, gems and lives
        tables/DailyTask.json
            "IdTask": 2, | "IdTask": 3, | task 3 stands in two places
        tables/FoodFest.json
            "Point3": # | "Point3": 1 | the points of the boxes don't rise
            "CountReward2": "#, | "CountReward2": " | has 2 kinds and 1 amounts
        tables/Mission.json
            "1": … "Card": # | "Card": 7 | the first decoration takes more cards
        tables/MoreTutorialGP.json
            TutorialTips | TutorialTip | lacks TutorialTips
        tables/RewardAdsMap.json
            "LstNumReward": "[#, | "LstNumReward": "[ | row 1 has 10 steps, 10 kinds and 9 amounts
        tables/Shop.json
            "16": … "Bonus": # | "Bonus": 64 | says -64%, but "megawelcomepacksale" is 69% cheaper
            "18": … "Gems2": # | "Gems2": 750 | larger gem packs don't hold more
            "9": … "IDBoost": "#,# | "IDBoost": "1,2 | gives kind 2, which isn't paid there
        tables/SpinWheel.json
            "1": … "percent": # | "percent": 23 | add up to 101 %
        tables/StorePrices.json
            "megawelcomepack": #.# | "megawelcomepack": 100
            "megawelcomepacksale": #.# | "megawelcomepacksale": 31
        texts/English.json
            "Pause/Title": | "Restart/Title": | nothing asks for "Restart/Title"
        texts/German.json
            "Ja" | "अ" | offers German, but the game's faces lack letters
            "OK": | "Okay": | texts/German.json: lacks "OK"
        """,
        $$"""
        art/map2/path.json
            "restaurant-8.svg" | "landmark-gondola.svg" | art/map2/path.json: has no place for map2/restaurant-8
        tables/ControlKey_1.json
            "3": … "Key": # | "Key": 4 | the gate at level 16 finds 14 keys
        tables/ControlKey_2.json
            "{{second}}": … "Key": # | "Key": 4 | asks for {{second}} keys, but there are {{second - 1}}
        tables/DailyBonus.json
            "7": … "intHeart": # | "intHeart": 0 | day 7 shows coins, gems and lives
        tables/DailyTask.json
            "IdTask": 2, | "IdTask": 99, | task 99 can't be done
        tables/Mission2.json
            "31": … "Card": # | "Card": 1
            "32": … "Card": # | "Card": 1 | tables/Mission2.json: when all is built,
        tables/PiggyData.json
            "GemPiggyMax": # | "GemPiggyMax": 120
            "GemPiggyMin": # | "GemPiggyMin": 120 | the bank opens when it is full
        tables/SeasonPass_LastGift.json
            "Point": # | "Point": {{LargestGift + 1}} | more than a season brings
        tables/Shop.json
            "1": … "Gems2": # | "Gems2": 10
            "3": … "Gems2": # | "Gems2": 50
            "3": … "Bonus": # | "Bonus": 20 | gem pack 3 says "Save 20%", but a gem in it is 16% cheaper
        tables/StorePrices.json
            "gem01": #.# | "gem01": 10
            "gem03": #.# | "gem03": 42
        """,
    ];
}
