namespace Zestova.Game.Progression;

/// <summary>The map's counters, told what to show: they follow what the player has by themselves.</summary>
public static class TopBarMapNames
{
    private static void Refresh(Node icon) => ((CurrencyBar)icon.Parent!).Refresh();

    extension(TopBarMap bar)
    {
        /// <summary>Shows the balances from before a reward, so that the counting afterwards begins there.</summary>
        public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart, int numCard)
        {
            OnItsWay.Land(bar.Node);
            OnItsWay.Add(
                bar.Node, (REWARD_TYPE.Coins, GameConstan.GetCoin() - numCoin), (REWARD_TYPE.Gems, GameConstan.GetGem() - numGem),
                (REWARD_TYPE.Heart, GameConstan.GetHeart() - numHeart), (REWARD_TYPE.Card, DataManager.m_DataCurrency.TotalCard - numCard));
            Refresh(bar.imgCoins);
            Refresh(bar.imgGems);
        }

        /// <summary>Shows coins and gems at once.</summary>
        public void updateCoinGem()
        {
            OnItsWay.Land(bar.Node);
            Refresh(bar.imgCoins);
            Refresh(bar.imgGems);
        }

        /// <summary>Counts coins and gems from what is shown to what there is.</summary>
        public void UpdateCoinsGemEffect() => OnItsWay.Land(bar.Node);

        public void UpdateCard() => Refresh(bar.imgCard);
    }
}
