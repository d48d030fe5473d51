namespace Zestova.Game.Kit;

/// <summary>What others ask of it: the game's own counters follow what the player has.</summary>
public sealed partial class MiniTopbar
{
    /// <summary>Shows the balances from before a reward, so that the counting afterwards begins there.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart)
    {
        OnItsWay.Land(Node);
        OnItsWay.Add(
            Node,
            (REWARD_TYPE.Coins, GameConstan.GetCoin() - numCoin),
            (REWARD_TYPE.Gems, GameConstan.GetGem() - numGem),
            (REWARD_TYPE.Heart, GameConstan.GetHeart() - numHeart));
        coin.Refresh();
        gem.Refresh();
    }

    /// <summary>Counts from what is shown to what there is, here and on the map below.</summary>
    public void UpdateTopbar()
    {
        OnItsWay.Land(Node);
        if (IMapBar.Current is Component map) OnItsWay.Land(map.Node);
    }
}
