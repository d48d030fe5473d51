namespace Zestova.Workbench;

internal interface ICommand
{
    /// <summary>Arguments and purpose in one line.</summary>
    string Help { get; }

    /// <returns>The program's exit code.</returns>
    int Run(string[] args);
}
