using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Ads;

/// <summary>The overlay that says "wait" while a video or the server's answer comes.</summary>
public static class WaitSign
{
    extension(GameSetting)
    {
        /// <summary>Shows the overlay that says "wait", for so many real seconds at most.</summary>
        /// <param name="turnedAway">Lets the player turn away from it, and hears when he does.</param>
        public static void InitLoadAds(float time, string words = "Ads/Loading", Action? turnedAway = null) =>
            (LoadAds.Open ?? Templates.Create<LoadAds>("Prefab/LoadAds", UIController.Instance.Node,
                sign => (sign.Words, sign.TurnedAway) = (words, turnedAway)))?.End(time);

        public static void RemoveLoadAds() => LoadAds.Open?.End(0.1f);
    }
}
