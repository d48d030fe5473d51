namespace Zestova.Game.Shift;

/// <summary>What a customer pays, and likes.</summary>
public sealed partial class CustomerObject
{
    /// <summary>Guests tip once the player has come to this level of the first world.</summary>
    internal const int FirstTips = 5;

    /// <summary>The price of the dish that was just served.</summary>
    public int PriceFood { get; set; }

    /// <summary>The tip for all dishes so far. It is paid with the last one.</summary>
    public int coinTipDW { get; set; }

    /// <summary>Pays for the dish that was just served, and the tip if it was the last one and the wait wasn't too long.</summary>
    public void CaculatorCoin()
    {
        var isLast = ProductID.Count == 0 && !isAngry;
        GameSetting.Current_Coins += PriceFood;
        GameSetting.Coin_New_DW += PriceFood;
        if (isLast && !isSad) Deeds.Count(Deed.MakeGuestHappy);
        if (!isLast || GameData.OnGetLevel(1) < FirstTips) return;
        Deeds.Count(Deed.EarnTips, coinTipDW);
        GameSetting.Current_Coins += coinTipDW;
        // GameController shows it there, and counts it among the shift's tips.
        var onCounter = Node.StagePosition + new Vector2(-30, 48);
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (coinTipDW, onCounter, IndexLine == 3));
    }

    /// <summary>Gives its likes: two, or one if the wait was long.</summary>
    public void ShowNumLikeTopbar()
    {
        var patience = StatusObj.TimeLest;
        GameSetting.Current_Likes += patience.MaxLike;
        DataManager.GetDataAchievement().AddScoreAchiment(Achievements.Likes, 1);
        Deeds.Count(Deed.CollectLikes);
        if (patience.MaxLike >= 2) EventDispatcher.Instance.Dispatch(EventName.FlyLikeGameplay, patience.imgLike);
        EventDispatcher.Instance.Dispatch(EventName.FlyLikeGameplay, patience.imgLike2);
        patience.HideLikes();
    }
}
