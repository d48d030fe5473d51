namespace Zestova.Game.Shell;

/// <summary>Sounds that only others play by these names.</summary>
public sealed partial class AudioManage
{
    public void PlayMusicRes1() => PlayMusic("ZV_Res1_50Volume");

    /// <summary>Fireworks, one after the other until they are stopped.</summary>
    public void PlayFireworkSound(bool play)
    {
        _sound.Clip = play ? "FireworksSound" : "";
        _sound.IsLooping = play;
        if (play) _sound.Play();
        else _sound.Stop();
    }

    public void StopSound() => _sound.Stop();

    public void PlayAddCream() => Play("snd_kitchen_AddCream");
    public void PlayAddFruit() => Play("snd_kitchen_AddFruit");
    public void PlayBeatEggSound() => Play("snd_kitchen_BeatEgg");
    public void PlayCameraSound() => Play("snd_Camera");
    public void PlayClickLike() => Play("snd_get_like");
    public void PlayDecorate() => Play("TaskReward");
    public void PlayDrinkEndSound() => Play("snd_kitchen_DrinkEnd");
    public void PlayDrinkEndSoundMachine() => Play("kitchen_LemonadeGlass");
    public void PlayFryingPanBurntSound() => Play("snd_kitchen_FryingPanBurnt");
    public void PlayFryingPanEndSound() => Play("snd_kitchen_FryingPanEnd");
    public void PlayFryingPanEndSoundRes2() => Play("kitchen_waffle_complete");
    public void PlayGetGlass() => Play("snd_GetGlass");
    public void PlayGoalSound() => Play("ZV_Target");
    public void PlayLvClose() => Play("snd_LevelClose");
    public void PlayMachineFinishSound() => Play("kitchen_MachineEnd");
    public void PlayOvenBeginSound() => Play("snd_kitchen_OvenBegin");
    public void PlayOvenBurntSound() => Play("snd_kitchen_OvenBurnt");
    public void PlayOvenEndSound() => Play("snd_kitchen_OvenEnd");
    public void PlayPotBurntSound() => Play("kitchen_SeapotBurnt");
    public void PlayPotEndSound() => Play("kitchen_SeapotEnd");
    public void PlayTimeClockSound() => Play("snd_TimeClock");
}
