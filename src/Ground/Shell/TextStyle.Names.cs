namespace Zestova.Game.Shell;

/// <summary>What only others know by these names.</summary>
public sealed partial class TextStyle
{
    public const string colorRank1 = "F84300", colorRank2 = "1C314E", colorRank3 = "AA3B17";

    public void ChangeContent(string conten) => Label.Text = conten;

    public void AddContent(string content) => Label.Text += content;

    public string GetCurrentContent() => Label.Text;
}
