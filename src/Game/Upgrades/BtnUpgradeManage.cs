namespace Zestova.Game.Upgrades;

/// <summary>The way into a restaurant's upgrades on the map; it says so when there is nothing left to upgrade.</summary>
public sealed class BtnUpgradeManage : Button
{
    private readonly int IdRes;
    private readonly Label TextUpgradeMax = new(Texts.Of("Upgrade/Max"), Looks.Badge with { Color = 0xFFFFE27A }, 80, 28) { Anchor = Spot.Bottom, Y = 8 };

    public BtnUpgradeManage(int restaurant) : base("map/button-upgrade", () => UIController.Instance.OnShowUpgradeRes(restaurant))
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
