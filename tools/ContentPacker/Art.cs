using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Zestova.ContentPacker;

/// <summary>Pictures, and figures cut into their parts.</summary>
internal static class Art
{
    // Heads and raised arms may leave a figure's box by so much.
    private const int Around = 60;

    // Each system has other typefaces, and the rest takes long to draw or is lost.
    private static readonly string[] refused = ["text", "filter", "mask", "pattern", "script", "a", "image"];

    public static void Add(ConcurrentDictionary<string, byte[]> entries, string name, string file)
    {
        var root = XDocument.Load(file).Root!;
        if (root.Descendants().FirstOrDefault(static part => refused.Contains(part.Name.LocalName)) is { } wrong)
            throw new InvalidDataException($"a picture can't have a <{wrong.Name.LocalName}>: content/art/guide.md says what it may use");
        entries[name + ".picture"] = Bytes(new SKSvg().Load(file) ?? throw new InvalidDataException("not a readable picture"));

        var groups = root.Elements(root.Name.Namespace + "g").Where(g => g.Attribute("data-pivot") is not null).ToList();
        var clips = Path.ChangeExtension(file, ".json");
        if (groups.Count == 0 || !File.Exists(clips)) return;

        var parts = new JsonArray();
        foreach (var group in groups)
        {
            var id = group.Attribute("id")!.Value;
            var alone = new XElement(
                root.Name, root.Attributes(),
                root.Elements(root.Name.Namespace + "defs"), root.Elements(root.Name.Namespace + "style"), group);
            var picture = new SKSvg().FromSvg(alone.ToString()) ?? throw new InvalidDataException($"part {id} is not readable");
            var box = Box(picture);
            parts.Add(new JsonObject
            {
                ["name"] = id,
                ["parent"] = group.Attribute("data-parent")?.Value,
                ["pivot"] = Numbers(group.Attribute("data-pivot")!.Value),
                ["box"] = new JsonArray(box.Left, box.Top, box.Width, box.Height),
            });
            entries[$"{name}#{id}.picture"] = Bytes(picture);
        }
        var moves = JsonNode.Parse(File.ReadAllText(clips))!.AsObject();
        foreach (var (clip, what) in moves)
        {
            foreach (var (part, _) in what?["parts"]?.AsObject() ?? [])
            {
                if (!groups.Exists(group => group.Attribute("id")!.Value == part))
                    throw new InvalidDataException($"the clip \"{clip}\" moves \"{part}\", but no group with a data-pivot has this id");
            }
        }
        var size = Numbers(root.Attribute("viewBox")!.Value);
        var figure = new JsonObject
        {
            ["size"] = new JsonArray(size[2]!.DeepClone(), size[3]!.DeepClone()),
            ["parts"] = parts,
            ["clips"] = moves,
        };
        entries[name + ".figure"] = JsonSerializer.SerializeToUtf8Bytes(figure);
    }

    private static byte[] Bytes(SKPicture picture)
    {
        using var data = picture.Serialize();
        return data.ToArray();
    }

    private static JsonArray Numbers(string text) =>
        new([.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(n => (JsonNode)float.Parse(n))]);

    // The smallest box around what the part really shows: the game keeps no empty pixels.
    private static SKRectI Box(SKPicture picture)
    {
        var info = new SKImageInfo((int)picture.CullRect.Width + (2 * Around), (int)picture.CullRect.Height + (2 * Around), SKColorType.Alpha8);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(Around, Around);
            canvas.DrawPicture(picture);
        }
        var pixels = bitmap.GetPixelSpan();
        int left = info.Width, top = info.Height, right = 0, bottom = 0;
        for (var y = 0; y < info.Height; y++)
        {
            for (var x = 0; x < info.Width; x++)
            {
                if (pixels[(y * bitmap.RowBytes) + x] == 0) continue;
                left = Math.Min(left, x);
                top = Math.Min(top, y);
                right = Math.Max(right, x + 1);
                bottom = Math.Max(bottom, y + 1);
            }
        }
        return left >= right ? new SKRectI(0, 0, 1, 1) : new SKRectI(left - Around - 1, top - Around - 1, right - Around + 1, bottom - Around + 1);
    }
}
