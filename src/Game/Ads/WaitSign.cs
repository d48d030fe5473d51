using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Ads;

/// <summary>The overlay that says "wait" while a video or the server's answer comes.</summary>
public static class WaitSign
{
    extension(GameSetting)
    {
        /// <summary>Shows the overlay that says "wait", for so many real seconds at most.</summary>
        public static void InitLoadAds(float time, string words = "Ads/Loading") =>
            (LoadAds.Open ?? Templates.Create<LoadAds>("Prefab/LoadAds", UIController.Instance.Node, sign => sign.Words = words))?.End(time);

        public static void RemoveLoadAds() => LoadAds.Open?.End(0.1f);
    }
}
