using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Ads;

/// <summary>Ads between two screens; the rules are in <see cref="InterstitialGates"/>.</summary>
public static class AdNames
{
    extension(GameSetting)
    {
        /// <summary>The player's segment among those who see ads.</summary>
        public static int LoadTypeAds() => InterstitialGates.Segment();

        /// <param name="idPopup">1 after a win, 2 after a loss, 3 for a pause.</param>
        public static void LoadAdsInter(int idPopup) => InterstitialGates.Ask(idPopup);

        /// <summary>After the end of a level.</summary>
        public static void showAdsGameWin(string adplace, int levelActive) => InterstitialGates.AskAfterLevel(adplace, levelActive);

        /// <summary>As a screen closes.</summary>
        public static void showAdsInterOnFeature(string adplace) => InterstitialGates.AskOnClosing(adplace, adplace);

        /// <summary>The same, once for each screen in a run of the game, and for one of them at most in a scene.</summary>
        public static void showAdsInterOnce(ref bool wasShown, string adplace)
        {
            if (wasShown || !isWatchAds) return;
            isWatchAds = false;
            wasShown = true;
            GameSetting.showAdsInterOnFeature(adplace);
        }

        /// <summary>After a big mission of the decoration areas.</summary>
        public static void showAdsMisionBigDecorate(string adplace) => InterstitialGates.AskOnClosing(adplace, "Ads MissionbigDecorate");
    }
}
