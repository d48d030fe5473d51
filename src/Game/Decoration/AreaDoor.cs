namespace Zestova.Game.Decoration;

/// <summary>The way from the map into the decoration areas, and back.</summary>
public static class AreaDoor
{
    /// <summary>The areas' scenes.</summary>
    public const int Garden = GameConstan.id_map3, Harbour = 5;

    /// <summary>The area that a scene shows, 1 or 2; 0 for all other scenes.</summary>
    public static int AreaOf(int scene) => scene switch { Garden => 1, Harbour => 2, _ => 0 };

    /// <summary>The map's round button: the first world knows the garden only, from the second one there is a choice.</summary>
    public static void Open()
    {
        if (GameSetting.IDWorldMap == 1) Enter(1);
        else UIController.Instance.InitChooseDecorate();
    }

    /// <summary>Goes to an area, 1 or 2. A new player reads from which level on it is open.</summary>
    public static void Enter(int area)
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_DECORATE)
        {
            UIController.Instance.InitPopupDecoInfo();
            return;
        }
        GameSetting.IDMapBeforeSpinWhell = GameSetting.IDWorldMap;
        GameSetting.LoadBundleDecorate(area);
        LoadingNew.Instance.LoadingData(area == 2 ? Harbour : Garden);
    }

    /// <summary>Back to the map that the player came from.</summary>
    public static void Leave()
    {
        if (LoadingNew.Instance.isStartLoading) return;
        PichZoom.instance?.blockMove = true;
        if (!GameSetting.iapBackMap)
        {
            GameSetting.iapBackMap = true;
            GameSetting.showAdsInterOnFeature("Ads inter BackMap");
        }
        LoadingNew.Instance.LoadingData(GameWorld.Now.Map);
    }
}
