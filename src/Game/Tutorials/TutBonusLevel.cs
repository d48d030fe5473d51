namespace Zestova.Game.Tutorials;

/// <summary>What a bonus level is. The level screen asks for it and steps back meanwhile.</summary>
[Template("Prefabs/PopupTutBonusLevel")]
public sealed class TutBonusLevel : UIPopup
{
    public static TutBonusLevel? Instance => Newest<TutBonusLevel>();

    protected override void OnClose()
    {
        LevelScreen.instance?.ShowContent();
        HidePopup();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        return Panel.Around(
            Texts.Of("Levsreen13"), Close,
            new Column
            {
                Gap = 16,
                Children =
                {
                    new Picture("store/stage-gold", 304, 255) { Children = { new Picture("ui/medal") { Y = 4 } } },
                    new Label(Texts.Of("BonusLevel/Content"), Looks.Body with { Size = 28 }, 520, 90),
                },
            },
            MakeOk());
    }
}
