namespace Zestova.Game.Upgrades;

/// <summary>The sound of items that come out of their boxes on the upgrade screen: those that do so together are heard once.</summary>
public sealed class ManageItemUpgrade : Component
{
    private const double Rest = 0.45;

    private double played = -Rest;

    protected override void Created() => this.Listen(EventName.PlaySoundOpenFood, PlaySoundOpenFood);

    private void PlaySoundOpenFood()
    {
        if (App.Clock.Real < played + Rest) return;
        played = App.Clock.Real;
        AudioManage.instance.PlayOpenFood();
    }
}
