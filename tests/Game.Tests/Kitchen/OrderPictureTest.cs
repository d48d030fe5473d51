using SkiaSharp;

namespace Zestova.Game.Tests.Kitchen;

public sealed class OrderPictureTest : GameTest
{
    // In square units, of the 8000 or so that a dish has.
    private const int Least = 500;

    /// <summary>Guests order without a word: the plainest topping is seen at a glance, however fine all others have become.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void EveryToppingShowsInAnOrder(int restaurant)
    {
        var alike = new List<string>();
        foreach (var topping in KitchenItems.Of(restaurant))
        {
            Restart();
            foreach (var item in KitchenItems.Of(restaurant))
            {
                while (item != topping && item.Level < item.TopLevel) item.Raise();
            }
            foreach (var (without, with) in Restaurant.StepsWith(topping))
            {
                if (Math.Min(without, with) > 0 && Math.Max(without, with) <= Menu.Count(restaurant) && Difference(Draw(restaurant, without), Draw(restaurant, with)) < Least) alike.Add($"{without} and {with}");
            }
        }
        Assert.Empty(alike);
    }

    private static SKColor[] Draw(int restaurant, int dish)
    {
        using var bitmap = new SKBitmap(112, 96);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Cornsilk);
        canvas.Translate(56, 48);
        foreach (var layer in DishPictures.Layers(restaurant, dish, isOrdered: true))
        {
            var picture = Pictures.Source(layer)!;
            canvas.DrawPicture(picture, -picture.CullRect.MidX, -picture.CullRect.MidY);
        }
        return bitmap.Pixels;
    }

    private static int Difference(SKColor[] one, SKColor[] other) =>
        one.Zip(other).Count(static pair => Math.Abs(pair.First.Red - pair.Second.Red) + Math.Abs(pair.First.Green - pair.Second.Green) + Math.Abs(pair.First.Blue - pair.Second.Blue) > 96);
}
