namespace Zestova.Game.Results;

/// <summary>A rule of the level was broken. A second chance forgives it.</summary>
[Template("UI/Gameplay/UIChance")]
public sealed class UIChanceHandle : ContinueOffer
{
    private readonly LevelRule rule = LevelRule.Now!;

    protected override int BoosterNumber => Booster.SecondChance;

    protected override VideoOffer Video => VideoOffer.SecondChance(rule.VideosKey);

    protected override (string, string, string) Spent => ("BUY_BOOST", "Buy_boost2nd_gameplay", "Buy1_boost");

    protected override int Loss => rule.Loss;

    protected override string VideoReward => "+1";

    protected override bool CountsVideos => true;

    protected override Node Build() => Board(
        Texts.Of(rule.Broken.Term),
        [new Picture($"ui/icons/boost_{BoosterNumber}", 118, 118) { Y = 20 }, new Label(Texts.Of($"Boost_{BoosterNumber}"), Looks.Body, 260, 40) { Y = -62 }],
        new Picture(rule.Broken.Picture, 180, 180) { Position = new Vector2(-152, 88) });

    protected override void Created()
    {
        base.Created();
        Follow(() => BoosterRow.Owned(BoosterNumber) > 0, hasOne => Question.Text = Texts.Of(hasOne ? "2nd1" : "2nd5"));
    }

    protected override void GoOn(bool isByVideo) => IShift.Now?.Forgive();

    protected override void Count()
    {
        GameSetting.Count_2nd++;
        GameSetting.OnLogEvent($"Use_Boost_9_v{GameSetting.strVersion}", GameSetting.Num_Levels);
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = GameSetting.IDRestaurant = 1;
        (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NoBurning]) = (Goals.NoBurning, true);
    }

    [State("bin")]
    private static void Bin() => (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NoBin]) = (Goals.NoBin, true);

    [State("none owned")]
    private static void NoneOwned() => DataManager.m_DataCurrency.Boost9 = 0;

    [State("hungry")]
    private static void Hungry() => (GameSetting.Condition_Level, GameSetting.BrokenRules[Goals.NobodyLeaves]) = (Goals.NobodyLeaves, true);
}
