namespace Zestova.Game.Progression;

/// <summary>Seasons and offers that begin as soon as the player comes far enough, and end by the clock. The map looks every second.</summary>
internal static class OfferTimes
{
    public static Deadline Piggy => new(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK, Length: TimeSpan.FromHours(Table.PiggyData.Value.Time));

    /// <summary>The gems in the piggy bank. Those that still fly there don't count yet.</summary>
    public static int PiggyGems => DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT) - OnItsWay.PiggyGems;

    public static bool IsPiggyFull => PiggyGems > 0 && PiggyGems >= Table.PiggyData.Value.GemPiggyMax;

    /// <summary>The map's videos make room for the coin exchange.</summary>
    public static bool HasVideos => Table.UnlockButton.Value.Open_Button_AdsMap != 0 && ExchanceCoinShop.Left == TimeSpan.Zero;

    /// <summary>A free gift of the day or the week waits in the store.</summary>
    public static bool HasGift => GiftBox.AreThere && (GiftBox.Daily.Left == TimeSpan.Zero || GiftBox.Weekly.Left == TimeSpan.Zero);

    /// <summary>Begins what is due.</summary>
    public static void Update()
    {
        if (GameData.HasReached(GameSetting.LEVEL_UNLOCK_SSP)) Season.Begin();
        if (!Piggy.IsSet && !DataUtils.HasKey(PlayerPrefKey.BUY_PIGGY)
            && GameSetting.OpenPiggy != 0 && GameData.HasReached(GameSetting.LEVEL_UNLOCK_PIGGY_BANK))
        {
            Piggy.Start();
        }
    }
}
