namespace Zestova.Game.Tests.Upgrades;

public sealed class KitchenItemsTest : GameTest
{
    [Fact]
    public void EveryItemHasAPictureAtEveryLevel() => Assert.Empty(
        from item in KitchenItems.All
        from level in Enumerable.Range(1, 3)
        let picture = item.PictureAt(level)
        where Resources.List(picture).Count == 0
        select picture);

    [Fact]
    public void AnItemRisesToItsTopAndNoFurther()
    {
        var pan = KitchenItems.Find(1, 2)!;
        pan.Raise();
        pan.Raise();
        Assert.Equal((3, 3, true), (pan.Level, GameSetting.Pan_Donut_Up, pan.IsComplete));
        Assert.Equal(1, KitchenItems.Find(1, 1)!.Level);
    }

    [Fact]
    public void TheKitchenShowsEachUpgradeOnce()
    {
        GameSetting.IDRestaurant = 3;
        Assert.Equal("", Enter());
        KitchenItems.Find(3, 2)!.Raise();
        Assert.Equal("first", Enter());
        Assert.Equal("", Enter());
        KitchenItems.Find(3, 2)!.Raise();
        Assert.Equal("second", Enter());
    }

    private string Enter()
    {
        Node[] effects = [new("first") { IsActive = false }, new("second") { IsActive = false }];
        App.Stage.Root.AddChild(new Node { Components = { new EffectUpgrade { Item = 2, LstUpgradeEffect = effects } } });
        Step();
        return string.Concat(effects.Where(effect => effect.IsActive).Select(effect => effect.Name));
    }
}
