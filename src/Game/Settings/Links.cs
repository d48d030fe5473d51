namespace Zestova.Game.Settings;

/// <summary>Pages outside the game. Their addresses are settings; one that isn't set leads to a friendly notice.</summary>
public static class Links
{
    /// <summary>Where the game is rated and updated.</summary>
    public static string Store => DataUtils.GetString(PlayerPrefKey.StorePage);

    public static string MoreGames => DataUtils.GetString(PlayerPrefKey.MoreGamesPage);

    /// <summary>Opens a page, or says why it can't.</summary>
    /// <returns>Whether it opened.</returns>
    public static bool Open(string link)
    {
        if (link.Length == 0)
        {
            Notice.Show(Texts.Of("Coming soon"), Texts.Of("Notice/NoPage"));
            return false;
        }
        if (UINoInternetHandle.Stops()) return false;
        if (Device.OpenLink(link)) return true;
        // The player may go there by himself.
        Notice.Show(Texts.Of("Error/Title"), link.StartsWith("mailto:", StringComparison.Ordinal) ? GameConstan.MailSupport : Trouble.Breakable(link));
        return false;
    }

    /// <summary>What happens with a player's data: the page, or the game's own words.</summary>
    public static void Privacy() => Read(PlayerPrefKey.PrivacyPage, "Policy");

    public static void Terms() => Read(PlayerPrefKey.TermsPage, "Terms");

    private static void Read(string page, string term)
    {
        if (DataUtils.GetString(page) is { Length: > 0 } link) Open(link);
        else Templates.Create<Leaflet>("Kit/Leaflet", UIController.Instance.Node, leaflet => leaflet.Term = $"Privacy/{term}");
    }
}
