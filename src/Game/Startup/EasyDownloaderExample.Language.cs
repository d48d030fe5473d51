namespace Zestova.Game.Startup;

/// <summary>The language of the first start: the system's, where the game speaks it.</summary>
public sealed partial class EasyDownloaderExample
{
    internal static void OnSetDefaultLanguage(string system)
    {
        // Chosen before: the texts know it.
        if (DataUtils.HasKey("SetCurrentLanguage")) return;
        var (isOn, language) = system switch
        {
            "zh" => (GameSetting.Language_Chinese, "Chinese"),
            "fr" => (GameSetting.Language_French, "French"),
            "de" => (GameSetting.Language_German, "German"),
            "id" => (GameSetting.Language_Indionesia, "Indonesian"),
            "it" => (GameSetting.Language_Italian, "Italian"),
            "ja" => (GameSetting.Language_Japanese, "Japanese"),
            "ko" => (GameSetting.Language_Korean, "Korean"),
            "ru" => (GameSetting.Language_Russian, "Russian"),
            "es" => (GameSetting.Language_Spanish, "Spanish"),
            "th" => (GameSetting.Language_Thai, "Thai"),
            "vi" => (GameSetting.Language_Vietnamese, "Vietnamese"),
            _ => (GameSetting.Language_English, "English"),
        };
        SetLanguage(isOn, language);
    }

    /// <summary>Takes a language if its switch is on, else English, and keeps it.</summary>
    private static void SetLanguage(int LanguageOn, string language)
    {
        Texts.Language = LanguageOn == 1 ? language : "English";
        EventDispatcher.Instance.Dispatch(EventName.ChangeLanguage, LanguageOn != 1);
    }
}
