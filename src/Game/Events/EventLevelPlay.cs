namespace Zestova.Game.Events;

/// <summary>An extra level for whoever has nearly all stars. Nothing on the map opens it yet; testers do.</summary>
[Template(Path)]
public sealed class EventLevelPlay : UIPopup
{
    private const string Path = "Events/EventLevelPlay";

    private static string Key => PlayerPrefKey.BonusLevelWorld(GameSetting.IDWorldMap);

    /// <summary>The world's first bonus level.</summary>
    internal static int First => GameSetting.IDWorldMap == 1 ? 31 : 21;

    public static void Open() => Templates.Create(Path, UIController.Instance.Node);

    /// <summary>The world's bonus level; each win leads to the next one.</summary>
    public static int SelectLevel() => DataUtils.GetInt(Key, First);

    protected override Node Build()
    {
        this.Listen(EventName.SwitchScene, HidePopup);
        return MessagePanel.Make(
            Texts.Of("Levsreen13"), Texts.Of("BonusLevel/Content"), new Picture("festive/box-3", 160, 150),
            Close, new TextButton(Texts.Of("FoodFest/E_btn_Play"), "green", 280, 96, Play));
    }

    /// <summary>Opens the bonus level's screen. Whoever lacks too many stars is led to the next level instead.</summary>
    private void Play()
    {
        HidePopup();
        if (!GameSetting.CheckFullLevel())
        {
            NextJob.Go();
            return;
        }
        DataUtils.SetInt(Key, SelectLevel());
        if (!LevelStart.Choose(SelectLevel(), isBonus: true)) return;
        DataUtils.DeleteKey(PlayerPrefKey.BurnCondition);
        UIController.Instance.InitLevelScreen();
    }
}
