namespace Zestova.Game.Settings;

/// <summary>Other games of ours, as far as there are any.</summary>
[Template("Prefabs/MoreGames")]
public sealed class MorgameManage : UIPopup
{
    protected override Node Build() => GameSetting.LstAppName.Count == 0
        ? MessagePanel.Make(Texts.Of("MoreGames/Title"), Texts.Of("ContentComingsoon"), new Picture("title/icon", 150, 150), Close, MakePlay())
        : MakeList();

    private static TextButton MakePlay() => new(Texts.Of("MoreGames/Play"), "green", 300, 92, static () => Links.Open(Links.MoreGames));

    private Panel MakeList() => new(700, 570, Texts.Of("MoreGames/Title"), Close)
    {
        Children =
        {
            new LongList(600, 340, 92, static () => new AppItem(), static (row, index) => ((AppItem)row).ShowApp(GameSetting.LstAppName[index], GameSetting.LstLinkGoodglePlay[index]))
            {
                Y = 20,
                Count = GameSetting.LstAppName.Count,
            },
            MakePlay().At(Spot.Bottom, 0, 84),
        },
    };
}

/// <summary>A game's name, which opens its page.</summary>
internal sealed class AppItem : Button
{
    private readonly Label name = new("", Looks.Body, 540, 50);

    public AppItem() : base("ui/row", null, 596, 86) => Children.Add(name);

    public void ShowApp(string Name, string linkApp)
    {
        name.Text = Name;
        Tapped = () => Links.Open(linkApp);
    }
}
