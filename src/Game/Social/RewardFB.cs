namespace Zestova.Game.Social;

/// <summary>A few gems for friends of the social network, once. Nothing opens it by itself.</summary>
[Template("Prefabs/RewardFB")]
public sealed class RewardFB : UIPopup
{
    private const string Mark = PlayerPrefKey.RewardBoxFB;

    private static readonly Prize[] gift = [(REWARD_TYPE.Gems, 5)];

    protected override Node Build() => Panel.Around(
        Texts.Of("RewardBox/Title"), Close, RewardRow.Make(gift),
        new TextButton(Texts.Of("Clam"), "green", 280, 92, Claim));

    private void Claim()
    {
        HidePopup();
        if (DataUtils.HasKey(Mark)) return;
        DataUtils.SetString(Mark, "ok");
        BoxReward2020.Show(Rewards.Grant(gift, new("Facebook") { Item = "Login_FB" }));
    }
}
