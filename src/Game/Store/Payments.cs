using System.Text.Json;

namespace Zestova.Game.Store;

/// <summary>
/// The payments that were answered with goods. The save remembers their numbers, so that each brings its goods once.
/// This computer also keeps the goods of its own newest payments: when another computer's save takes the place of the one here
/// without knowing them, they are handed out again, into that one (<see cref="TakeMissing"/>).
/// </summary>
internal static class Payments
{
    /// <summary>How the preferences of this computer begin.</summary>
    public const string Here = PlayerPrefKey.PaymentsHere;

    // A save must remember more numbers than this computer keeps payments of one player.
    // Otherwise it would forget one that is still kept here, and be paid twice.
    private const int MostInSave = 400, MostHere = 20;

    /// <summary>Remembers a payment. False for one that was answered before.</summary>
    public static bool Note(string purchase)
    {
        var known = Known();
        if (known.Contains(purchase)) return false;
        DataUtils.SetString(PlayerPrefKey.PAID_PURCHASES, string.Join(' ', known.Append(purchase).TakeLast(MostInSave)));
        return true;
    }

    /// <summary>Whether it is one of the newest that this computer has answered. The save of whoever plays here now may not know.</summary>
    public static bool IsAnswered(string purchase) => Array.Exists(Kept(), payment => payment.Purchase == purchase);

    public static void Forget(string purchase) =>
        DataUtils.SetString(PlayerPrefKey.PAID_PURCHASES, string.Join(' ', Known().Where(known => known != purchase)));

    /// <summary>Keeps what a payment has brought, or is to bring to a buyer who isn't here now.</summary>
    public static void Keep(string purchase, Order order) =>
        DataUtils.SetString(Here, JsonSerializer.Serialize(Kept()
            .Append(new Payment(purchase, order.Buyer, order))
            .GroupBy(static payment => payment.Player)
            .SelectMany(static own => own.TakeLast(MostHere))));

    /// <summary>Notes those of this computer that the save doesn't know, and hands out what they have to bring again.</summary>
    public static Order[] TakeMissing() =>
    [
        .. Kept().Where(static payment => payment.Player == DataLoginUtils.SaveOwner && Note(payment.Purchase))
            .Select(static payment => payment.Order),
    ];

    private static string[] Known() => DataUtils.GetString(PlayerPrefKey.PAID_PURCHASES).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static Payment[] Kept()
    {
        try
        {
            return DataUtils.GetString(Here) is { Length: > 0 } kept ? JsonSerializer.Deserialize<Payment[]>(kept) ?? [] : [];
        }
        catch (JsonException error)
        {
            Log.Error("The payments of this computer can't be read", error);
            return [];
        }
    }

    /// <param name="Player">Its buyer; empty for this computer's own player.</param>
    private sealed record Payment(string Purchase, string Player, Order Order);
}
