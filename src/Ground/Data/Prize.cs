using System.Text.Json.Serialization;

namespace Zestova.Game.Data;

/// <summary>
/// Something to win: <c>Prize[] gifts = [(REWARD_TYPE.Gems, 20), (REWARD_TYPE.Cupcake, 2)]</c>. A table's row that pays something says so in a
/// property <c>Prizes</c>; <see cref="Rewards.Grant(IEnumerable{Prize}, RewardSource, int?)"/> pays a list, <see cref="RewardRow"/> shows one.
/// </summary>
/// <param name="Amount">How many; of infinite lives the minutes.</param>
public readonly record struct Prize(REWARD_TYPE Kind, int Amount)
{
    /// <summary>The world whose coins or keys these are, where that may be another one than the player's.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public int? World { get; init; }

    /// <summary>No counter on the screen tells of them.</summary>
    internal bool IsOfAnotherWorld => World is { } world && world != GameSetting.IDWorldMap;

    /// <summary>The same as paid in a world. All but coins and keys counts in every one.</summary>
    internal Prize In(int? world) => Kind is REWARD_TYPE.Coins or REWARD_TYPE.keys ? this with { World = world } : this;

    public static implicit operator Prize((REWARD_TYPE Kind, int Amount) pair) => new(pair.Kind, pair.Amount);

    /// <summary>From a table's two lists, "15,14" and "20,1000".</summary>
    public static Prize[] List(string kinds, string amounts) => List(ConnectDB.Numbers(kinds), ConnectDB.Numbers(amounts));

    /// <summary>What has no kind or amount is left out, and so is a booster that nobody can have.</summary>
    public static Prize[] List(IEnumerable<int> kinds, IEnumerable<int> amounts) =>
    [
        .. kinds.Zip(amounts, static (kind, amount) => new Prize((REWARD_TYPE)kind, amount))
            .Where(static prize => prize is { Kind: >= 0, Amount: > 0 } && (int)prize.Kind is not (Booster.DoubleBatch or Booster.LiveMusic)),
    ];

    /// <summary>How much of one kind is among them.</summary>
    public static int Total(IEnumerable<Prize> prizes, REWARD_TYPE kind) => prizes.Where(prize => prize.Kind == kind).Sum(static prize => prize.Amount);
}
