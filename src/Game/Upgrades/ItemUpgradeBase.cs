namespace Zestova.Game.Upgrades;

/// <summary>A kitchen item on the upgrade screen: its look, a star for each upgrade, and what the next one costs.</summary>
public sealed class ItemUpgradeBase : Button
{
    private const float Edge = 12, PriceHeight = 30;

    private readonly Picture frame;
    private readonly Node face = new("Face");
    private readonly Node ObjRecomemend;
    private readonly TutorialTarget mark = new(PosTarget.NONE);
    private Label? time;

    public ItemUpgradeBase(KitchenItem item, Vector2 size, Action<ItemUpgradeBase> tapped)
    {
        Item = item;
        Size = size;
        frame = new Picture("ui/row", size.X, size.Y);
        ObjRecomemend = new Picture("ui/button-yellow", MathF.Min(130, size.X - 14), 32)
        {
            Anchor = Spot.Top, Y = -9, IsActive = false,
            Children = { new Label(Texts.Of("Upgrade/Recommended"), Looks.Badge with { Size = 17 }, MathF.Min(110, size.X - 34), 24) { Y = 2 } },
        };
        Children.Add([frame, face, ObjRecomemend]);
        Components.Add(mark);
        Tapped = () => tapped(this);
        Refresh();
    }

    public KitchenItem Item { get; }

    public bool isUpFull => Item.IsComplete;

    /// <summary>The one whose details are shown.</summary>
    public bool IsChosen
    {
        set => frame.Source = value ? "ui/row-on" : "ui/row";
    }

    /// <summary>The one that the chef recommends.</summary>
    public bool IsRecommended
    {
        set
        {
            ObjRecomemend.IsActive = value;
            mark.PosTarget = value ? PosTarget.ItemUpgrade : PosTarget.NONE;
            if (value) ObjRecomemend.PunchScale(new Vector2(1.15f), 0.5f);
        }
    }

    /// <summary>Shows the item as it is now.</summary>
    public void Refresh()
    {
        face.Children.Clear();
        time = null;
        var bottom = (-Height / 2) + Edge + (PriceHeight / 2);
        if (Item.IsUnlocked)
        {
            var stars = IsLow ? Stars(new Column()).At(Spot.Center, (Width / 2) - 26, 18) : Stars(new Row()).At(Spot.Center, 0, bottom + 27);
            face.Children.Add([ItemPicture(), stars, Price().At(Spot.Center, 0, bottom)]);
            if (!DataUtils.HasKey(UnboxMark)) Unbox();
            return;
        }
        var picture = ItemPicture();
        picture.Opacity = 0.45f;
        var needed = new Label(Texts.Of("Level1", Item.Now.levelUnlock), Looks.Badge, Width - 20, PriceHeight);
        face.Children.Add([picture, new Picture("ui/lock").Within(46, 46).At(Spot.Center, picture.X, picture.Y), needed.At(Spot.Center, 0, bottom)]);
    }

    /// <summary>An upgrade has just come: it jumps, and shows its new look.</summary>
    public void OnUpgradeSuccess()
    {
        AudioManage.instance.PlayUpgrade();
        Refresh();
        var picture = face.Children[0];
        picture.Zoom = 0;
        picture.ScaleThrough((1.2f, 0.3f), (0.9f, 0.15f), (1, 0.15f)).RealTime();
        EffectController.Instance.RunEffect(this, EffectName.EffectDefaul);
    }

    /// <summary>Shows how long an upgrade is still on its way.</summary>
    public void UpdateTime(int seconds) => time?.Text = TimedUpgrades.TimeText(seconds);

    /// <summary>Too low for a row of stars: they stand beside the picture.</summary>
    private bool IsLow => Height < 160;

    // Written when it was first seen; the names are those of the table.
    private string UnboxMark => $"Unlocked: {Item.Now.NameItem}{Item.Restaurant}";

    private Picture ItemPicture()
    {
        var (top, floor) = ((Height / 2) - Edge, (-Height / 2) + Edge + PriceHeight + (IsLow ? 2 : 26));
        return new Picture(Item.Look) { X = IsLow ? -10 : 0, Y = (top + floor) / 2 }.Within(Width - (IsLow ? 60 : 34), top - floor);
    }

    private Line Stars(Line row)
    {
        var filled = isUpFull ? 2 : Item.Level - 1;
        for (var i = 0; i < 2; i++) row.Children.Add(new Picture(i < filled ? "ui/star-on" : "ui/star-off", 26, 26));
        // The star that is on its way blinks.
        if (TimedUpgrades.Of(Item) is not null && row.Children.ElementAtOrDefault(filled) is Picture next)
        {
            next.Source = "ui/star-on";
            next.FadeTo(0.25f, 0.9f).Loop().RealTime();
        }
        return row;
    }

    private Node Price()
    {
        if (TimedUpgrades.Of(Item) is { } wait) return time = new Label(TimedUpgrades.TimeText(wait.Left), Looks.Badge, Width - 20, PriceHeight);
        if (Item.Next is not { } next) return new Label(Texts.Of("Upgrade/Max"), Looks.Badge with { Color = 0xFFFFE27A }, Width - 20, PriceHeight);
        var row = new Row { Gap = 4, Children = { new Picture(CoinPicture.Icon, 26, 26), new Label($"{next.Price}", Looks.Badge) } };
        if (next.Price2 > 0) row.Children.Add([new Picture("ui/icons/gem", 26, 26), new Label($"{next.Price2}", Looks.Badge)]);
        return row;
    }

    // The first time that the player sees it open, it comes out of a box.
    private void Unbox()
    {
        DataUtils.SetString(UnboxMark, "OK");
        var picture = face.Children[0];
        var box = face.AddChild(new Picture("ui/icons/gift") { Position = picture.Position }.Within(picture.Height, picture.Height));
        picture.Zoom = 0;
        box.PunchScale(new Vector2(1.15f, 0.85f), 0.8f).RealTime().Then(() =>
        {
            EventDispatcher.Instance.Dispatch(EventName.PlaySoundOpenFood);
            box.ScaleTo(0, 0.2f).RealTime().Then(box.Destroy);
            picture.ScaleTo(1, 0.3f).Ease(Ease.OutBack).RealTime();
        });
    }
}
