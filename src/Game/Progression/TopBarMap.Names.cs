namespace Zestova.Game.Progression;

/// <summary>What others ask of it: the game itself calls <see cref="Await"/>.</summary>
public sealed partial class TopBarMap
{
    /// <summary>Shows the balances from before a reward, so that the counting afterwards begins there.</summary>
    public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart, int numCard)
    {
        coin.Show(numCoin);
        gem.Show(numGem);
        clock.Flying = (GameConstan.GetHeart() - numHeart, default);
        card.Show(numCard);
    }
}
