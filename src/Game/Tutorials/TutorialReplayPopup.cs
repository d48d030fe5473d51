using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>Comes once, instead of the level screen: a level that is won has more stars to win. Then it leads to that level.</summary>
[Template("Prefabs/TutorialReplayPopup")]
public sealed class TutorialReplayPopup : UIPopup
{
    private readonly Row stars = new("Stars") { Gap = 10 };
    private readonly Picture prize = new("ui/icons/gem", 76, 76), box = new("ui/row", 124, 124) { Opacity = 0 };
    private string[] prizes = [];

    /// <summary>Its level opens after all.</summary>
    protected override void OnClose()
    {
        ManageLevel.Instance?.ReShowLevel(GameSetting.Num_Levels);
        HidePopup();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
        stars.Children.Add(Enumerable.Range(1, 3).Select(static star => new Picture(star <= GameSetting.Tier_Level ? "ui/star-on" : "ui/star-off", 104, 104)));
        prizes = [.. TierStars.PrizesOf(GameSetting.StarPlayedFor)];
        box.Children.Add(prize);
        return Panel.Around(
            Texts.Of("Level1", GameSetting.Num_Levels), Close,
            new Column { Gap = 14, Children = { stars, new Label(Texts.Of("Tus76"), Looks.Body with { Size = 28 }, 540, 80), box } },
            new TextButton(Texts.Of("LetGo"), "green", 300, 100, Close));
    }

    protected override void Opened() => Run(Play());

    /// <summary>The next star is won, and what it brings comes out of it, one after the other; then all begins again.</summary>
    private IEnumerator Play()
    {
        var star = (Picture)stars.Children[GameSetting.StarPlayedFor - 1];
        while (true)
        {
            star.Source = "ui/star-on";
            star.ScaleThrough((0.4f, 0), (1.3f, 0.3f), (1, 0.2f));
            yield return 1f;
            foreach (var icon in prizes)
            {
                (prize.Source, box.Opacity) = (icon, 1);
                box.ScaleThrough((1.1f, 0.2f), (0.95f, 0.2f), (1.05f, 0.2f), (1, 0.2f));
                yield return 2f;
            }
            (star.Source, box.Opacity) = ("ui/star-off", 0);
            yield return 0.5f;
        }
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        var level = Enumerable.Range(5, 90).First(static level => ConnectDB.GetKeyLevel(level, 1) == 2);
        DataManager.SetLevelStage(1, level, 1);
        LevelStart.Choose(level);
    }
}
