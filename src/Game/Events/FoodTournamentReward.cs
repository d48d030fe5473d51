namespace Zestova.Game.Events;

/// <summary>The prize of a tournament that is over.</summary>
[Template("Prefabs/FoodTournamentReward")]
public sealed class FoodTournamentReward : BoxReward2020
{
    protected override string Title => Texts.Of("FoodTournament/Prize");

    protected override string From => "FoodTournament/Title";

    [State]
    private static void Example()
    {
        FoodTournament.Example();
        example = [.. GameSetting.rewardInfos.Of(1)!.Value.Prizes];
    }
}
