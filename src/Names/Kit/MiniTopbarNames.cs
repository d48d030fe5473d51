namespace Zestova.Game.Kit;

/// <summary>The counters above a popup, told what to show: they follow what the player has by themselves.</summary>
public static class MiniTopbarNames
{
    extension(MiniTopbar bar)
    {
        /// <summary>Shows the balances from before a reward, so that the counting afterwards begins there.</summary>
        public void SetCurrentCoinGemBoost(int numCoin, int numGem, int numHeart)
        {
            OnItsWay.Land(bar.Node);
            OnItsWay.Add(
                bar.Node,
                (REWARD_TYPE.Coins, GameConstan.GetCoin() - numCoin),
                (REWARD_TYPE.Gems, GameConstan.GetGem() - numGem),
                (REWARD_TYPE.Heart, GameConstan.GetHeart() - numHeart));
            foreach (var icon in (Node[])[bar.imgCoin, bar.imgGem]) ((CurrencyBar)icon.Parent!).Refresh();
        }

        /// <summary>Counts from what is shown to what there is, here and on the map below.</summary>
        public void UpdateTopbar()
        {
            OnItsWay.Land(bar.Node);
            if (IMapBar.Current is Component map) OnItsWay.Land(map.Node);
        }
    }
}
