namespace Zestova.Game.Ads;

/// <summary>There is no video at the moment.</summary>
[Template("Prefabs/UI/UINoAds")]
public sealed class UINoAds : UIPopup
{
    protected override Node Build() => new Panel(600, 400, close: Close)
    {
        Children =
        {
            new Picture("store/no-ads", 160, 128) { Y = 96 },
            new Label(Texts.Of("Ads/None"), Looks.Body with { Size = 28 }, 480, 80) { Y = -2 },
            MakeOk().At(Spot.Bottom, 0, 98),
        },
    };
}
