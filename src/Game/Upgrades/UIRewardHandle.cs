namespace Zestova.Game.Upgrades;

/// <summary>Coins for a diligent upgrader. Only testers can have them.</summary>
public static class UIRewardHandle
{
    private const int reward = 50;

    public static void onShowReward() => BoxReward2020.Show([(REWARD_TYPE.Coins, Rewards.Grant(REWARD_TYPE.Coins, reward, "Reward_Upgrade"))]);
}
