using System.Runtime.CompilerServices;

namespace Zestova.Game.Data;

/// <summary>
/// Which product of the store each pack is. The content tables can change most of them; what they say is kept for the next start.
/// </summary>
public static partial class GameConstan
{
    public static string IAP_GEM_PACK1 { get => Id("gem01"); set => Keep(value); }
    public static string IAP_GEM_PACK2 { get => Id("gem02"); set => Keep(value); }
    public static string IAP_GEM_PACK3 { get => Id("gem03"); set => Keep(value); }
    public static string IAP_GEM_PACK4 { get => Id("gem04"); set => Keep(value); }
    public static string IAP_GEM_PACK5 { get => Id("gem05"); set => Keep(value); }
    public static string IAP_GEM_PACK6 { get => Id("gem06"); set => Keep(value); }
    public static string IAP_GEM_PACK7 { get => Id("gem07"); set => Keep(value); }
    public static string IAP_GEM_PACK8 { get => Id("gem08"); set => Keep(value); }
    public static string IAP_COMBO1 { get => Id("combo01"); set => Keep(value); }
    public static string IAP_COMBO2 { get => Id("combo02"); set => Keep(value); }
    public static string IAP_COMBO3 { get => Id("combo03"); set => Keep(value); }
    public static string IAP_COMBO4 { get => Id("combo04"); set => Keep(value); }
    public static string IAP_COMBO5 { get => Id("combo05"); set => Keep(value); }
    public static string IAP_COMBO6 { get => Id("combo06"); set => Keep(value); }
    public static string IAP_WELCOMEPACK { get => Id("welcomepack"); set => Keep(value); }
    public static string IAP_WELCOMEPACK_SALE { get => Id("welcomepacksale"); set => Keep(value); }
    public static string IAP_SUPER_WELCOMEPACK { get => Id("supperwelcomepack"); set => Keep(value); }
    public static string IAP_SUPER_WELCOMEPACK_SALE { get => Id("supperwelcomepacksale"); set => Keep(value); }
    public static string IAP_MEGA_WELCOMEPACK { get => Id("megawelcomepack"); set => Keep(value); }
    public static string IAP_MEGA_WELCOMEPACK_SALE { get => Id("megawelcomepacksale"); set => Keep(value); }
    public static string IAP_PiggyBank { get => Id("piggybank"); set => Keep(value); }
    public static string IAP_HELPER_PACK { get => Id("helperpack"); set => Keep(value); }
    public static string IAP_StarterKit1 { get => Id("kit01"); set => Keep(value); }
    public static string IAP_StarterKit1_Sale { get => Id("kit01sale"); set => Keep(value); }
    public static string IAP_StarterKit2 { get => Id("kit02"); set => Keep(value); }
    public static string IAP_StarterKit2_Sale { get => Id("kit02sale"); set => Keep(value); }
    public static string IAP_Bundle1 { get => Id("bundle01"); set => Keep(value); }
    public static string IAP_Bundle1_Sale { get => Id("bundle01sale"); set => Keep(value); }
    public static string IAP_LimatedSale { get => Id("bundle01sale"); set => Keep(value); }
    public static string IAP_SeasonPass { get => Id("seasonpass"); set => Keep(value); }
    public static string IAP_SeasonPassSale { get => Id("seasonpassale", "IAP_SeasonPass_Sale"); set => Keep(value, "IAP_SeasonPass_Sale"); }
    public static string IAP_FEATURE_PACK1 { get => Id("featurepack01"); set => Keep(value); }
    public static string IAP_FEATURE_PACK2 { get => Id("featurepack02"); set => Keep(value); }
    public static string IAP_FEATURE_PACK3 { get => Id("featurepack03"); set => Keep(value); }
    public static string IAP_FEATURE_PACK1_SALE { get => Id("featurepack01sale"); set => Keep(value); }
    public static string IAP_FEATURE_PACK2_SALE { get => Id("featurepack02sale"); set => Keep(value); }
    public static string IAP_FEATURE_PACK3_SALE { get => Id("featurepack03sale"); set => Keep(value); }
    public static string IAP_REMOVE_ADS { get => Id("removeads"); set => Keep(value); }
    public static string IAP_REMOVE_ADS_NORMAL { get => Id("removeads01"); set => Keep(value); }
    public static string IAP_REMOVE_ADS_SALE { get => Id("removeadsale"); set => Keep(value); }

    private static string Id(string first, [CallerMemberName] string pack = "") => DataUtils.GetString(pack, first);

    private static void Keep(string id, [CallerMemberName] string pack = "")
    {
        if (id.Length > 0) DataUtils.SetString(pack, id);
    }
}
