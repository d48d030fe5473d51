using Zestova.Game.Tests.Kitchen;

namespace Zestova.Game.Tests.Shell;

/// <summary>Whoever doesn't look hears what has happened. Behind each event stand its sounds, whichever comes first.</summary>
public sealed class SoundEffectsTest : KitchenTest
{
    /// <summary>Four guests sit at the bar; the last one waits to the end, so that the shift goes on.</summary>
    [Fact]
    public void AShiftIsHeard()
    {
        (string Part, Action Live, string Heard)[] shift =
        [
            ("it begins", () => Open("1 3, 2 2, 2, 4", static () => GameSetting.TIME_CUS = 200),
                "snd_PanelIn level_start snd_PanelOut snd_ItemEffect snd_kitchen_DrinkBegin"),
            ("juice is ready, the last guests order", () => { Seat(4); Step(5); }, "time-up snd_kitchen_DrinkEnd snd_OrderShow"),
            ("dough goes into a pan", () => Tap("tray-donut 1"), "snd_kitchen_FoodClick snd_kitchen_OvenBegin"),
            ("it is done", () => Tap("5"), "snd_kitchen_OvenEnd"),
            ("onto a plate", () => Tap("pan1 1"), "snd_kitchen_FoodClick snd_kitchen_GetPlate"),
            ("with chocolate to a guest", () => Tap("tray-chocolate slot1 1"), "snd_kitchen_FoodClick Combo1"),
            ("juice, the last that he wanted", () => Tap("machine-juice 2"),
                "Combo2 snd_OrderFinish snd_kitchen_DrinkBegin snd_kitchen_FoodClick snd_kitchen_GetDrink snd_CoinRun"),
            ("the next juice is ready", () => Tap("5"), "snd_kitchen_DrinkEnd"),
            ("three donuts are served", () => { for (var i = 0; i < 3; i++) Serve(2); Step(3); }, "Combo1 snd_OrderFinish Combo2 Combo3 snd_CoinRun"),
            ("a donut burns", () => Tap("tray-donut 21"), "snd_kitchen_FoodClick snd_kitchen_OvenBegin snd_kitchen_OvenEnd snd_kitchen_OvenBurnt"),
            ("it is thrown away", () => Tap("pan1 pan1 1"), "snd_kitchen_FoodClick Play_trash_sfx snd_kitchen_GetPlate"),
            ("a rule is broken", BreakRule, "error_violet Second-chance"),
        ];
        foreach (var (part, live, heard) in shift) Assert.Equal($"{part}: {Sorted(heard)}", $"{part}: {Sorted(Hear(live))}");
    }

    [Theory]
    [InlineData("Events/EventRewardPopup", "", "show-iap snd_BtnNormal Magic")]
    [InlineData("Prefab/IAPPopup/FeaturePack", "", "Pop-open")]
    [InlineData("Prefab/ItemUpgradeDone", "", "Magic")]
    [InlineData("Prefab/LevelFailed", "", "POP_LOSE_sfx")]
    [InlineData("Prefabs/CongratDecorate", "", "Win-Game")]
    [InlineData("Prefabs/FullStar", "", "POP_Win_congratulations FireworksSound")]
    [InlineData("Prefabs/GroupRewardIAP", "on its way", "snd_CoinClick snd_DiamondAdd snd_CoinRun snd_DiamondGain")]
    [InlineData("Prefabs/PopupRewardVideo", "", "POP_Win_congratulations")]
    [InlineData("Prefabs/SeasonPass", "new level", "snd_DiamondGain")]
    [InlineData("Prefabs/SpinWheel", "won", "POP_Win_congratulations")]
    [InlineData("Prefabs/Starter_Kits", "", "")]
    [InlineData("Prefabs/UIUpgrade", "", "snd_ItemEffect")]
    [InlineData("UI/Gameplay/GameWin", "", "Win-Game")]
    [InlineData("Map1", "after a win", "snd_ItemEffect key_collect")]
    [InlineData("Map1", "restaurant opens", "snd_LevelBtnClick FireworksSound FireNew calpCut")]
    public void WhatASceneOrWindowBringsIsHeard(string name, string state, string heard)
    {
        ConnectDB.LoadDataGame();
        Services.Add(new SkeletonIRVExample());
        Templates.Prepare(name, state);
        Assert.Equal(Sorted(heard), Sorted(Hear(() =>
        {
            if (name == "Map1") Scenes.Open(GameConstan.id_map1);
            else Templates.Create(name, UIController.Instance.Node);
            Step(6);
        })));
    }

    private static string Sorted(string sounds) => string.Join(' ', sounds.Split(' ').Order(StringComparer.Ordinal));

    private void BreakRule()
    {
        (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NoBin]) = (Goals.NoBin, true);
        Until(static () => ContinueOffer.Open is not null);
        Step(1);
    }
}
