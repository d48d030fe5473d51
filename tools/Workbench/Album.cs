using SkiaSharp;

namespace Zestova.Workbench;

/// <summary>A small picture of every look of every screen: it shows what words can't say, such as how letters and edges are drawn.</summary>
internal static class Album
{
    private const int Width = 256, Height = 144;

    /// <summary>
    /// How much brighter or darker a small square may be. Not every processor draws quite alike, and small files turn a difference of one into nearly five.
    /// </summary>
    private const float MostApart = 7;

    /// <summary>Other windows and languages.</summary>
    private static readonly (string Name, string State, string Language, View View)[] others =
    [
        ("Map2", "level 75", "English", new(1920, 1080, HasCard: true)),
        ("Gameplay", "tapas", "English", new(1280, 720)),
        ("Gameplay", "serving", "German", new(800, 450, HasCard: true)),
        ("Harbour", "west complete", "English", new(1024, 768)),
        ("Prefabs/Setting", "", "Thai", new(1280, 720)),
        ("Prefabs/UISocial", "find", "Japanese", new(1600, 900)),
        ("Prefabs/LevelScreen", "needs a better kitchen", "Korean", new(1280, 720)),
        ("Prefabs/SpinWheel", "gems", "Russian", new(1280, 720)),
        ("Gallery/KitSheet", "", "English", new(1280, 720)),
        ("Gallery/TextSheet", "", "English", new(1280, 720)),
        ("Gallery/TextSheet", "", "English", new(2560, 1440, HasCard: true)),
    ];

    /// <summary>Writes the pictures that look otherwise than in this folder, and deletes those of looks that are no longer there.</summary>
    public static void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        var former = Directory.GetFiles(folder, "*.webp").ToHashSet();
        foreach (var (name, picture) in Draw())
        {
            var file = Path.Combine(folder, name);
            former.Remove(file);
            if (Differ(picture, file)) File.WriteAllBytes(file, picture);
        }
        foreach (var file in former) File.Delete(file);
    }

    /// <summary>Names the pictures that look otherwise than in this folder.</summary>
    public static IEnumerable<string> Changes(string folder) =>
        from look in Draw()
        where Differ(look.Picture, Path.Combine(folder, look.File))
        select look.File;

    private static IEnumerable<(string File, byte[] Picture)> Draw()
    {
        Easel.StartRecord();
        var usual = Easel.Looks.Select(static look => (look.Name, look.State, "English", new View(640, 360)));
        foreach (var (name, state, language, view) in usual.Concat(others))
        {
            Easel.Open(name, state, language, view);
            // In a kitchen guests wait by then.
            Easel.Step(name == "Gameplay" ? 14 : 2);
            using var image = Easel.Draw(0);
            using var small = new SKBitmap(Width, Height);
            using var canvas = new SKCanvas(small);
            canvas.DrawImage(image, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            using var data = small.Encode(SKEncodedImageFormat.Webp, 70);
            yield return ($"{Sights.Title(Path.GetFileName(name), state)}, {language}, {view.PixelWidth}.webp", data.ToArray());
        }
    }

    private static bool Differ(byte[] picture, string file)
    {
        const int Square = 8;
        if (!File.Exists(file)) return true;
        using var now = SKBitmap.Decode(picture);
        using var then = SKBitmap.Decode(file);
        for (var y = 0; y < Height; y += Square)
        {
            for (var x = 0; x < Width; x += Square)
            {
                if (Math.Abs(Brightness(now, x, y) - Brightness(then, x, y)) > MostApart) return true;
            }
        }
        return false;

        static float Brightness(SKBitmap picture, int left, int top)
        {
            var sum = 0f;
            for (var i = 0; i < Square * Square; i++)
            {
                var color = picture.GetPixel(left + (i % Square), top + (i / Square));
                sum += (0.3f * color.Red) + (0.59f * color.Green) + (0.11f * color.Blue);
            }
            return sum / (Square * Square);
        }
    }
}
