namespace Zestova.Game.Settings;

/// <summary>A button for each language on offer. Closing it leads back to the settings.</summary>
[Template("Prefabs/Language")]
public sealed class SettingLanguage : UIPopup
{
    private const int Columns = 3, RowsInSight = 4, RowHeight = 106;

    private readonly List<(string Language, Picture Face, TextStyle Style)> buttons = [];

    // The map's bars have left with the settings, and come back when these are closed.
    protected override Counters Above => Counters.None;

    protected override void OnClose()
    {
        base.OnClose();
        UIController.Instance.InitSetting();
    }

    protected override Node Build()
    {
        ConnectDB.LoadCoutryLanguage();
        GameSetting.lstLanguage = [.. Texts.Languages];
        var offered = Language.All.Where(static language => language is { IsOffered: true, CanBeShown: true })
            .Select(static language => language.Name).ToArray();
        var grid = new Grid { Columns = Columns, Gap = new Vector2(14, 14), Children = { offered.Select(MakeButton) } };
        var rows = (offered.Length + Columns - 1) / Columns;
        // The edge of the next row says that there are more.
        var list = new ScrollView(grid, 820, Math.Min(rows, RowsInSight + 0.4f) * RowHeight) { Position = new Vector2(-ScrollBar.Side / 2, -23) };
        var panel = new Panel(920, 184 + (RowHeight * Math.Min(rows, RowsInSight)), "", Close) { Y = -22, Children = { list, new ScrollBar(list) } };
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
