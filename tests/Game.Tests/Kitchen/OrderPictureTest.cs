using SkiaSharp;

namespace Zestova.Game.Tests.Kitchen;

public sealed class OrderPictureTest : GameTest
{
    // In pixels, of the 500 to 2000 that a dish has in a small window.
    private const int Least = 120;

    // What is left of the colours for most of those who can't tell red from green.
    private static readonly float[] withoutGreen = [0.37f, 0.86f, -0.23f, 0, 0, 0.28f, 0.67f, 0.05f, 0, 0, -0.01f, 0.04f, 0.97f, 0, 0, 0, 0, 0, 1, 0];

    private readonly Dictionary<string, SKColor[]> drawn = [];

    /// <summary>Guests order without a word: no dish looks like another one, however plain or fine each of its parts has become.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void NoDishLooksLikeAnother(int restaurant)
    {
        var alike = new List<string>();
        var dishes = Restaurant.Of(restaurant)!.Dishes.Where(static dish => dish.IsSold).ToArray();
        foreach (var (place, one) in dishes.Index())
        {
            foreach (var other in dishes[..place])
            {
                KitchenItem[] shown = [.. one.Of.Union(other.Of).Where(item => $"{one.Look} {other.Look}".Contains($"{item}", StringComparison.Ordinal))];
                for (var levels = 0; levels < Math.Pow(GameConstan.MaxUpgrade, shown.Length); levels++)
                {
                    SetLevels(shown, levels);
                    var (look, otherLook) = (Layers(one), Layers(other));
                    if (Difference(Draw(look), Draw(otherLook)) < Least) alike.Add($"{look} and {otherLook}");
                }
            }
        }
        Assert.True(alike.Count == 0, string.Join('\n', alike));

        string Layers(Dish dish) => string.Join(' ', DishPictures.Layers(restaurant, dish.Number, isOrdered: true));
    }

    // Each number stands for another combination.
    private static void SetLevels(KitchenItem[] items, int levels)
    {
        foreach (var item in items)
        {
            DataManager.GetDataRes(item.Restaurant).dataUpgrade.SetData(new ModelUpgradeData { id = item.Id, lvl = 1 + (levels % GameConstan.MaxUpgrade) });
            levels /= GameConstan.MaxUpgrade;
        }
    }

    private SKColor[] Draw(string layers)
    {
        if (drawn.TryGetValue(layers, out var known)) return known;
        using var bitmap = new SKBitmap(56, 48);
        using var canvas = new SKCanvas(bitmap);
        using var eyes = new SKPaint { ColorFilter = SKColorFilter.CreateColorMatrix(withoutGreen) };
        canvas.SaveLayer(eyes);
        canvas.Clear(SKColors.Cornsilk);
        canvas.Scale(0.5f);
        canvas.Translate(56, 48);
        foreach (var layer in layers.Split(' '))
        {
            var picture = Pictures.Source(layer)!;
            canvas.DrawPicture(picture, -picture.CullRect.MidX, -picture.CullRect.MidY);
        }
        canvas.Restore();
        return drawn[layers] = bitmap.Pixels;
    }

    private static int Difference(SKColor[] one, SKColor[] other)
    {
        var different = 0;
        for (var i = 0; i < one.Length; i++)
        {
            if (Math.Abs(one[i].Red - other[i].Red) + Math.Abs(one[i].Green - other[i].Green) + Math.Abs(one[i].Blue - other[i].Blue) > 96) different++;
        }
        return different;
    }
}
