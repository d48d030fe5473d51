using System.Diagnostics;
using System.Text.Json;

namespace Zestova.Workbench.Benches;

/// <summary>A thousand changes a second of a far played save that is really kept on the disk.</summary>
internal static class Stores
{
    private const int ChangesPerFrame = 17;

    public static void Run()
    {
        var fresh = FreshStart();
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        Fresh.Start(folder);
        GameSetting.IDWorldMap = 1;
        Play();
        var plain = Enumerable.Range(1, GameData.TotalLevels(1)).ToDictionary(static level => $"{level}", static _ => 3);
        var turn = 0;
        Measure.Print("stores", 600, () =>
        {
            for (var i = 0; i < ChangesPerFrame; i++) DataManager.SetNewLevelStage(1, (turn++ % GameData.TotalLevels(1)) + 1, turn % 4);
            App.Step(1 / 60f);
        }, () =>
        {
            for (var i = 0; i < ChangesPerFrame; i++) plain[$"{(turn++ % GameData.TotalLevels(1)) + 1}"] = turn % 4;
            JsonSerializer.Serialize(plain);
        }, new() { ["change_us"] = Change(), ["save_ms"] = Save(), ["fresh_ms"] = fresh });
        Fresh.Start();
        Directory.Delete(folder, recursive: true);
    }

    // All levels won, all kitchens upgraded.
    private static void Play()
    {
        for (var world = 1; world <= 2; world++)
        {
            for (var level = 1; level <= GameData.TotalLevels(world); level++) DataManager.SetLevelStage(world, level, 3);
        }
        foreach (var item in KitchenItems.All) item.Raise();
    }

    /// <summary>Microseconds for one change, the text that is written out for the save included.</summary>
    private static double Change()
    {
        const int rounds = 2000;
        var start = Stopwatch.GetTimestamp();
        for (var round = 0; round < rounds; round++)
        {
            for (var i = 0; i < ChangesPerFrame; i++) DataManager.m_DataCurrency.Gems = round + i;
            App.Preferences.GetString("cr_i");
        }
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds / rounds / ChangesPerFrame;
    }

    /// <summary>Milliseconds for a fresh game without a folder, as each test has one.</summary>
    private static double FreshStart()
    {
        const int rounds = 100;
        var start = Stopwatch.GetTimestamp();
        for (var round = 0; round < rounds; round++) Fresh.Start();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / rounds;
    }

    /// <summary>Milliseconds until a changed save is safe on the disk; nobody who plays waits for it.</summary>
    private static double Save()
    {
        var times = new double[20];
        for (var i = 0; i < times.Length; i++)
        {
            DataManager.m_DataCurrency.Gems = i;
            var start = Stopwatch.GetTimestamp();
            App.Preferences.Flush();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[times.Length / 2];
    }
}
