using System.Collections;

namespace Zestova.Game.Server;

/// <summary>Tells who can play together here, and leads to a friend's server: the game starts again there.</summary>
[Template("Prefabs/PlayTogether")]
public sealed class PlayTogether : UIPopup
{
    private const float Room = 560;

    private readonly string here = LocalServer.OfOthers() is { } other ? LocalServer.NameOf(other) : "";
    private readonly TextField address = new(Room, 62, "192.168.1.5:5080");
    private readonly TextButton ok;

    public PlayTogether() => ok = new TextButton(Texts.Of("OK"), "green", 300, 92, Go);

    public static void Open() => Templates.Create("Prefabs/PlayTogether", UIController.Instance.Node);

    protected override Node Build()
    {
        address.Text = here;
        address.Submitted = _ => Go();
        var content = new Column { Gap = 14, Children = { new Label(Texts.Of("Server/Address"), Looks.Small with { Size = 22 }, Room, 60), address } };
        if (LocalServer.Note is { } note) content.Children.Insert(0, new Label(note, Looks.Body with { Size = 24 }, Room, 150));
        return Panel.Around(Texts.Of("Server/Title"), Close, content, ok);
    }

    protected override void Opened() => address.Focus();

    private void Go()
    {
        if (!ok.IsEnabled) return;
        var name = address.Text.Trim();
        if (name == here || LocalServer.IsOwn(name)) Close();
        else Run(Knock(name));
    }

    // Whoever has mistyped learns it here, not in a game without friends.
    private IEnumerator Knock(string name)
    {
        (ok.IsEnabled, ok.Label.Text) = (false, Texts.Of("Purchase/Wait"));
        var isThere = name.Length == 0;
        if (LocalServer.AddressOf(name) is { } other)
        {
            var question = WebRequest.PostForm($"{other}apix/config_get_time_server", [], 8);
            yield return question;
            // The player has turned away.
            if (IsClosing) yield break;
            isThere = question.Text.Contains("time_server", StringComparison.Ordinal);
        }
        if (isThere) LocalServer.GoTo(name);
        else TipText.CreateSocialError("Server/Missing", address);
        (ok.IsEnabled, ok.Label.Text) = (true, Texts.Of("OK"));
    }

    [State("open to others")]
    private static void IsOpen() => (LocalServer.IsOpen, GameSetting.SERVER_API_BASE_URL) = (true, "http://127.0.0.1:9/apix/");

    [State("at a friend's")]
    private static void AtAFriends() => LocalServer.Named = "kitchen.example.com";
}
