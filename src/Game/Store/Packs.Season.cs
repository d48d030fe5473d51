namespace Zestova.Game.Store;

public static partial class Packs
{
    /// <summary>The golden row of the season pass, and some gems at once.</summary>
    public static Pack SeasonPass { get; } = new(
        "IAP_SeasonPass", "popup_seasionPass",
        static () => GameConstan.IAP_SeasonPass, static () => [(REWARD_TYPE.Gems, Table.Shop[20].Gems)])
    {
        Names = new("IAP_SeasonPass") { Detail = "IAP_SeasonPass" },
        Title = static () => Texts.Of("Product/SeasonPass"),
        Picture = "festive/season-ticket",
        Low = static () => GameConstan.IAP_SeasonPassSale,
        Bought = static _ => Season.Buy(),
    };
}
