using System.Diagnostics;
using System.IO.Pipes;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Zestova.Desktop;

/// <summary>
/// One data folder, one game: two would each write the whole save from their own memory. The lock is a file that is held open,
/// so it ends with the process, however that ends. A second start calls the running game to the front instead.
/// </summary>
internal sealed partial class OneGame : IDisposable
{
    // A game that was just closed still has something to save.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5), answer = TimeSpan.FromSeconds(2), raising = TimeSpan.FromSeconds(0.4);

    private readonly CancellationTokenSource end = new();
    private readonly FileStream? held;

    private OneGame(string folder, FileStream? held)
    {
        this.held = held;
        if (held is not null) _ = Task.Run(() => Listen(NameOf(folder)));
    }

    /// <summary>Null when another game is open on this folder.</summary>
    /// <param name="isInFront">That one has come to the front, so there is nothing left to say.</param>
    public static OneGame? Begin(string folder, out bool isInFront)
    {
        isInFront = false;
        var began = Stopwatch.GetTimestamp();
        while (true)
        {
            if (Hold(folder) is { } game) return game;
            var call = Task.Run(() => Call(NameOf(folder)));
            isInFront = HoldUp.Until(call, answer) && call.GetAwaiter().GetResult();
            if (isInFront || Stopwatch.GetElapsedTime(began) > patience) return null;
            HoldUp.For(raising);
        }
    }

    public void Dispose()
    {
        end.Cancel();
        held?.Dispose();
    }

    private static OneGame? Hold(string folder)
    {
        const int HeldOnWindows = unchecked((int)0x80070020), HeldOnLinux = 11, HeldOnMac = 35;
        try
        {
            return new(folder, new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (error.HResult is HeldOnWindows or HeldOnLinux or HeldOnMac)
        {
            return null;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            // Nothing can be written there: the game says so itself, and no other one can do harm.
            Log.Write($"{folder} can't be locked: {error.Message}");
            return new(folder, null);
        }
    }

    private static string NameOf(string folder) =>
        "zestova-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))))[..16];

    private static bool Call(string name)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", name, PipeDirection.InOut, PipeOptions.CurrentUserOnly);
            pipe.Connect(answer);
            // Only the program that the player has just started may hand its place in front to another one.
            if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(-1);
            pipe.WriteByte(1);
            return pipe.ReadByte() == 1;
        }
        catch (Exception error) when (SafeFile.IsRefusal(error) || error is TimeoutException)
        {
            return false;
        }
    }

    [LibraryImport("user32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowSetForegroundWindow(int process);

    private async Task Listen(string name)
    {
        var one = new byte[1];
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(
                    name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte,
                    PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(end.Token);
                if (await pipe.ReadAsync(one, end.Token) == 0 || Window.Current is not { IsClosing: false } window) continue;
                window.ComeForward();
                await Task.Delay(raising, end.Token);
                one[0] = (byte)(window.IsInFront ? 1 : 0);
                await pipe.WriteAsync(one, end.Token);
            }
        }
        catch (OperationCanceledException)
        {
            // The game ends.
        }
        catch (Exception error) when (SafeFile.IsRefusal(error))
        {
            Log.Write($"A second start can't call this game: {error.Message}");
        }
    }
}
