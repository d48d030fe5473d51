namespace Zestova.Game.Shift;

/// <summary>A booster to tap, the same on all screens: locked, ready with as many as the player owns, or chosen.</summary>
public sealed class ModelBooster : Button
{
    private readonly Picture imgIcon;
    private readonly Picture imgLock;
    private readonly Picture imgQuanity;
    private readonly Label txtQuantity;

    /// <param name="frame">What it lies in; it gives the button its size.</param>
    public ModelBooster(int idBoost, Action tapped, string frame = "kitchen1/hud/booster-slot") : base(frame, tapped)
    {
        var icon = Width * 0.64f;
        imgIcon = new Picture($"ui/icons/boost_{idBoost}", icon, icon) { Y = 2 };
        imgLock = new Picture("ui/lock", icon * 0.7f, icon * 0.7f) { IsActive = false };
        imgQuanity = new Picture("ui/plus", 30, 30).At(Spot.BottomRight, -14, 14);
        txtQuantity = new Label("", Looks.Badge).At(Spot.BottomRight, -14, 13);
        Children.Add([imgIcon, imgLock, imgQuanity, txtQuantity]);
    }

    public void ShowLockBoost() => Show(isLocked: true, "", "");

    /// <param name="hasVideo">A video pays for one.</param>
    public void ShowUnlockBoost(int quantityBoost, bool hasVideo = false) =>
        Show(isLocked: false, quantityBoost > 0 ? "" : hasVideo ? "ui/video" : "ui/plus", quantityBoost > 0 ? $"{quantityBoost}" : "");

    public void ShowUseBoost() => Show(isLocked: false, "ui/check", "");

    private void Show(bool isLocked, string badge, string quantity)
    {
        imgIcon.IsGrey = isLocked;
        imgIcon.Opacity = isLocked ? 0.6f : 1;
        imgLock.IsActive = isLocked;
        imgQuanity.IsActive = badge.Length > 0;
        if (badge.Length > 0) imgQuanity.Source = badge;
        txtQuantity.Text = quantity;
    }
}
