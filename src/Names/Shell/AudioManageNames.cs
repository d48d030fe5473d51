namespace Zestova.Game.Shell;

/// <summary>Single sounds. The game names them to <see cref="AudioManage.Play"/>.</summary>
public static class AudioManageNames
{
    extension(AudioManage audio)
    {
        public void PlayMusicRes1() => audio.PlayMusic("ZV_Res1_50Volume");

        /// <summary>Fireworks, one after the other until they are stopped.</summary>
        public void PlayFireworkSound(bool play)
        {
            audio._sound.Clip = play ? "FireworksSound" : "";
            audio._sound.IsLooping = play;
            if (play) audio._sound.Play();
            else audio._sound.Stop();
        }

        public void StopSound() => audio._sound.Stop();

        public void PlayAddCream() => audio.Play("snd_kitchen_AddCream");
        public void PlayAddFruit() => audio.Play("snd_kitchen_AddFruit");
        public void PlayBeatEggSound() => audio.Play("snd_kitchen_BeatEgg");
        public void PlayCameraSound() => audio.Play("snd_Camera");
        public void PlayClickLike() => audio.Play("snd_get_like");
        public void PlayDecorate() => audio.Play("TaskReward");
        public void PlayDrinkEndSound() => audio.Play("snd_kitchen_DrinkEnd");
        public void PlayDrinkEndSoundMachine() => audio.Play("kitchen_LemonadeGlass");
        public void PlayFryingPanBurntSound() => audio.Play("snd_kitchen_FryingPanBurnt");
        public void PlayFryingPanEndSound() => audio.Play("snd_kitchen_FryingPanEnd");
        public void PlayFryingPanEndSoundRes2() => audio.Play("kitchen_waffle_complete");
        public void PlayGetGlass() => audio.Play("snd_GetGlass");
        public void PlayGoalSound() => audio.Play("ZV_Target");
        public void PlayLvClose() => audio.Play("snd_LevelClose");
        public void PlayMachineFinishSound() => audio.Play("kitchen_MachineEnd");
        public void PlayOvenBeginSound() => audio.Play("snd_kitchen_OvenBegin");
        public void PlayOvenBurntSound() => audio.Play("snd_kitchen_OvenBurnt");
        public void PlayOvenEndSound() => audio.Play("snd_kitchen_OvenEnd");
        public void PlayPotBurntSound() => audio.Play("kitchen_SeapotBurnt");
        public void PlayPotEndSound() => audio.Play("kitchen_SeapotEnd");
        public void PlayTimeClockSound() => audio.Play("snd_TimeClock");
    }
}
