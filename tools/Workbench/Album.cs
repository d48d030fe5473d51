using SkiaSharp;

namespace Zestova.Workbench;

/// <summary>Small pictures of some screens, side by side: what words can't say, such as how letters, edges and people are drawn.</summary>
internal static class Album
{
    /// <summary>Pixels of each picture, and how many stand in a row.</summary>
    private const int Width = 320, Height = 180, Row = 5;

    /// <summary>How much brighter or darker a small square may be: a picture in a small file isn't quite as it was drawn.</summary>
    private const float MostApart = 6;

    private static readonly (string Name, string State, string Language, View View)[] looks =
    [
        ("Map1", "level 60", "English", new(1280, 720)),
        ("Map2", "level 75", "English", new(1920, 1080, HasCard: true)),
        ("Gameplay", "tapas", "English", new(1280, 720)),
        ("Gameplay", "serving", "German", new(800, 450, HasCard: true)),
        ("Garden", "complete", "English", new(1280, 720)),
        ("Harbour", "west complete", "English", new(1024, 768)),
        ("Gallery/MotionSheet", "", "English", new(1280, 720)),
        ("Prefabs/CongratDecorate", "harbour", "English", new(1280, 720)),
        ("Prefabs/Setting", "", "Thai", new(1280, 720)),
        ("Prefabs/SeasonPass", "endless lives", "English", new(1280, 720)),
        ("Prefabs/UISocial", "letters", "English", new(1280, 720)),
        ("Prefabs/UISocial", "find", "Japanese", new(1600, 900)),
        ("Prefabs/UIUpgrade", "on its way", "English", new(1280, 720)),
        ("Prefabs/LevelScreen", "needs a better kitchen", "Korean", new(1280, 720)),
        ("Prefabs/Starter_Kits", "", "English", new(1280, 720)),
        ("Gallery/KitSheet", "", "English", new(1280, 720)),
        ("Gallery/TextSheet", "", "English", new(1280, 720)),
        ("Gallery/TextSheet", "", "English", new(2560, 1440, HasCard: true)),
        ("Prefabs/SpinWheel", "gems", "Russian", new(1280, 720)),
        ("Prefabs/BoxReward", "many", "English", new(1280, 720)),
    ];

    public static void Save(string file)
    {
        using var page = Draw();
        using var data = page.Encode(SKEncodedImageFormat.Webp, 85);
        File.WriteAllBytes(file, data.ToArray());
    }

    /// <summary>Names the screens that look otherwise than in this file.</summary>
    public static IEnumerable<string> Changes(string file)
    {
        const int Square = 8;
        using var page = Draw();
        using var kept = SKBitmap.Decode(file);
        foreach (var (i, (name, state, _, _)) in looks.Index())
        {
            var most = 0f;
            for (var y = 0; y + Square <= Height; y += Square)
            {
                for (var x = 0; x < Width; x += Square)
                    most = Math.Max(most, Math.Abs(Brightness(page, i, x, y) - Brightness(kept, i, x, y)));
            }
            if (most > MostApart) yield return $"{Sights.Title(name, state)} ({most:0})";
        }

        static float Brightness(SKBitmap page, int look, int left, int top)
        {
            var sum = 0f;
            for (var i = 0; i < Square * Square; i++)
            {
                var color = page.GetPixel((look % Row * Width) + left + (i % Square), (look / Row * Height) + top + (i / Square));
                sum += (0.3f * color.Red) + (0.59f * color.Green) + (0.11f * color.Blue);
            }
            return sum / (Square * Square);
        }
    }

    private static SKBitmap Draw()
    {
        Easel.Start();
        var page = new SKBitmap(Row * Width, looks.Length / Row * Height);
        using var canvas = new SKCanvas(page);
        foreach (var (i, (name, state, language, view)) in looks.Index())
        {
            Easel.Open(name, state, language, view);
            // In a kitchen guests wait by then.
            Easel.Step(name == "Gameplay" ? 14 : 2);
            using var image = Easel.Draw(0);
            var place = SKRect.Create(i % Row * Width, i / Row * Height, Width, Height);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return page;
    }
}
