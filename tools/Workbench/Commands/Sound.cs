using Zestova.ContentPacker.Synthesis;
using Zestova.Workbench.Sounds;

namespace Zestova.Workbench.Commands;

internal sealed class Sound : ICommand
{
    public string Help =>
        "NAME OUT.wav [SECONDS]: an effect or a piece of music, with its picture beside it "
        + "| check [NAME]: measures those with this in their name "
        + "| shift OUT.wav: a busy shift through the mixer";

    public int Run(string[] args)
    {
        switch (args)
        {
            case ["check", .. var rest]:
                return Check(rest.Length > 0 ? rest[0] : "");
            case ["shift", var output]:
                var shift = SoundShift.Play();
                Console.WriteLine(SoundCheck.Measure(shift));
                Save(shift, output);
                return 0;
            case [var name, var output, .. var rest] when Files(name).Find(file => Path.GetFileNameWithoutExtension(file) == name) is { } file:
                var sound = IWritten.Parse(File.ReadAllBytes(file)).Render();
                Console.WriteLine($"{SoundCheck.Measure(sound)}  heard for {sound.Heard():0.00} s");
                if (rest.Length > 0) sound.Cut(double.Parse(rest[0]));
                Save(sound, output);
                return 0;
            default:
                return ICommand.Misused;
        }
    }

    /// <summary>Where the sounds with this in their name are written.</summary>
    private static List<string> Files(string part) => [.. Directory.EnumerateFiles(ContentFolder.Find().File("sounds"), "*.json", SearchOption.AllDirectories)
        .Where(file => Path.GetFileNameWithoutExtension(file).Contains(part, StringComparison.OrdinalIgnoreCase)).Order(StringComparer.Ordinal)];

    private static void Save(Recording sound, string output)
    {
        WavFile.Save(sound, output);
        SoundPicture.Save(sound, Path.ChangeExtension(output, "png"));
    }

    private static int Check(string part)
    {
        var files = Files(part);
        if (files.Count == 0) return ICommand.Misused;
        var reports = files.AsParallel().AsOrdered().Select(file =>
        {
            var name = Path.GetFileNameWithoutExtension(file);
            try
            {
                var written = IWritten.Parse(File.ReadAllBytes(file));
                var sound = written.Render();
                return (Line: $"{name,-30}{SoundCheck.Measure(sound)}", Faults: SoundCheck.Faults(written, sound).ToList());
            }
            catch (Exception error) when (error is FormatException or System.Text.Json.JsonException or KeyNotFoundException)
            {
                return (Line: name, Faults: [error.Message]);
            }
        });
        var faults = 0;
        foreach (var report in reports)
        {
            Console.WriteLine(report.Line);
            foreach (var fault in report.Faults) Console.WriteLine($"    ! {fault}");
            faults += report.Faults.Count;
        }
        Console.WriteLine(faults == 0 ? "All is well." : $"{faults} to look at.");
        return faults == 0 ? 0 : 1;
    }
}
