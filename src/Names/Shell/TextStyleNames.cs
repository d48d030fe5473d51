namespace Zestova.Game.Shell;

/// <summary>The text itself, which the game asks the label for, and colours that nothing has.</summary>
public static class TextStyleNames
{
    extension(TextStyle)
    {
        public static string colorRank1 => "F84300";
        public static string colorRank2 => "1C314E";
        public static string colorRank3 => "AA3B17";
    }

    extension(TextStyle style)
    {
        public void ChangeContent(string conten) => ((Label)style.Node).Text = conten;

        public void AddContent(string content) => ((Label)style.Node).Text += content;

        public string GetCurrentContent() => ((Label)style.Node).Text;
    }
}
