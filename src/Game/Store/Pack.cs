namespace Zestova.Game.Store;

/// <summary>Something that is sold for money, a line in <see cref="Packs"/>. A <see cref="IAPItem"/> sells it, <see cref="IAPControler"/> pays it.</summary>
/// <param name="Name">Its name for statistics and the log, which also keeps it apart from the others.</param>
/// <param name="Place">Where it is sold, for the log.</param>
/// <param name="Full">The store's product at its full price.</param>
/// <param name="Contents">What the player gets; what is 0 is left out.</param>
public sealed record Pack(string Name, string Place, Func<string> Full, Func<IEnumerable<Prize>> Contents)
{
    /// <summary>What the records call it.</summary>
    public PackNames Names { get; init; } = new(Name);

    /// <summary>The same while it costs less, where that has names of its own.</summary>
    public PackNames? LowNames { get; init; }

    /// <summary>What it is called on the screen.</summary>
    public Func<string> Title { get; init; } = static () => "";

    public string Picture { get; init; } = "store/pack-welcome";

    /// <summary>The colour of the ground behind it: see content/art/store.</summary>
    public string Stage { get; init; } = "gold";

    /// <summary>The figure that its goods come out of, where there is one.</summary>
    public string? Package { get; init; }

    /// <summary>The store's product at the lower price.</summary>
    public Func<string>? Low { get; init; }

    /// <summary>The time of the lower price.</summary>
    public Sale? Sale { get; init; }

    /// <summary>The lower price outlasts the sale.</summary>
    public bool StaysLow { get; init; }

    /// <summary>The product that is bought now.</summary>
    public string Product => IsLow ? Low!() : Full();

    /// <summary>Whether it costs less than usual.</summary>
    public bool IsLow => Low is not null && (Sale is null || StaysLow || Sale.IsOn);

    /// <summary>The lower price is told in steps of so many percent.</summary>
    public int DiscountStep { get; init; } = 1;

    /// <summary>How much less that is, in percent.</summary>
    public int Discount
    {
        get
        {
            var (full, now) = (GameSetting.getIAPPriceInt(Full()), GameSetting.getIAPPriceInt(Product));
            return now < full ? ((int)((full - now) / full * 100) + DiscountStep - 1) / DiscountStep * DiscountStep : 0;
        }
    }

    /// <summary>What else a payment has to remember: the restaurant, or the round of the piggy bank.</summary>
    public Func<string> Note { get; init; } = static () => "";

    /// <summary>Marks it as bought. Called with the note of the payment, which may come days later.</summary>
    public Action<string>? Bought { get; init; }

    public Prize[] Prizes => [.. Contents().Where(static prize => prize.Amount > 0)];
}

/// <summary>A pack has always had these names in the records, odd ones included: whoever counts there finds it by them.</summary>
/// <param name="Goods">Of its coins and gems.</param>
public sealed record PackNames(string Goods)
{
    /// <summary>Of the same, more exactly.</summary>
    public string Detail { get; init; } = $"Buy_{Goods}";

    /// <summary>Of its sale.</summary>
    public string Sold { get; init; } = Goods;

    /// <summary>The same in words; <see cref="Sold"/> where it has none.</summary>
    public string? SoldAs { get; init; }

    /// <summary>Of another try after a failed one; the pack's own name where it has none.</summary>
    public string? Retried { get; init; }

    /// <summary>In the report of what is sold in each restaurant.</summary>
    public string Report { get; init; } = Goods;
}
