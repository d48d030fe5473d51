namespace Zestova.Game.Results;

/// <summary>What the offers of more time and of more guests share: the goal was nearly reached.</summary>
public abstract class MoreOffer : ContinueOffer
{
    private static readonly TextLook number = new() { Size = 72, Drop = 3 };

    /// <summary>Seconds or guests that a booster brings, and what they are called.</summary>
    protected abstract (int Amount, string Unit) Gift { get; }

    protected abstract string Question { get; }

    protected override int Loss => 1;

    protected override Node Build() => new Panel(700, 570, Texts.Of($"Boost_{Booster}"), Close, LevelScreen.Board)
    {
        Y = -36,
        Children =
        {
            new Picture($"ui/icons/boost_{Booster}", 150, 150) { Position = new Vector2(-152, 124) },
            new Row
            {
                Position = new Vector2(-152, 18), Gap = 8,
                Children = { new Picture(LevelCards.GoalPicture(GameSetting.GoalType), 44, 44), new Label($"{Goal.Reached} / {GameSetting.GOAL}", Looks.Number with { Size = 32 }) },
            },
            new Picture("ui/card", 292, 190)
            {
                Position = new Vector2(152, 90),
                Children = { new Label($"+{Gift.Amount}", number) { Y = 22 }, new Label(Texts.Of(Gift.Unit), Looks.Body, 260, 40) { Y = -50 } },
            },
            new Label(Texts.Of(Question), LevelScreen.BoardText, 600, 36) { Y = -34 },
        },
    };
}

/// <summary>Thirty more seconds, or as many as a video brings.</summary>
[Template("UI/Gameplay/NeedBuyTime")]
public sealed class NeedBuyTimes : MoreOffer
{
    protected override int Booster => 8;

    protected override int VideosRow => 2;

    protected override string VideosKey => PlayerPrefKey.FREE_NMT_ADS_QUANTITY;

    protected override string Place => "NeedMoreTime";

    protected override string VideoReward => $"+{GameSetting.TimeRewardNMT}";

    protected override (int Amount, string Unit) Gift => (30, "nmt1_1");

    protected override string Question => "nmt3";

    protected override void SetPending(bool isPending) => GameSetting.isNeedTimer = isPending;

    protected override void GoOn(bool isByVideo) => IShift.Now?.GoOn(isByVideo ? GameSetting.TimeRewardNMT : Gift.Amount);

    protected override void Count()
    {
        DataManager.GetDataAchievement().AddScoreAchiment(8, 1);
        GameSetting.Count_NMT++;
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (1, 500, 440);
        ConnectDB.LoadInfoBosster();
    }

    [State("none owned")]
    private static void NoneOwned() => DataManager.m_DataCurrency.Boost8 = 0;

    [State("no more videos")]
    private static void NoVideo() => (DataManager.m_DataCurrency.Boost8, GameSetting.OfferVideos[2]) = (0, 9);
}

/// <summary>Three more guests, or as many as a video brings.</summary>
[Template("UI/Gameplay/NeedBuyCus")]
public sealed class NeedBuyCus : MoreOffer
{
    protected override int Booster => 7;

    protected override int VideosRow => 1;

    protected override string VideosKey => PlayerPrefKey.FREE_NMC_ADS_QUANTITY;

    protected override string Place => "NeedMoreCus";

    protected override string VideoReward => $"+{GameSetting.CusRewardNMC}";

    protected override (int Amount, string Unit) Gift => (3, "nmc1_2");

    protected override string Question => "nmc3";

    protected override void SetPending(bool isPending) => GameSetting.isNeedCus = isPending;

    protected override void GoOn(bool isByVideo) => IShift.Now?.GoOn(isByVideo ? GameSetting.CusRewardNMC : Gift.Amount);

    protected override void Count()
    {
        DataManager.GetDataAchievement().AddScoreAchiment(7, 1);
        GameSetting.Count_NMC++;
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Dishes) = (2, 24, 21);
        ConnectDB.LoadInfoBosster();
    }
}
