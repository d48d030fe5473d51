namespace Zestova.Game.Shell;

/// <summary>Says that there is no connection and what needs it, and lets the player try again what has failed (<see cref="Retry"/>).</summary>
[Template("Prefabs/UINoInternetEvent")]
[Template("Prefab/UINoInternetEvents")]
[Template("Prefab/UINoInternetCreateTeam")]
[Template("Prefab/UINoInternetDownload")]
[Template("Prefabs/UI/UINoInternetWarning")]
public class UINoInternetHandle : UIPopup
{
    /// <summary>The one that is open, so that nobody opens a second.</summary>
    public static UINoInternetHandle? Instance => Newest<UINoInternetHandle>();

    /// <summary>Whether what the player has just asked for can't be done without internet. Then he is told.</summary>
    public static bool Stops()
    {
        if (GameConstan.HasInternet()) return false;
        UIController.Instance.InitUINoInternetEvent();
        return true;
    }

    /// <summary>It is about the offer of the first purchase. Set it before the popup is shown.</summary>
    public bool isFPE { get; set; }

    /// <summary>Starts what had failed. Without a connection the popup stays, and so does the wish.</summary>
    public Action? Retry { get; set; }

    /// <summary>What it says instead of the usual words, where more is known.</summary>
    public string? Reason { get; set; }

    private string Content => Node.Name switch
    {
        _ when isFPE => "First Purchase Event/FPE_Nointernet_Content",
        "UINoInternetCreateTeam(Clone)" => "NoInternet/Team",
        "UINoInternetDownload(Clone)" => "NoInternet/Download",
        "UINoInternetEvent(Clone)" when Retry is null => "EventNoInternet",
        _ => "NoInternet/Content",
    };

    // Where a question got no answer there may well be internet, only no server.
    private string Title =>
        isFPE ? "First Purchase Event/FPE_Nointernet_title"
        : Node.Name == "UINoInternetEvent(Clone)" && Retry is not null ? "Error/Title"
        : "NoInternet/Title";

    protected override Node Build() => MessagePanel.Make(
        Texts.Of(Title), Reason ?? Texts.Of(Content), new Picture("ui/offline"), Close,
        new TextButton(Texts.Of(Retry is null ? "OK" : "Button/Retry"), "green", 260, 92, OnClickCloseButton) { Sound = AudioManage.Closing });

    private void OnClickCloseButton()
    {
        if (Retry is not null && !GameConstan.HasInternet())
        {
            BG.ScaleThrough((1.02f, 0.08f), (0.99f, 0.08f), (1, 0.08f));
            return;
        }
        HidePopup();
        Retry?.Invoke();
    }
}

/// <summary>The second world's newer map can't be fetched.</summary>
[Template("Prefab/UINoInternetMap")]
public sealed class UINoInternetMap : UINoInternetHandle
{
    public UINoInternetMap() => Retry = static () => UIController.Instance.LoadingMap(GameConstan.id_map2);
}
