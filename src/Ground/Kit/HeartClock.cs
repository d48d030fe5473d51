namespace Zestova.Game.Kit;

/// <summary>Writes lives into a bar: their number, or the mark of infinite ones, and the time until the next one. The bar asks it to every second.</summary>
public sealed class HeartClock
{
    private static readonly TextLook look = Looks.Badge with { Size = 17 };

    private readonly CurrencyBar heart;
    private readonly Label time = new("", look, 76, 24);
    private readonly Picture plate = new("map/button-clock");
    private readonly Picture infinite = new("ui/icons/heart-infinite", 62, 62) { X = -68 };

    /// <param name="heart">The bar.</param>
    /// <param name="place">Where the time stands, from the number of lives.</param>
    public HeartClock(CurrencyBar heart, Vector2 place)
    {
        this.heart = heart;
        plate.Position = place;
        plate.Children.Add(time);
        heart.Number.Children.Add(plate);
        heart.Children.Add(infinite);
    }

    public void Refresh()
    {
        var isInfinite = ManagerHeart.isActiveinfinityHeart;
        infinite.IsActive = isInfinite;
        // A bar has no room for minutes beside hours, and who has just won two hours doesn't want to read of one.
        var seconds = isInfinite ? ManagerHeart.countTimeHeart : 0;
        var hours = seconds < 3600 ? 0 : (seconds + 1800) / 3600;
        var left = hours > 0 ? TimeText.Of(TimeSpan.FromHours(hours)) : ManagerHeart.strTimeHeart;
        heart.Text = isInfinite ? left : ManagerHeart.strNumHeart;
        plate.IsActive = !isInfinite;
        time.Text = left;
        heart.HasPlus = heart.Tapped is not null && ManagerHeart.isActiveBtnAddHeart;
    }
}
