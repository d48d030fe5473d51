namespace Zestova.Game.Startup;

/// <summary>The language of the first start: the system's, where the game speaks it.</summary>
public sealed partial class EasyDownloaderExample
{
    internal static void OnSetDefaultLanguage(string system)
    {
        // Chosen before: the texts know it.
        if (DataUtils.HasKey(PlayerPrefKey.SetCurrentLanguage)) return;
        var language = Array.Find(Language.All, known => known.Code == system) ?? Language.All[0];
        Texts.Language = language.IsOffered ? language.Name : "English";
        EventDispatcher.Instance.Dispatch(EventName.ChangeLanguage, !language.IsOffered);
    }
}
