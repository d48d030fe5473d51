using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Ads;

/// <summary>Ads between two screens; the rules are in <see cref="InterstitialGates"/>.</summary>
public static class AdsBetweenScreens
{
    extension(GameSetting)
    {
        /// <summary>After the end of a level.</summary>
        public static void showAdsGameWin(string adplace, int levelActive) => InterstitialGates.AskAfterLevel(adplace, levelActive);

        /// <summary>As a screen closes.</summary>
        public static void showAdsInterOnFeature(string adplace) => InterstitialGates.AskOnClosing(adplace, adplace);

        /// <summary>The same, at most once in a scene, and not again once <paramref name="wasShown"/> is set.</summary>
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
