namespace Zestova.Game.Shell;

/// <summary>Pages outside the game.</summary>
public static class Links
{
    /// <summary>Where the game is rated and updated.</summary>
    public static string Store => DataUtils.GetString("StorePage", "https://zestova.example/store");

    public static string Privacy => DataUtils.GetString("PrivacyPage", "https://zestova.example/privacy");

    public static string MoreGames => DataUtils.GetString("MoreGamesPage", "https://zestova.example/games");

    /// <summary>Opens a page, or says that there is no connection.</summary>
    /// <returns>Whether there is one.</returns>
    public static bool Open(string link)
    {
        if (!GameConstan.HasInternet())
        {
            UIController.Instance.InitUINoInternetEvent();
            return false;
        }
        Device.OpenLink(link);
        return true;
    }
}
