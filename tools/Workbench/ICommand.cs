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
