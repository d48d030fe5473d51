namespace Zestova.Game.Ads;

public static class AdNames
{
    extension(GameSetting)
    {
        /// <summary>The player's segment: it decides how often ads come.</summary>
        public static int LoadTypeAds() => InterstitialGates.Segment();

        /// <param name="idPopup">1 after a win, 2 after a loss, 3 for a pause.</param>
        public static void LoadAdsInter(int idPopup) => InterstitialGates.Ask(idPopup);
    }
}
