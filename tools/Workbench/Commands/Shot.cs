namespace Zestova.Workbench.Commands;

internal sealed class Shot : ICommand
{
    public string Help =>
        "NAME OUT.png [--state STATE] [--time SECONDS] [--size 1280x720] [--language Thai] [--mouse X,Y from the middle, y up] [--card], "
        + "or 'all FOLDER': draws scenes and screens without a window, with --card as a graphics card shows them; 'screens' names them";

    public int Run(string[] args)
    {
        Easel.Start();
        // An option in the place of the file, or "--crad" at the end, is a slip.
        if (args.Length < 2 || args[1].StartsWith('-') || args[^1] is ['-', '-', ..] and not "--card") return ICommand.Misused;
        var time = float.Parse(args.Option("--time") ?? "1.5");
        var size = (args.Option("--size") ?? "1280x720").Split('x').Select(int.Parse).ToArray();
        var view = new View(size[0], size[1], args.Contains("--card"));
        if (args[0] != "all") return Draw(args[0], args.Option("--state") ?? "", args[1]) ? 0 : 1;

        var isFine = true;
        foreach (var (name, state) in Easel.Looks)
            isFine &= Draw(name, state, Path.Combine(args[1], $"{name}{(state.Length > 0 ? "." : "")}{state}.png".Replace('/', '-')));
        return isFine ? 0 : 1;

        bool Draw(string name, string state, string file)
        {
            if (!Easel.Open(name, state, args.Option("--language") ?? "English", view)) return false;
            if (args.Option("--mouse")?.Split(',') is [var x, var y]) App.Stage.Input.Move(new Vector2(float.Parse(x), float.Parse(y)));
            using var image = Easel.Draw(time);
            Easel.Save(image, file);
            return true;
        }
    }
}
