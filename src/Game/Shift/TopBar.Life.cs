namespace Zestova.Game.Shift;

/// <summary>A shift that is left costs a life: it is taken when the window goes to the background, and given back when it returns.</summary>
public sealed partial class TopBar
{
    /// <param name="isSuspended">The window went away; false when it is back.</param>
    public void OnApplicationPause(bool isSuspended)
    {
        if (isSuspended) GameManage.Instance?.EndIfWon();
        if (isSuspended && GameManage.Phase is not (ShiftPhase.Won or ShiftPhase.Lost))
        {
            if (GameSetting.isTruHeart || GameConstan.GetHeart() < 1 || GameSetting.CheckImmortalHeart()) return;
            GameSetting.isTruHeart = true;
            DataUtils.SetInt(PlayerPrefKey.IsShiftLeft, 1);
            GameConstan.AddHeart(-1, "GamePlay");
        }
        else if (GameSetting.isTruHeart)
        {
            GameSetting.isTruHeart = false;
            GameConstan.AddHeart(1, "GamePlay");
            Deeds.Count(Deed.LoseLife, -1);
            DataUtils.DeleteKey(PlayerPrefKey.IsShiftLeft);
        }
    }

    /// <summary>Tells whoever closed the game in the middle of a shift where the life is. False when there is nothing to tell.</summary>
    public static bool TellOfLostLife()
    {
        if (!DataUtils.HasKey(PlayerPrefKey.IsShiftLeft)) return false;
        DataUtils.DeleteKey(PlayerPrefKey.IsShiftLeft);
        // Another one has grown meanwhile.
        if (ManagerHeart.IsFull) return false;
        Notice.Show(Texts.Of("WelcomeBack/Title"), Texts.Of("Lives/ShiftLeft"));
        return true;
    }
}
