namespace Zestova.Game.Data;

public static partial class GameSetting
{
    /// <summary>Shows the overlay that says "wait", for so many real seconds at most.</summary>
    public static void InitLoadAds(float time) => (LoadAds.Open ?? Templates.Create<LoadAds>("Prefab/LoadAds", UIController.Instance.Node))?.End(time);

    public static void RemoveLoadAds() => LoadAds.Open?.End(0.1f);
}
