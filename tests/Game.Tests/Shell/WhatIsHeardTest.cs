namespace Zestova.Game.Tests.Shell;

/// <summary>Music, and all that sounds until it is stopped: what is heard wherever the player is, and on the way there.</summary>
public sealed class WhatIsHeardTest : GameTest
{
    private readonly List<string> heard = [];

    /// <summary>One long evening. Behind each part of it stands what is heard, one after the other; "-" is silence.</summary>
    [Fact]
    public void EverySituationHasItsSounds()
    {
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(40);
        _ = AudioManage.instance;
        Step();
        (string Part, Action Live, string Heard)[] evening =
        [
            ("the map", static () => Scenes.Open(GameConstan.id_map1), "- Map"),
            ("upgrades, and back", SeeUpgrades, "Map Upgrade Map"),
            ("the garden, and back", () => { Travel(AreaDoor.Garden); Travel(1); }, "Map"),
            ("a shift opens", () => { Play(); Arrive(); }, "Map - Kitchen"),
            ("a pause, and a new beginning", () => { Halt(); Tap(ButtonWith("ui/restart")); Arrive(); }, "Kitchen - Kitchen"),
            ("a pause in which music is switched on, and the way out",
                () => { Halt(); SwitchMusicOn(); Tap(ButtonWith("ui/button-red")); Step(1); Leave(); },
                "Kitchen - Kitchen - Map"),
            ("minimised while a shift opens, and back before it does", () => { Play(); Step(0.3f); Minimise(); Arrive(); Step(2); }, "Map - Kitchen"),
            ("minimised, and only then without focus", () => Minimise(UIGameplayManager.Instance!.TurnAway), "Kitchen -"),
            ("minimised while an offer that was taken closes", () => { GoOn(); BreakRule(); ContinueOffer.Open!.UseBoostItem(); Minimise(); }, "- Kitchen -"),
            ("an offer refused in the last seconds", () => { GoOn(); BreakRule(); ContinueOffer.Open!.GiveUp(); Step(3); }, "- Kitchen -"),
            ("back to the map", () => { LevelFailed.Instance!.BackMap(); Until(static () => !LoadingNew.Instance.isStartLoading); }, "- Map"),
        ];
        var lived = new List<string>();
        foreach (var (part, live, _) in evening)
        {
            heard.RemoveRange(0, Math.Max(0, heard.Count - 1));
            live();
            Step(1);
            lived.Add($"{part}: {string.Join(' ', heard)}");
        }
        Assert.Equal(evening.Select(static part => $"{part.Part}: {part.Heard}"), lived);
    }

    protected override void Stepped()
    {
        var now = Now();
        if (heard.LastOrDefault() != now) heard.Add(now);
    }

    // Pans and clocks belong to the kitchen's tune: with it they may come and go, without it they have been forgotten.
    private static string Now()
    {
        var clips = App.Stage.Root.FindAll<SoundSource>()
            .Where(static source => source is { Clip: not "", IsPlaying: true } && Audio.GetVolume(source.Group) == 0)
            .Select(static source => source.Clip)
            .ToArray();
        if (clips.Contains("ZV_Res1_50Volume"))
        {
            clips = ["Kitchen", .. clips.Where(static clip => clip.StartsWith("ZV_", StringComparison.Ordinal) && clip != "ZV_Res1_50Volume")];
        }
        return clips.Length == 0
            ? "-"
            : string.Join('+', clips).Replace("ZV_", "", StringComparison.Ordinal).Replace("_50Volume", "", StringComparison.Ordinal);
    }

    private void SeeUpgrades()
    {
        UIController.Instance.OnShowUpgradeRes(1);
        Step(1);
        PopupUpgrade.Instance!.Close();
    }

    private void Travel(int scene)
    {
        LoadingNew.Instance.LoadingData(scene);
        Until(static () => !LoadingNew.Instance.isStartLoading);
    }

    private static void Play()
    {
        Assert.True(LevelStart.Choose(12));
        LevelStart.Play();
    }

    private void Arrive()
    {
        Step(0.5f);
        Until(static () => GameManage.Phase > ShiftPhase.Closed && !LoadingNew.Instance.isStartLoading);
        TutorialManage.Instance?.Node.Destroy();
    }

    private void Halt()
    {
        UIGameplayManager.Instance!.onShowGamePause();
        Step(1);
    }

    private void GoOn()
    {
        PauseGameControll.Instance!.ContinusGame();
        Step(1);
    }

    private void SwitchMusicOn()
    {
        AudioManage.instance.SettingMusic(true);
        Step(1);
    }

    private void Leave()
    {
        PauseGameControll.BackWorldMap();
        Until(static () => !LoadingNew.Instance.isStartLoading);
    }

    private void Minimise(Action? meanwhile = null)
    {
        AudioManage.instance.OnApplicationPause(true);
        meanwhile?.Invoke();
        Step(1);
        Until(static () => !LoadingNew.Instance.isStartLoading);
        AudioManage.instance.OnApplicationPause(false);
    }

    private void BreakRule()
    {
        GameSetting.CUS_NUM = 11;
        Until(static () => GameSetting.CUS_NUM == 8);
        (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NoBin]) = (Goals.NoBin, true);
        Until(static () => ContinueOffer.Open is not null);
        Step(1);
    }
}
