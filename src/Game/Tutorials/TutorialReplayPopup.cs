using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>Comes once, instead of the level screen: a level that is won has more stars to win. Then it leads to that level.</summary>
[Template("Prefabs/TutorialReplayPopup")]
public sealed class TutorialReplayPopup : UIPopup
{
    private readonly Row stars = new("Stars") { Gap = 10 };
    private readonly Row prizes = new("Prizes") { Gap = 16 };

    /// <summary>Its level opens after all.</summary>
    public override void Close()
    {
        if (IsClosing) return;
        ManageLevel.Instance?.ReShowLevel(GameSetting.NumLevelClick);
        HidePopup();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        var won = DataManager.GetLevelStage(GameSetting.IDWorldMap, GameSetting.NumLevelClick);
        stars.Children.Add(Enumerable.Range(0, 3).Select(i => new Picture(i < won ? "ui/star-on" : "ui/star-off", 104, 104)));
        prizes.Children.Add(TierStars.PrizesOf(won + 1).Select(static icon => new Picture("ui/row", 124, 124) { Children = { new Picture(icon, 76, 76) } }));
        // The next star is the one to win now.
        if (won < 3) stars.Children[won].ScaleTo(1.14f, 0.6f).Ease(Ease.InOutQuad).Loop();
        return Panel.Around(
            Texts.Of("Level1", GameSetting.NumLevelClick), Close,
            new Column { Gap = 14, Children = { stars, new Label(Texts.Of("Tus76"), Looks.Body with { Size = 28 }, 540, 80), prizes } },
            new TextButton(Texts.Of("LetGo"), "green", 300, 100, Close));
    }

    protected override void Opened() => Run(Play());

    /// <summary>What the next star brings shows itself, one after the other, over and over.</summary>
    private IEnumerator Play()
    {
        while (true)
        {
            yield return 1f;
            foreach (var prize in prizes.Children)
            {
                prize.PunchScale(new Vector2(1.1f), 0.8f);
                yield return 1f;
            }
        }
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        GameSetting.NumLevelClick = Enumerable.Range(5, 90).First(static level => ConnectDB.GetKeyLevel(level, 1) == 2);
        DataManager.SetLevelStage(1, GameSetting.NumLevelClick, 1);
        LevelStart.Choose(GameSetting.NumLevelClick);
    }
}
