namespace Zestova.Game.Kit;

/// <summary>Writes lives into a bar: their number, or the mark of infinite ones, and the time until the next one.</summary>
public sealed class HeartClock
{
    private readonly CurrencyBar heart;
    private readonly Label time = new("", Looks.Plate, 76, 24);
    private readonly Picture infinite = new("ui/icons/heart-infinite", 62, 62);

    /// <param name="heart">The bar.</param>
    /// <param name="place">Where the time stands, from the number of lives.</param>
    public HeartClock(CurrencyBar heart, Vector2 place)
    {
        this.heart = heart;
        Plate.Position = place;
        Plate.Children.Add(time);
        heart.Number.Children.Add(Plate);
        heart.Icon.Children.Add(infinite);
        heart.Follow(static () =>
        {
            var endless = TimeSpan.FromMinutes(OnItsWay.Of(REWARD_TYPE.HeartIntiny));
            // What flies may be lost already: it was won in the middle of a shift.
            var lives = Math.Max(0, GameConstan.GetHeart() - OnItsWay.Of(REWARD_TYPE.Heart));
            return (ManagerHeart.TimeBefore(endless), lives, ManagerHeart.isActiveBtnAddHeart);
        }, Show);
    }

    /// <summary>What the time stands on.</summary>
    public Node Plate { get; } = new Picture("map/button-clock");

    private void Show(((bool IsInfinite, string Text) Time, int Lives, bool HasRoom) now)
    {
        infinite.IsActive = now.Time.IsInfinite;
        Plate.IsActive = !now.Time.IsInfinite;
        heart.Text = now.Time.IsInfinite ? now.Time.Text : $"{now.Lives}";
        time.Text = now.Time.Text;
        heart.HasPlus = heart.Tapped is not null && now.HasRoom;
    }
}
