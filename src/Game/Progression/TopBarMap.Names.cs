namespace Zestova.Game.Progression;

/// <summary>What others ask of it: the game's own counters follow what the player has.</summary>
public sealed partial class TopBarMap
{
    /// <summary>Shows the balances from before a reward, so that the counting afterwards begins there.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart, int numCard)
    {
        OnItsWay.Land(Node);
        OnItsWay.Add(
            Node, (REWARD_TYPE.Coins, GameConstan.GetCoin() - numCoin), (REWARD_TYPE.Gems, GameConstan.GetGem() - numGem),
            (REWARD_TYPE.Heart, GameConstan.GetHeart() - numHeart), (REWARD_TYPE.Card, DataManager.m_DataCurrency.TotalCard - numCard));
        coin.Refresh();
        gem.Refresh();
    }

    /// <summary>Shows coins and gems at once.</summary>
    public void updateCoinGem()
    {
        OnItsWay.Land(Node);
        coin.Refresh();
        gem.Refresh();
    }

    /// <summary>Counts coins and gems from what is shown to what there is.</summary>
    public void UpdateCoinsGemEffect() => OnItsWay.Land(Node);

    public void UpdateCard() => card.Refresh();
}
