using SkiaSharp;

namespace Zestova.Workbench.Commands;

/// <summary>What the README shows of the game.</summary>
internal sealed class Portraits : ICommand
{
    private const int Width = 960, Height = 540, Quality = 78;

    private static readonly (string File, string Scene, string State, float Seconds)[] all =
        [("shift", "Gameplay", "seafood", 13), ("map", "Map1", "level 50", 3), ("garden", "Garden", "complete", 3)];

    public string Help => "makes the pictures of the README anew: docs/shift.jpg, map.jpg and garden.jpg";

    public int Run(string[] args)
    {
        var folder = ContentFolder.Find().File("../docs");
        foreach (var (file, scene, state, seconds) in all)
        {
            if (!Easel.Open(scene, state, view: new View(Width, Height))) return 1;
            using var image = Easel.Draw(seconds);
            using var data = image.Encode(SKEncodedImageFormat.Jpeg, Quality);
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(Path.Combine(folder, $"{file}.jpg"), data.ToArray());
            Console.WriteLine($"docs/{file}.jpg: {data.Size / 1024} KB");
        }
        return 0;
    }
}
