// Turns the folder content/ into the one file that the game loads: pictures as finished drawing lists, figures cut into parts,
// sounds rendered, everything else as it is. The build calls it whenever something under content/ has changed.
//
//   ContentPacker CONTENT-FOLDER OUT.pack
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using System.Xml;
using Zestova.ContentPacker;
using Zestova.ContentPacker.Synthesis;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is not [var folder, var output])
{
    Console.Error.WriteLine("usage: ContentPacker CONTENT-FOLDER OUT.pack");
    return 2;
}

// Most pictures and sounds are those of the last time: made once, they are taken over.
var last = Pack.Read(output);
var marks = new ConcurrentDictionary<string, string>();
var entries = new ConcurrentDictionary<string, byte[]>();
var faults = new ConcurrentBag<string>();
// Guides are for people, recorded notes are in this program, and a figure's clips come along with its picture.
var files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
    .Where(static file => !file.EndsWith(".md", StringComparison.Ordinal) && !file.EndsWith(".ogg", StringComparison.Ordinal))
    .Where(static file => !file.EndsWith(".json", StringComparison.Ordinal) || !File.Exists(Path.ChangeExtension(file, ".svg")))
    // Music takes longest: it comes first, each piece to another processor.
    .OrderByDescending(static file => file.Contains("music", StringComparison.Ordinal));
// Left to itself, it would begin ever more pieces at once, each with its hundred megabytes.
var processors = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
Parallel.ForEach(Partitioner.Create(files, EnumerablePartitionerOptions.NoBuffering), processors, file =>
{
    var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
    try
    {
        // Some systems leave files of their own in every folder.
        var isSound = name.StartsWith("sounds/", StringComparison.Ordinal) && name.EndsWith(".json", StringComparison.Ordinal);
        if (!isSound && !name.EndsWith(".svg", StringComparison.Ordinal))
        {
            entries[name] = File.ReadAllBytes(file);
            return;
        }
        name = isSound ? name[..^".json".Length] : name["art/".Length..^".svg".Length];
        marks[name] = Pack.Mark(file, Path.ChangeExtension(file, ".json"));
        if (last.TryTake(name, marks[name], entries)) return;
        if (isSound) entries[name + ".sound"] = Sound.Pack(IWritten.Parse(File.ReadAllBytes(file)));
        else Art.Add(entries, name, file);
    }
    catch (Exception error)
    {
        var (place, line) = error switch
        {
            XmlException xml => (file, xml.LineNumber),
            JsonException json => (Path.ChangeExtension(file, ".json"), json.LineNumber + 1),
            _ => (file, 1),
        };
        faults.Add($"{place}({line},1): error CONTENT: {error.Message}");
    }
});
foreach (var fault in faults) Console.Error.WriteLine(fault);
if (!faults.IsEmpty) return 1;

Pack.Write(output, entries, marks);
return 0;
