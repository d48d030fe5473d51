namespace Zestova.Game.Kitchen.Restaurants;

/// <summary>Something that stands on a plate.</summary>
/// <param name="Look">Its pictures, see <see cref="KitchenArt"/>.</param>
public sealed record Dish(int Number, int Tip, string Look, KitchenItem[] Of)
{
    /// <summary>The numbers of what it is made of.</summary>
    public int[] Items { get; } = Array.ConvertAll(Of, static item => item.Id);

    /// <summary>Guests order it; what is half-made isn't.</summary>
    public bool IsSold { get; init; }
}
