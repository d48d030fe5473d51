namespace Zestova.Game.Upgrades;

/// <summary>A kitchen item on the upgrade screen: its look, a star for each upgrade, and what the next one costs.</summary>
public sealed class ItemUpgradeBase : Button
{
    private const string Box = "ui/icons/gift";
    private const float PriceHeight = 30, UsualHeight = 198, BoxHeight = 28, BoxZoom = 0.875f;

    private readonly Picture frame;
    private readonly Node face = new("Face");
    private readonly Node ObjRecomemend;
    private readonly TutorialTarget mark = new(PosTarget.NONE);
    private Label? time;

    public ItemUpgradeBase(KitchenItem item, Vector2 size, Action<KitchenItem> tapped)
    {
        Item = item;
        Size = size;
        frame = new Picture("ui/row", size.X, size.Y);
        face.Zoom = size.Y / UsualHeight;
        ObjRecomemend = new Tag(Texts.Of("Upgrade/Recommended"), 136, 17) { Y = (size.Y / 2) - 9, IsActive = false };
        Children.Add([frame, face, ObjRecomemend]);
        Components.Add(mark);
        Tapped = () => tapped(item);
        Refresh();
    }

    public KitchenItem Item { get; }

    public bool isUpFull => Item.IsComplete;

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
        // What was just bought isn't recommended any more.
        ObjRecomemend.IsActive = false;
        frame.Source = !Item.IsUnlocked ? "ui/cell-locked" : isUpFull ? "festive/cell-ready" : "ui/row";
        if (Item.IsUnlocked)
        {
            face.Children.Add([ItemPicture(), Stars().At(Spot.Center, 0, -37), Price().At(Spot.Center, 0, -72)]);
            if (!DataUtils.HasKey(UnboxMark)) Unbox();
            return;
        }
        // What isn't there yet waits in it.
        face.Children.Add([new Picture(Box) { Y = 8, Zoom = 1.2f }, new Picture("ui/lock").Within(52, 52).At(Spot.Center, 0, -44)]);
    }

    /// <summary>An upgrade has just come: it jumps, and shows its new look.</summary>
    public void OnUpgradeSuccess()
    {
        AudioManage.instance.PlayUpgrade();
        Refresh();
        var picture = face.Children[0];
        picture.Zoom = 0;
        picture.ScaleThrough((1.2f, 0.5f), (0.9f, 0.2f), (1, 0.2f)).RealTime();
        EffectController.Instance.RunEffect(this, EffectName.EffectDefaul);
    }

    /// <summary>Shows how long an upgrade is still on its way.</summary>
    public void UpdateTime(int seconds) => time?.Text = TimeText.Left(TimeSpan.FromSeconds(seconds));

    /// <summary>How wide the face may be: a tall card shows it larger.</summary>
    private float Room => Width / face.Zoom;

    // Written when it was first seen. The table's name for it never changes.
    private string UnboxMark => $"{PlayerPrefKey.Unlocked}{Item.Now.NameItem}{Item.Restaurant}";

    private Picture ItemPicture() => new Picture(Item.Look) { Y = 26 }.Within(MathF.Min(130, Room - 22), 92);

    // Two for each item: where one upgrade is all there is, it fills both.
    private Row Stars()
    {
        const int count = GameConstan.MaxUpgrade - 1;
        var row = new Row();
        var filled = Item.IsComplete ? count : Item.Level - 1;
        for (var i = 0; i < count; i++) row.Children.Add(new Picture(i < filled ? "ui/star-on" : "ui/star-off", 26, 26));
        // The star that is on its way fades and comes back as an empty one, again and again.
        if (TimedUpgrades.Of(Item) is not null && row.Children.ElementAtOrDefault(filled) is Picture next)
        {
            next.Animate(1.8f, part =>
            {
                next.Source = part < 0.5f ? "ui/star-on" : "ui/star-off";
                next.Opacity = 0.3f + (0.7f * MathF.Abs(1 - (2 * part)));
            }).Ease(Ease.Linear).Loop(back: false).RealTime();
        }
        return row;
    }

    private Node Price()
    {
        if (TimedUpgrades.Of(Item) is { } wait) return time = new Label(TimeText.Left(TimeSpan.FromSeconds(wait.Left)), Looks.Badge, Room - 20, PriceHeight);
        if (Item.Next is not { } next) return new Label(Texts.Of("Upgrade/Max"), Looks.Badge with { Color = 0xFFFFE27A }, Room - 20, PriceHeight);
        var row = new Row { Gap = 4, Children = { new Picture(CoinPicture.Icon, 26, 26), new Label(NumberText.Of(next.Price), Looks.Badge) } };
        if (next.Price2 > 0) row.Children.Add([new Picture("ui/icons/gem", 26, 26), new Label(NumberText.Of(next.Price2), Looks.Badge)]);
        return row;
    }

    // The first time that the player sees it open, it comes out of its box.
    private void Unbox()
    {
        DataUtils.SetString(UnboxMark, "OK");
        var box = face.AddChild(new Figure(Box) { Y = BoxHeight, Zoom = BoxZoom });
        face.Children[0].Unbox(box, static () => EventDispatcher.Instance.Dispatch(EventName.PlaySoundOpenFood));
    }
}
