using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Ads;

/// <summary>The overlay that says "wait" while a video comes.</summary>
public static class WaitSign
{
    extension(GameSetting)
    {
        /// <summary>Shows the overlay that says "wait", for so many real seconds at most.</summary>
        public static void InitLoadAds(float time) => (LoadAds.Open ?? Templates.Create<LoadAds>("Prefab/LoadAds", UIController.Instance.Node))?.End(time);

        public static void RemoveLoadAds() => LoadAds.Open?.End(0.1f);
    }
}
