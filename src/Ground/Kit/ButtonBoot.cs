namespace Zestova.Game.Kit;

/// <summary>Says on a button how many boosters the player owns, and counts new ones as they land there.</summary>
/// <param name="flying">So many belong to the player already, but are still on their way.</param>
public sealed class ButtonBoot(int flying) : Component
{
    private readonly Label txtBoot = new("", Looks.Badge, 70, 26);
    private int shown;

    public void UpdateBoot(bool playEffect)
    {
        var total = DataManager.m_DataCurrency.TotalBoost();
        if (shown == total) return;
        if (playEffect) GameSupportUI.OnPlayCountEffect(shown, total, 0.5f, txtBoot);
        else txtBoot.Text = $"{total}";
        shown = total;
    }

    protected override void Created()
    {
        Node.Children.Add(new Picture("map/button-clock") { Y = -44, Children = { txtBoot } });
        shown = DataManager.m_DataCurrency.TotalBoost() - flying;
        txtBoot.Text = $"{shown}";
        this.Listen(EventName.UpdateQuatinyBoost, () => UpdateBoot(playEffect: true));
    }
}
