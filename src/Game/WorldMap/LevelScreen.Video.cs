namespace Zestova.Game.WorldMap;

/// <summary>On hard levels a video can pay for a booster, which is drawn, taken and played at once.</summary>
public sealed partial class LevelScreen
{
    private Button? video;
    private Picture? prize;
    private int Type;

    // The first booster's own level belongs to the chef.
    private static bool KnowsBoosters =>
        GameSetting.IDWorldMap != 1
        || Math.Max(GameSetting.Num_Levels, GameData.OnGetLevel(1) - 1)
            > BoosterRow.Numbers.Min(static number => Table.BoostShop[number].LevelUnlock);

    private static bool IsVideoOffered =>
        Table.RemotePlayWithAds.Value is { State: not 0 } rules && GameSetting.Play_NumAds < rules.MaxAds && KnowsBoosters
        && ((GameSetting.isHardLevel && rules.HarldLevel == 1) || (GameSetting.isSuperHard && rules.SuperHardLevel == 1));

    private static List<int> Prizes => [.. BoosterRow.Numbers.Where(number => BoosterRow.IsUnlocked(number) && !GameSetting.ChosenBoosts[number])];

    private Button? MakeVideoButton()
    {
        video = null;
        if (!IsVideoOffered) return null;
        prize = new Picture("ui/icons/boost_1", 44, 44) { X = 22, Y = 4, Components = { new ZoomBtn() } };
        video = new Button("ui/button-yellow", PlayWithAds, 112, 100)
        {
            Components = { new TutorialTarget(PosTarget.buttonPlayWithAds) },
            Children = { new Picture("ui/video", 40, 34) { X = -23, Y = 4 }, prize },
        };
        loadSpriteBoost();
        ShowVideoOffer();
        Cancel(loadSpriteBoost);
        Every(1, loadSpriteBoost);
        return video;
    }

    private void ShowVideoOffer()
    {
        if (video is null) return;
        video.IsActive = Prizes.Count > 0;
        // The player has chosen the booster himself that the video would bring: another one is drawn.
        if (!Prizes.Contains(Type)) loadSpriteBoost();
    }

    // Draws again and again: the one that is shown when the player taps is the one that the video brings.
    private void loadSpriteBoost()
    {
        if (Prizes is not { Count: > 0 } prizes) return;
        Type = prizes[App.Random.Next(prizes.Count)];
        prize!.Source = $"ui/icons/boost_{Type}";
    }

    private void PlayWithAds()
    {
        if (onClickPlay || !Prizes.Contains(Type)) return;
        var shown = Type;
        AllAdsController.Watch("PlayWithAds_SelectLevel", "Reward_LevelScreen", () =>
        {
            if (IsDestroyed) return;
            GameSetting.Play_NumAds++;
            GameSetting.ChosenBoosts[shown] = GameSetting.FreeBoosts[shown] = true;
            // It may have closed while the video ran.
            if (!IsClosing) ClickButton();
        });
    }
}
