using System.Collections;

namespace Zestova.Game.Tutorials;

/// <summary>Comes once, instead of the level screen: a level that is won has more stars to win. Then it leads to that level.</summary>
[Template("Prefabs/TutorialReplayPopup")]
public sealed class TutorialReplayPopup : UIPopup
{
    private const float Pause = 1;

    private static readonly string[] lstReward = ["ui/icons/key", "ui/icons/card", "ui/icons/gem"];

    private readonly Row stars = new("Stars") { Gap = 10 };
    private readonly Picture reward = new(lstReward[0], 76, 76);
    private readonly Picture boxReward;
    private int won;

    public TutorialReplayPopup()
    {
        boxReward = new Picture("ui/row", 124, 124) { Children = { reward } };
    }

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
        // Those that are won shine from the beginning.
        won = DataManager.GetLevelStage(GameSetting.IDWorldMap, GameSetting.NumLevelClick);
        for (var i = 0; i < 3; i++) stars.Children.Add(new Picture("ui/star-off", 104, 104) { Children = { new Picture("ui/star-on", 104, 104) { Opacity = i < won ? 1 : 0 } } });
        return Panel.Around(
            Texts.Of("Level1", GameSetting.NumLevelClick), Close,
            new Column { Gap = 14, Children = { stars, new Label(Texts.Of("Tus76"), Looks.Body with { Size = 28 }, 540, 80), boxReward } },
            new TextButton(Texts.Of("LetGo"), "green", 300, 100, Close));
    }

    protected override void Opened() => Run(Play());

    /// <summary>The missing stars fall into their places, then what they bring shows itself, over and over.</summary>
    private IEnumerator Play()
    {
        while (true)
        {
            var missing = stars.Children.Skip(won).Select(static place => place.Children[0]).ToList();
            foreach (var star in missing)
            {
                star.Opacity = 1;
                star.Zoom = 2;
                star.ScaleTo(1, 0.25f).Ease(Ease.InQuad);
                yield return 0.3f;
            }
            yield return Pause;
            foreach (var picture in lstReward)
            {
                reward.Source = picture;
                reward.Opacity = 1;
                boxReward.PunchScale(new Vector2(1.1f), 0.8f);
                yield return 2 * Pause;
            }
            reward.FadeTo(0, 0.2f);
            foreach (var star in missing) star.FadeTo(0, 0.2f);
            yield return 0.3f;
        }
    }

    [State]
    private static void Example()
    {
        GameSetting.NumLevelClick = 12;
        DataManager.SetLevelStage(1, 12, 1);
    }
}
