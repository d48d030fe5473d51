namespace Zestova.Game.Shift;

/// <summary>A booster to tap in the middle of a shift: locked, or ready with as many as the player owns.</summary>
public sealed class ModelBooster : Button
{
    private readonly Picture imgIcon;
    private readonly Picture imgLock;
    private readonly Picture imgQuanity;
    private readonly Label txtQuantity;

    public ModelBooster(int idBoost, Action tapped) : base($"kitchen1/hud/booster-slot{TopBar.Hardness}", tapped)
    {
        var icon = Width * 0.64f;
        imgIcon = new Picture($"ui/icons/boost_{idBoost}", icon, icon) { Y = 2 };
        imgLock = new Picture("ui/lock", 27, 31).At(Spot.BottomRight, -15, 17);
        imgQuanity = new Picture("ui/plus", 30, 30).At(Spot.BottomRight, -14, 14);
        txtQuantity = new Label("", Looks.Badge with { Size = 18 }, 20, 24).At(Spot.BottomRight, -14, 15);
        Children.Add([imgIcon, imgLock, imgQuanity, txtQuantity]);
    }

    public void ShowLockBoost() => Show(isLocked: true, "", "");

    /// <param name="hasVideo">A video pays for one.</param>
    public void ShowUnlockBoost(int quantityBoost, bool hasVideo = false) =>
        Show(isLocked: false, quantityBoost > 0 ? "ui/count" : hasVideo ? "ui/video" : "ui/plus", quantityBoost > 0 ? $"{quantityBoost}" : "");

    /// <summary>It is new: hops, and keeps a mark for this shift.</summary>
    public void ShowNews()
    {
        Children.Add(new Picture("map/badge")
        {
            Anchor = Spot.TopRight,
            Position = new Vector2(-9, -9),
            Children = { new Label("!", Looks.Badge with { Size = 17 }) },
        });
        this.PunchScale(new Vector2(1.4f), 1);
    }

    private void Show(bool isLocked, string badge, string quantity)
    {
        imgIcon.IsGrey = isLocked;
        imgIcon.Opacity = isLocked ? 0.75f : 1;
        imgLock.IsActive = isLocked;
        imgQuanity.IsActive = badge.Length > 0;
        if (badge.Length > 0) imgQuanity.Source = badge;
        txtQuantity.Text = quantity;
    }
}
