namespace Zestova.Game.Store;

/// <summary>The old world's coins are not enough.</summary>
[Template("Prefabs/ErrorChanceCoin")]
public sealed class ErrorChance : UIPopup
{
    /// <summary>Opens it; one at a time.</summary>
    public static void Open()
    {
        if (Newest<ErrorChance>() is null) UIController.Instance.InitErrorChanceCoin();
    }

    protected override Node Build() => MessagePanel.Make(
        Texts.Of("ExChanceCoinShop/Title"), Texts.Of("ExChanceCoinShop/NotEnough"),
        new Picture(CoinPicture.In(ExchanceCoinShop.OldWorld), 130, 130), Close, MakeOk());
}
