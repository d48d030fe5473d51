using System.Collections;

namespace Zestova.Game.Results;

/// <summary>For a few seconds Play stands for a video that pays a booster, which then works for a while in the next try.</summary>
public sealed partial class GameLost
{
    // Play, and beside it the way to the upgrades: together they are as wide as the cards above.
    private const float Side = 96, Wide = LevelCards.Whole - Side - 14;

    private static readonly int[] kinds = [Booster.CoolPans, Booster.TurboStove, Booster.HelpingHand];

    private int timeDelayGP = Rules.TimeCountdown;
    private Button? btnPlay;
    private Picture? boostWithAds;
    private Label? txtTimeReplay;
    private int offered;
    private Node? stage;

    private static RemoteRadomBoost Rules => Table.RemoteRandomBoost.Value;

    /// <summary>What the video can bring: boosters that help here and were not taken already, each with its weight in the draw.</summary>
    private static List<(int Number, int Weight)> Prizes =>
    [
        .. kinds.Zip([Rules.SuperCooker, Rules.FastCooking, Rules.HelpingHand])
            .Where(static kind => kind.Second >= 1 && BoosterRow.IsUnlocked(kind.First) && !GameSetting.ChosenBoosts[kind.First] && Helps(kind.First)),
    ];

    /// <summary>A tap has bought the life for it: Play as it stands, with a video while that is offered.</summary>
    public void ReplayGameLose()
    {
        if (boostWithAds is null) Replay();
        else PlayWithAdsGameLost();
    }

    /// <summary>Shows Play anew: as a video while there is one to offer, otherwise plain.</summary>
    public void SetActivePlayWithAdsGameLost()
    {
        var isOffered = timeDelayGP > 0 && GameConstan.HasInternet() && Prizes.Count > 0;
        if (!isOffered) timeDelayGP = 0;
        // The player has chosen that one himself.
        if (!Prizes.Exists(prize => prize.Number == offered)) DrawOffer();
        if (btnPlay is not null && isOffered == (boostWithAds is not null)) return;
        btnPlay?.Destroy();
        (boostWithAds, txtTimeReplay) = (null, null);
        if (isOffered)
        {
            boostWithAds = new Picture($"ui/icons/boost_{offered}", 54, 54);
            // Without a video it goes on in a moment: that is said below.
            txtTimeReplay = new Label(WithoutVideo, LevelScreen.BoardText with { Size = 21 }, Wide, 26) { Y = -50 };
            btnPlay = new Button("ui/button-yellow", PlayWithAdsGameLost, Wide, 74)
            {
                Y = 13,
                Sound = AudioManage.Opening,
                Components = { new TutorialTarget(PosTarget.buttonPlayWithAds) },
                Children =
                {
                    new Row
                    {
                        Y = 4,
                        Gap = 12,
                        Children = { new Picture("ui/video", 58, 48), new Label("+", Looks.Number with { Size = 40 }), boostWithAds },
                    },
                    txtTimeReplay,
                },
            };
        }
        else
        {
            btnPlay = new TextButton(Texts.Of("Lose/TryAgain"), "green", Wide, 100, Replay);
        }
        playPlace.Children.Add(btnPlay);
    }

    private string WithoutVideo => $"{Texts.Of("Lose/TryAgain")} ({timeDelayGP})";

    public void PlayWithAdsGameLost()
    {
        if (!GameSetting.HasLife)
        {
            Templates.Create("UI/Gameplay/WarningReply", Node.Parent!);
            return;
        }
        if (isLeaving || !Prizes.Exists(prize => prize.Number == offered)) return;
        var number = offered;
        AllAdsController.Watch("PlayWithAds_GameLost", "PlayWithAds_GameLost", () =>
        {
            if (IsDestroyed || isLeaving) return;
            GameSetting.Play_NumAds++;
            GameSetting.TimedBoosts[number] = true;
            Run(Spin(number));
        });
    }

    private static bool Helps(int number) => number switch
    {
        Booster.CoolPans => GameSetting.Condition_Level != Goals.NoBurning,
        Booster.TurboStove => GameSetting.Condition_Level != Goals.NobodyLeaves && GameSetting.GoalType != LEVEL_TYPE.LIKE,
        _ => true,
    };

    // Draws again and again: the one that is shown when the player taps is the one that the video brings.
    private void DrawOffer()
    {
        if (Prizes is not { Count: > 0 } prizes) return;
        offered = Lots.Draw(prizes, static prize => prize.Weight, App.Random.Next(prizes.Sum(static prize => prize.Weight))).Number;
        boostWithAds?.Source = $"ui/icons/boost_{offered}";
    }

    private void CountDown()
    {
        // What the chef points at stays, and so does what was tapped while a life is bought for it.
        if (timeDelayGP <= 0 || boostWithAds is null || TutorialManage.IsRunning || InFront != this) return;
        timeDelayGP--;
        if (timeDelayGP == 0) SetActivePlayWithAdsGameLost();
        else txtTimeReplay!.Text = WithoutVideo;
        DrawOffer();
    }

    /// <summary>Runs through the boosters, stops at the one that was won, and plays.</summary>
    private IEnumerator Spin(int number)
    {
        var prize = new Picture("ui/icons/boost_1", 180, 180);
        stage = Node.AddChild(new Blocker { Stretch = Edges.None, Children = { new Block(0xB01B1A3D) { Stretch = Edges.None }, new Rays(), prize } });
        for (var shown = 0; shown <= 5 || kinds[(shown - 1) % kinds.Length] != number; shown++)
        {
            AudioManage.instance.PlaySpineBoost();
            yield return prize.ScaleTo(0.7f, 0.2f);
            prize.Source = $"ui/icons/boost_{kinds[shown % kinds.Length]}";
            yield return 0.1f;
            yield return prize.ScaleTo(1, 0.2f);
            yield return 0.2f;
        }
        AudioManage.instance.PlayCongrat();
        EffectController.Instance.RunEffect(prize, EffectName.EffectStar);
        prize.PunchScale(new Vector2(1.4f), 0.5f);
        yield return 1.2f;
        Replay();
        if (isLeaving) yield break;
        // Unlimited lives have ended meanwhile. The booster waits for the next life, and costs no second video.
        stage.Destroy();
        timeDelayGP = 0;
        SetActivePlayWithAdsGameLost();
    }
}
