namespace Zestova.Game.Shell;

/// <summary>The sounds that the game plays by name.</summary>
public sealed partial class AudioManage
{
    public void PalySoundOpen2nd() => Play("Second-chance");
    public void PlayButtonClick() => HearTap(Opening);
    public void PlayButtonClose() => HearTap(Closing);
    public void PlayButtonNormalClick() => Click("snd_BtnNormal");
    public void PlayCalpCut() => Play("calpCut");
    public void PlayClickCoin() => Play("snd_CoinClick");
    public void PlayClickDish() => Play("snd_get_dish");
    public void PlayClickGem() => Play("snd_DiamondAdd");
    public void PlayCollectCream() => Play("Magic");
    public void PlayCollectKey() => Play("key_collect");
    public void PlayCongrat() => Play("POP_Win_congratulations");
    public void PlayFireNew() => Play("FireNew");
    public void PlayFireSound() => Play("FireworksSound");
    public void PlayFoodClick() => Play("snd_kitchen_FoodClick");
    public void PlayGameWin() => Play("Win-Game");
    public void PlayGetCoins() => Play("Play_coin_sfx");
    public void PlayGetDrink() => Play("snd_kitchen_GetDrink");
    public void PlayGetPlate() => Play("snd_kitchen_GetPlate");
    public void PlayGoalSoundFinish() => Play("snd_PanelOut");
    public void PlayGoalSoundOpen() => Play("snd_PanelIn");
    public void PlayIapSound() => Play("show-iap");
    public void PlayLevelStartSound() => Play("level_start");
    public void PlayLoadingSound() => Play("snd_LoadingIn");
    public void PlayLoseSound() => Play("POP_LOSE_sfx");
    public void PlayLvBtnClick() => Click("snd_LevelBtnClick");
    public void PlayOpenFood() => Play("snd_ItemEffect");
    public void PlayOrderFinishSound() => Play("snd_OrderFinish");
    public void PlayRunCoin() => Play("snd_CoinRun");
    public void PlayRunGem() => Play("snd_DiamondGain");
    public void PlayShowBubble() => Play("snd_OrderShow");
    public void PlayShowError() => Play("error_violet");
    public void PlaySoundSpendCoin() => Play("spendcoin");
    public void PlaySoundTrash() => Play("Play_trash_sfx");
    public void PlaySpineBoost() => Play("SpinBoost");
    public void PlayTimeUpSound() => Play("time-up");
    public void PlayUpgrade() => Play("Magic");
    public void PlayUseBoostSound() => Play("snd_AimGood");
}
