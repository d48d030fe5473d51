using System.Diagnostics;
using System.Globalization;
using Zestova.Workbench.Play;

namespace Zestova.Workbench.Commands;

/// <summary>
/// Kills the game again and again while a robot clicks in its window. What was saved last, or was just being saved, must be there
/// at the next start, whole; and each payment must have brought its goods once.
/// </summary>
internal sealed class Kill : ICommand
{
    private readonly Lock gate = new();
    private readonly HashSet<string> payments = [];
    private string? started;
    private string last = "", before = "";

    // Payments that are in the last save; they count once that is surely written.
    private string[] open = [];
    private int changes;

    public string Help => "TIMES [SEED]: a robot clicks in the game's real window, which is killed that many times in the midst of it; nothing may be lost or there twice. Needs a screen, for example xvfb-run";

    public int Run(string[] args)
    {
        if (args is ["--robot", var place, var number, var mood])
        {
            ClickingRobot.Play(place, int.Parse(number, CultureInfo.InvariantCulture), mood == "calm");
            return 0;
        }
        if (args.Length is < 1 or > 2 || !int.TryParse(args[0], out var times)) return ICommand.Misused;
        var random = new Random(args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 1);
        var folder = Directory.CreateTempSubdirectory("zestova").FullName;
        Prepare(folder);
        var faults = 0;
        for (var kill = 1; kill <= times + 1; kill++)
        {
            // The last one may come to rest: every payment has time to arrive.
            if (Play(folder, random, isCalm: kill > times) is not { } fault) continue;
            faults++;
            Console.WriteLine($"kill {kill - 1}: {fault}");
        }
        var bought = last.Split(" bought ")[1].Split(' ')[0];
        Console.WriteLine($"killed {times} times, {changes} saves with other goods; {payments.Count} payments, {bought} brought their goods; {faults} faults");
        Directory.Delete(folder, recursive: true);
        return faults > 0 || bought != $"{payments.Count}" ? 1 : 0;
    }

    private static void Prepare(string folder)
    {
        new Save().Run(["40", folder]);
        GameConstan.AddGem("", "", "", 5000, refresh: false);
        DataManager.GetDataWorld(1).Coins += 50_000;
        DataManager.m_DataCurrency.TotalCard += 500;
        Fresh.Start();
    }

    /// <returns>What was wrong at the start, or null.</returns>
    private string? Play(string folder, Random random, bool isCalm)
    {
        started = null;
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["kill", "--robot", folder, $"{random.Next()}", isCalm ? "calm" : "wild"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        game.OutputDataReceived += (_, line) => Hear(line.Data);
        game.ErrorDataReceived += static (_, line) =>
        {
            if (line.Data?.Contains("Exception", StringComparison.Ordinal) == true) Console.WriteLine(line.Data);
        };
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        SpinWait.SpinUntil(() => started is not null || game.HasExited, TimeSpan.FromMinutes(2));
        // Mostly just after something was won or bought, which is when there is most to lose.
        ((IAsyncResult)Task.Delay(isCalm ? 20_000 : random.Next(2000, 15_000))).AsyncWaitHandle.WaitOne();
        if (!isCalm && random.Next(4) > 0)
        {
            var seen = changes;
            for (var waited = 0; waited < 10_000 && changes == seen; waited += 5) ((IAsyncResult)Task.Delay(5)).AsyncWaitHandle.WaitOne();
            ((IAsyncResult)Task.Delay(random.Next(150))).AsyncWaitHandle.WaitOne();
        }
        game.Kill();
        game.WaitForExit();
        return started switch { null => "the game didn't start", "" => null, _ => started };
    }

    private void Hear(string? line)
    {
        lock (gate)
        {
            if (line?.StartsWith("has ", StringComparison.Ordinal) == true)
            {
                var goods = line[4..];
                started = last.Length == 0 || goods == last || goods == before ? "" : $"\n  {before}\n  {last}, but then\n  {goods}";
                if (goods == last) payments.UnionWith(open);
                (last, before, open) = (goods, goods, []);
            }
            else if (line?.StartsWith("saves ", StringComparison.Ordinal) == true)
            {
                var parts = line[6..].Split(" | ");
                if (parts[0].Split(" all ")[0] != last.Split(" all ")[0]) changes++;
                (before, last) = (last, parts[0]);
                payments.UnionWith(open);
                open = parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            }
        }
    }
}
