using System.Diagnostics;

namespace Zestova.Game.Startup;

/// <summary>What the program says when it can't start or can't go on: in a small window of the system, and in a line on the console.</summary>
public static class Trouble
{
    /// <returns>The program's exit code.</returns>
    public static int Tell(string text)
    {
        Console.Error.WriteLine(text);
        try
        {
            MessageBox.Show("Zestova", text);
        }
        catch (Exception error) when (error is DllNotFoundException or BadImageFormatException)
        {
            // The console has to do.
        }
        return 1;
    }

    /// <summary>Tells a text of the game's own and the place it is about, in the player's language as far as it is known by now.</summary>
    public static int Tell(string term, string place)
    {
        FindLanguage();
        // Some systems make the window as wide as the longest line.
        return Tell($"{Texts.Of(term).Replace(". ", ".\n").Replace("。", "。\n")}\n{place}".TrimEnd());
    }

    /// <summary>Tells that the game could not go on, and starts it again if the player wants that.</summary>
    public static int Ended(string[] args)
    {
        var text = Texts.Of("Start/Ended");
        Console.Error.WriteLine($"{text} {LogFile.Place}");
        if (MessageBox.Ask("Zestova", $"{text}\n{LogFile.Place}", Texts.Of("Start/Again"), Texts.Of("Button/Close")))
            Process.Start(Environment.ProcessPath!, args);
        return 1;
    }

    /// <summary>After a start: where to read what ended the game the last time, if something did.</summary>
    public static void LookBack()
    {
        if (Window.HasFailedBefore()) Notice.Show(Texts.Of("Error/Title"), $"{Texts.Of("Start/Ended")} {Breakable(LogFile.Place)}");
    }

    /// <summary>A path for a text in the game: it may go on in the next line after each folder, so that a long one doesn't make the letters small.</summary>
    internal static string Breakable(string? path) => (path ?? "").Replace("/", "/\u200B").Replace("\\", "\\\u200B");

    /// <summary>Tells why the game can't start; the log holds the rest.</summary>
    public static int Tell(Exception error)
    {
        LogFile.Write(error.ToString());
        while (error is (TypeInitializationException or AggregateException) && error.InnerException is { } cause) error = cause;
        var reason = error.Message.Split('\n')[0].Split(". ")[0];
        var text = $"The game can't start: {reason}";
        try
        {
            FindLanguage();
            if (Texts.Has("Start/Failed")) text = Texts.Of("Start/Failed", reason);
        }
        catch (Exception other)
        {
            // What keeps the game from starting may keep its texts away, too.
            LogFile.Write(other.ToString());
        }
        return Tell(text);
    }

    private static void FindLanguage()
    {
        ConnectDB.LoadCoutryLanguage();
        EasyDownloaderExample.OnSetDefaultLanguage(Device.Language);
    }
}
