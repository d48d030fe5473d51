namespace Zestova.Game.Daily;

/// <summary>Whoever hasn't seen the map for four days finds a suitcase with a present.</summary>
[Template("Prefabs/WelcomeBack")]
public sealed class WelcomeBack : BoxReward2020
{
    // Since the player last saw the map.
    private static Deadline LongTime => new(PlayerPrefKey.TIMEWELCOMEBACK, Rest: TimeSpan.FromHours(96));

    protected override string Title => Texts.Of("WelcomeBack/Title");

    protected override bool KeepsTitle => true;

    protected override string Box => "festive/welcome-suitcase";

    /// <summary>Pays the present if the player was away long enough. The map shows it.</summary>
    public static void Check()
    {
        var wasAway = LongTime.IsOver;
        LongTime.Start();
        var gifts = Table.WelcomeBack.Value.SelectMany(static row => row.Prizes).ToArray();
        if (!wasAway || gifts.Length == 0) return;
        Unseen.Add(
            Rewards.Grant([gifts[App.Random.Next(gifts.Length)]], new("Welcomback") { Money = "Reward_missionBig", Lives = "WelcomeBack" }),
            nameof(UIController.InitWelcomeBack));
    }

    [State]
    private static void Example() => example = [(REWARD_TYPE.Coins, 500)];
}
