namespace Zestova.Game.Settings;

/// <summary>Another game of ours, and the way to it.</summary>
[Template("Prefabs/MoreGame")]
public sealed class UIMoreGameHandle : UIPopup
{
    protected override Node Build() => MessagePanel.Make(
        Texts.Of("MoreGames/Title"), Texts.Of("ContentComingsoon"), new Picture("title/icon", 150, 150), Close, MakePlay());

    internal static TextButton MakePlay() => new(Texts.Of("MoreGames/Play"), "green", 300, 92, static () => Links.Open(Links.MoreGames));
}

/// <summary>All other games of ours, as far as there are any.</summary>
[Template("Prefabs/MoreGames")]
public sealed class MorgameManage : UIPopup
{
    protected override Node Build() => new Panel(700, 570, Texts.Of("MoreGames/Title"), Close)
    {
        Children =
        {
            new LongList(600, 340, 92, static () => new AppItem(), static (row, index) =>
                ((AppItem)row).ShowApp(index + 1, GameSetting.LstAppName[index], GameSetting.LstLinkGoodglePlay[index]))
            {
                Y = 28,
                Count = GameSetting.LstAppName.Count,
            },
            new EmptyPlace("title/icon", Texts.Of("ContentComingsoon")) { Y = 28, IsActive = GameSetting.LstAppName.Count == 0 },
            UIMoreGameHandle.MakePlay().At(Spot.Bottom, 0, 98),
        },
    };

    [State]
    private static void None() { }

    [State("two games")]
    private static void TwoGames() => (GameSetting.LstAppName, GameSetting.LstLinkGoodglePlay) = (["Zestova Bakery", "Zestova Gardens"], ["", ""]);
}

/// <summary>A game's icon and name, which open its page.</summary>
internal sealed class AppItem : Button
{
    private readonly Photo Logo = new(66, 66) { X = -246 };
    private readonly Label AppName = new("", Looks.Body, 440, 50) { X = 36 };

    public AppItem() : base("ui/row", null, 596, 86) => Children.Add([new Picture("title/icon", 66, 66) { X = -246 }, Logo, AppName]);

    /// <param name="ID">Its place in the list, from 1: icons are files of that name. Without one it has ours.</param>
    public void ShowApp(int ID, string Name, string linkApp)
    {
        AppName.Text = Name;
        Tapped = () => Links.Open(linkApp);
        if (IOUtils.LoadCache(System.IO.Path.Combine(IOUtils.CacheFolder("AvartaMoregame"), $"{ID}.png")) is { } icon) Logo.Show(icon);
    }
}
