namespace Zestova.Workbench;

internal interface ICommand
{
    /// <summary>The exit code that brings the command's help: the arguments make no sense.</summary>
    const int Misused = 2;

    /// <summary>Arguments and purpose in one line.</summary>
    string Help { get; }

    /// <returns>The program's exit code.</returns>
    int Run(string[] args);
}

internal static class Arguments
{
    /// <summary>What follows an option ("--seed 7"); null when it isn't given.</summary>
    public static string? Option(this string[] args, string name)
    {
        var at = Array.IndexOf(args, name);
        if (at < 0) return null;
        return args.ElementAtOrDefault(at + 1) is { } value && !value.StartsWith("--", StringComparison.Ordinal) ? value : throw new MissingValueException();
    }
}

/// <summary>An option ends the line, or the next one follows at once: brings the command's help, too.</summary>
internal sealed class MissingValueException : Exception;
