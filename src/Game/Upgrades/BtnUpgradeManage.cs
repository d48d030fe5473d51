namespace Zestova.Game.Upgrades;

/// <summary>The way into a restaurant's upgrades on the map; it says so when there is nothing left to upgrade.</summary>
public sealed class BtnUpgradeManage : Button
{
    private readonly int IdRes;
    private readonly Label TextUpgradeMax = new("", Looks.Badge with { Color = 0xFFFFE27A }, 80, 28)
    {
        Anchor = Spot.Bottom, Y = 8, Components = { new I18nText("Upgrade/Max") },
    };

    public BtnUpgradeManage(int restaurant) : base("map/button-upgrade")
    {
        IdRes = restaurant;
        Sound = AudioManage.Opening;
        Children.Add(TextUpgradeMax);
        // The last one may come while the map is open.
        this.Follow(() => KitchenItems.AreComplete(restaurant), _ => CheckUpgrade());
    }

    public void CheckUpgrade()
    {
        TextUpgradeMax.IsActive = KitchenItems.AreComplete(IdRes);
        Face!.Source = TextUpgradeMax.IsActive ? "map/button-upgrade-max" : "map/button-upgrade";
    }
}
