namespace Zestova.Game.Shell;

/// <summary>A button for each language on offer. Closing it leads back to the settings.</summary>
[Template("Prefabs/Language")]
public sealed class SettingLanguage : UIPopup
{
    private readonly List<(string Language, Picture Face, TextStyle Style)> buttons = [];

    public override NamePopups GetNamePopup() => NamePopups.Language;

    /// <summary>Whether each of <see cref="Texts.Languages"/> is on offer: 1 for yes.</summary>
    private static int[] Switches =>
    [
        GameSetting.Language_English, GameSetting.Language_Vietnamese, GameSetting.Language_French, GameSetting.Language_Japanese,
        GameSetting.Language_German, GameSetting.Language_Spanish, GameSetting.Language_Italian, GameSetting.Language_Korean,
        GameSetting.Language_Russian, GameSetting.Language_Thai, GameSetting.Language_Chinese, GameSetting.Language_Indionesia,
    ];

    public override void Close()
    {
        base.Close();
        UIController.Instance.InitSetting();
    }

    protected override Node Build()
    {
        ConnectDB.LoadCoutryLanguage();
        GameSetting.lstLanguage = [.. Texts.Languages];
        var offered = Texts.Languages.Where(static (language, i) => Switches[i] == 1 && Texts.CanShow(language)).ToArray();
        var panel = new Panel(920, 184 + (106 * ((offered.Length + 2) / 3)), "", Close)
        {
            Y = -22,
            Children = { new Grid { Y = -16, Columns = 3, Gap = new Vector2(14, 14), Children = { offered.Select(MakeButton) } } },
        };
        panel.Title!.Add(new I18nText("Language/Title"));
        Mark();
        return panel;
    }

    private Button MakeButton(string language)
    {
        var face = new Picture("ui/row", 262, 92);
        var name = new Label(Texts.Of($"Language/{language}"), Looks.Button with { Size = 27 }, 226, 50) { Y = 4 };
        buttons.Add((language, face, name.Add(new TextStyle())));
        return new Button(() => Choose(language)) { Size = face.Size, Children = { face, name } };
    }

    private void Choose(string language)
    {
        I18nManager.Instance.ChangeLanguage(language);
        Mark();
    }

    private void Mark()
    {
        foreach (var (language, face, style) in buttons)
        {
            var isChosen = language == Texts.Language;
            face.Source = isChosen ? "ui/button-yellow" : "ui/row";
            style.ChangeStyleText(isChosen ? TYPE_TEXT.AdsReward : TYPE_TEXT.ContentNumber);
        }
    }
}
