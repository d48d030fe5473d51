namespace Zestova.Game.Data;

/// <summary>The usual way to pay a reward, whoever gives it. Pay and mark it as paid in the same step: both are saved together.</summary>
public static class Rewards
{
    /// <summary>The lives a player can hold once lives were won.</summary>
    private const int MostLives = 8;

    /// <summary>Pays a list of rewards, and returns what was really paid: <c>BoxReward2020.Show(Rewards.Grant(row.Prizes, "Reward_DailyBonus"))</c>.</summary>
    public static IReadOnlyList<Prize> Grant(IEnumerable<Prize> prizes, RewardSource source, int? world = null) =>
        [.. prizes.Select(prize => new Prize(prize.Kind, Grant(prize.Kind, prize.Amount, source, world)).In(world)).Where(static prize => prize.Amount > 0)];

    /// <summary>Pays a reward at once; what screens fly about afterwards is only for show.</summary>
    /// <param name="amount">How many; of infinite lives the minutes.</param>
    /// <param name="source">Where it comes from, for the log ("Reward_DailyBonus").</param>
    /// <param name="world">The world whose coins or keys grow: the current one, while keys need to be told.</param>
    /// <param name="raisesMaximum">Whether lives also raise the number of lives that the player can hold.</param>
    /// <returns>What was really paid: 0 for what can't be paid so. Show only that.</returns>
    public static int Grant(REWARD_TYPE kind, int amount, RewardSource source, int? world = null, bool raisesMaximum = true)
    {
        if (amount <= 0) return 0;
        GameSetting.TypeItemOrvane = source.Name;
        var currency = DataManager.m_DataCurrency;
        switch (kind)
        {
            case REWARD_TYPE.HeartIntiny:
                GameConstan.AddInfinityHeart(amount);
                return amount;
            case var _ when Booster.Is((int)kind):
                currency.AddBooster(GameSetting.BoostOf((int)kind), amount);
                return amount;
            case REWARD_TYPE.Heart:
                if (raisesMaximum && currency.PlayerMaxHeart < MostLives) GameConstan.SetMaxHeart(MostLives);
                var before = GameConstan.GetHeart();
                GameConstan.AddHeart(amount, source.Lives);
                return GameConstan.GetHeart() - before;
            case REWARD_TYPE.Coins:
                GameConstan.AddCoin(source.Money, source.Item, source.Detail, amount, world: world);
                return amount;
            case REWARD_TYPE.Gems:
                GameConstan.AddGem(source.Money, source.Item, source.Detail, amount);
                return amount;
            case REWARD_TYPE.keys when world is { } id:
                DataManager.AddWorldmapKeys(id, amount);
                return amount;
            case REWARD_TYPE.Card:
                currency.TotalCard += amount;
                return amount;
            case REWARD_TYPE.NoAds:
                currency.NoAds = "ok";
                return 1;
            case >= REWARD_TYPE.Frame_puppy and <= REWARD_TYPE.Emoji_puppy_3:
                currency.Own(kind);
                return 1;
            default:
                return 0;
        }
    }
}

/// <summary>Where a reward comes from, as the log has always named it. A text is enough where it has one name for all that is paid.</summary>
public sealed record RewardSource(string Name)
{
    /// <summary>Of coins and gems.</summary>
    public string Money { get; init; } = Name;

    public string Lives { get; init; } = Name;

    /// <summary>What exactly the coins and gems come from.</summary>
    public string Item { get => field ?? Money; init; }

    public string Detail { get => field ?? Item; init; }

    public static implicit operator RewardSource(string name) => new(name);
}
