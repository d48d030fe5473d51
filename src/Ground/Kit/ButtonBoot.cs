namespace Zestova.Game.Kit;

/// <summary>Says on a button how many boosters the player owns, and counts new ones as they land there.</summary>
public sealed class ButtonBoot : Component
{
    private readonly Label txtBoot = new("", Looks.Badge, 70, 26);
    private int? shown;

    /// <summary>How many lie in the backpack. Of those that still come some may be used already: they were won in the middle of a shift.</summary>
    public static int Landed => Math.Max(0, DataManager.m_DataCurrency.TotalBoost() - OnItsWay.Boosters);

    public void UpdateBoot(bool playEffect)
    {
        if (playEffect) GameSupportUI.OnPlayCountEffect(shown ?? 0, Landed, 0.5f, txtBoot);
        else txtBoot.Text = $"{Landed}";
        shown = Landed;
    }

    protected override void Created()
    {
        Node.Children.Add(new Picture("map/button-clock") { Y = -44, Children = { txtBoot } });
        Follow(static () => Landed, _ => UpdateBoot(playEffect: shown is not null));
    }
}
