namespace Zestova.Game.Results;

/// <summary>The goal was missed: a little more of what has run out lets the shift go on. Achievements count these boosters by their number.</summary>
/// <param name="more">How much a booster brings.</param>
/// <param name="unit">What that is.</param>
public abstract class MoreOffer(int booster, VideoOffer video, int more, string unit, string question) : ContinueOffer
{
    private static readonly TextLook number = new() { Size = 72, Drop = 3 };

    protected override int BoosterNumber => booster;

    protected override VideoOffer Video => video;

    protected override int Loss => IShift.GoalMissed;

    protected override string VideoReward => $"+{video.Reward}";

    protected override void GoOn(bool isByVideo) => IShift.Now?.GoOn(isByVideo ? video.Reward : more);

    protected override void Count() => DataManager.GetDataAchievement().AddScoreAchiment(booster, 1);

    protected override Node Build()
    {
        Question.Text = Texts.Of(question);
        return Board(
            Texts.Of($"Boost_{booster}"),
            [new Label($"+{more}", number) { Y = 22 }, new Label(Texts.Of(unit), Looks.Body, 260, 40) { Y = -50 }],
            new Picture($"ui/icons/boost_{booster}", 150, 150) { Position = new Vector2(-152, 124) },
            new Row
            {
                Position = new Vector2(-152, 18), Gap = 8,
                Children =
                {
                    new Picture(LevelCards.GoalPicture, 44, 44),
                    new Label($"{GameSetting.GoalScore} / {GameSetting.GOAL}", Looks.Number with { Size = 32 }),
                },
            });
    }
}

/// <summary>More time.</summary>
[Template("UI/Gameplay/NeedBuyTime")]
public sealed class NeedBuyTimes() : MoreOffer(Booster.ExtraTime, VideoOffer.MoreTime, 30, "nmt1_1", "nmt3")
{
    protected override (string, string, string) Spent => ("Popup_NTM", "Buy1_bts", "Buy3_bts");

    protected override void Count()
    {
        base.Count();
        GameSetting.Count_NMT++;
        GameSetting.OnLogEvent($"Use_Boost_8_v{GameSetting.strVersion}", GameSetting.Num_Levels);
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (Goals.Coins, 500, 440);
    }

    [State("none owned")]
    private static void NoneOwned() => DataManager.m_DataCurrency.Boost8 = 0;

    [State("no more videos")]
    private static void NoVideo() => (DataManager.m_DataCurrency.Boost8, GameSetting.OfferVideos[2]) = (0, 9);
}

/// <summary>More guests.</summary>
[Template("UI/Gameplay/NeedBuyCus")]
public sealed class NeedBuyCus() : MoreOffer(Booster.MoreGuests, VideoOffer.MoreGuests, 3, "nmc1_2", "nmc3")
{
    protected override (string, string, string) Spent => ("PopupNMC", "Buy_1bstNMC", "Buy_1bstNMC");

    protected override void Count()
    {
        base.Count();
        GameSetting.Count_NMC++;
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Dishes) = (Goals.Dishes, 24, 21);
    }
}
