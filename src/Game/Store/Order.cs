using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zestova.Game.Store;

/// <summary>
/// What the player saw when paying, kept until the payment arrives: later the world, the restaurant or the piggy bank may be others.
/// </summary>
/// <param name="Pack">The pack's name.</param>
/// <param name="World">The world whose coins are paid.</param>
/// <param name="Note">See <see cref="Pack.Note"/>.</param>
/// <param name="Price">In dollars, whatever the player pays with.</param>
/// <param name="IsLow">It costs less than usual.</param>
/// <param name="Buyer">In whose save the goods belong: see <see cref="DataLoginUtils.SaveOwner"/>.</param>
internal sealed record Order(string Pack, int World, string Note, Prize[] Prizes, float Price, bool IsLow = false, string Buyer = "")
{
    /// <summary>How its preference begins; the product follows.</summary>
    public const string Key = PlayerPrefKey.Order;

    /// <summary>What the records call it.</summary>
    [JsonIgnore]
    public PackNames Names => Packs.Named(Pack) is not { } pack ? new(Pack) : IsLow && pack.LowNames is { } low ? low : pack.Names;

    public static Order Of(Pack pack, string product) =>
        new(pack.Name, GameSetting.IDWorldMap, pack.Note(), pack.Prizes,
            Table.StorePrices.Value.GetValueOrDefault(product), product != pack.Full(), DataLoginUtils.SaveOwner);

    public void Keep(string product) => DataUtils.SetString(Key + product, JsonSerializer.Serialize(this));

    /// <summary>The order that a payment belongs to. One that was lost is made anew from what the pack holds today.</summary>
    public static Order? Take(string product)
    {
        var kept = DataUtils.GetString(Key + product);
        DataUtils.DeleteKey(Key + product);
        try
        {
            if (kept.Length > 0) return JsonSerializer.Deserialize<Order>(kept);
        }
        catch (JsonException error)
        {
            Log.Error($"The order of {product} can't be read", error);
        }
        return Packs.Of(product) is { } pack ? Of(pack, product) : null;
    }
}
