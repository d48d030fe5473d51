namespace Zestova.Game.Daily;

/// <summary>What the next turn of the wheel costs.</summary>
public enum SpinPrice
{
    Free, PaidByVideo, Video, Gems,
}

/// <summary>
/// The lucky wheel's rules: free turns each day, then some for videos, with a rest after each, then as many as the player wants for gems.
/// A prize is drawn and paid in one step. The turning wheel only shows it.
/// </summary>
public static class LuckyWheel
{
    private static readonly RewardSource source = new("Spin_Wheel") { Money = "Spinwheel_Reward" };

    // The table's prizes in their order.
    private static readonly REWARD_TYPE[] kinds =
    [
        REWARD_TYPE.Gems, REWARD_TYPE.Gems, REWARD_TYPE.Coins, REWARD_TYPE.SupperCook,
        REWARD_TYPE.DoubleCoins, REWARD_TYPE.FastCooking, REWARD_TYPE.HelpingHand, REWARD_TYPE.HeartIntiny,
    ];

    public static IEnumerable<Prize> Prizes => kinds.Zip(Rules.Slots, static (kind, slot) => new Prize(kind, slot.reward));

    /// <summary>Free turns left today, and turns left that a video has paid.</summary>
    public static int FreeLeft => DataUtils.HasKey(PlayerPrefKey.FREE_SPIN_DAILY) ? 0 : Math.Max(0, Rules.FreeSpin - DataUtils.GetInt(PlayerPrefKey.FREE_SPIN));

    public static int VideoLeft => DataUtils.GetInt(PlayerPrefKey.ADS_SPIN_QUANTITY);

    /// <summary>What is left of the day's free turns, or else of the last video's, and how many these were.</summary>
    public static (int Left, int Most) Turns => FreeLeft > 0 ? (FreeLeft, Rules.FreeSpin) : (VideoLeft, Rules.QuantitySpinAfterWatchAds);

    /// <summary>How long until a video pays again, or a new day brings free turns.</summary>
    public static TimeSpan NextIn => VideosUsed < Rules.AdsSpin && Rest.IsAhead && Rest.Left < TimeUtils.TodayLeft ? Rest.Left : TimeUtils.TodayLeft;

    public static SpinPrice Price
    {
        get
        {
            if (FreeLeft > 0) return SpinPrice.Free;
            if (!GameConstan.HasInternet()) return SpinPrice.Gems;
            if (VideoLeft > 0) return SpinPrice.PaidByVideo;
            return VideosUsed < Rules.AdsSpin && !Rest.IsAhead ? SpinPrice.Video : SpinPrice.Gems;
        }
    }

    /// <summary>The table's row for this player: what a turn costs, how many there are, and what they bring.</summary>
    internal static SpinWheelData Rules => Table.SpinWheel[ConnectDB.CountryRow];

    private static int Videos => DataUtils.GetInt(PlayerPrefKey.ADS_SPIN);

    private static int VideosUsed => DataUtils.GetInt(PlayerPrefKey.FREE_SPIN_ADS);

    private static Deadline Rest => new(PlayerPrefKey.TIME_SPIN_WATCH_ADS, Rest: TimeSpan.FromMinutes(Rules.Time));

    /// <summary>A video was watched to its end.</summary>
    public static void AddVideo()
    {
        DataUtils.SetInt(PlayerPrefKey.ADS_SPIN_QUANTITY, Rules.QuantitySpinAfterWatchAds);
        DataUtils.SetInt(PlayerPrefKey.ADS_SPIN, VideosUsed + 1);
    }

    /// <summary>Takes the price, draws a prize and pays it.</summary>
    /// <returns>The number of the prize, or null when the player can't pay, or has to watch a video first.</returns>
    public static int? Spin()
    {
        if (!Pay()) return null;
        var slot = Draw();
        var (kind, amount) = Prizes.ElementAt(slot);
        Deeds.Count(Deed.SpinWheel);
        if (kind is not (REWARD_TYPE.Gems or REWARD_TYPE.Coins or REWARD_TYPE.HeartIntiny)) Deeds.Count(Deed.WinFromSpinOrVideo);
        Rewards.Grant(kind, amount, source);
        GameSetting.SetLevelStartEndGroup(GameSetting.Num_LevelsTmp);
        MyFirebaseTracking.TrackRewardSpinWhell(slot <= 2 ? $"{amount}{kind}" : $"{kind}", GameSetting.IDMapBeforeSpinWhell);
        return slot;
    }

    /// <summary>One of a hundred lots, each as likely as the next, among those that can be won now.</summary>
    internal static int Draw()
    {
        var lots = Enumerable.Range(1, 100).Select(PrizeOf).Where(CanBeWon).ToArray();
        return lots.Length > 0 ? lots[App.Random.Next(lots.Length)] : 0;
    }

    /// <summary>The prize of a lot, 1 to 100: the last prize has the highest lots, and the first one those that are left.</summary>
    internal static int PrizeOf(int lot)
    {
        var slots = Rules.Slots;
        for (var slot = slots.Length - 1; slot > 0; slot--)
        {
            lot += slots[slot].percent;
            if (lot > 100) return slot;
        }
        return 0;
    }

    private static bool CanBeWon(int slot) =>
        Rules.Slots[slot].reward > 0 && (kinds[slot] is not (REWARD_TYPE.SupperCook or REWARD_TYPE.DoubleCoins) || BoosterRow.IsUnlocked((int)kinds[slot]));

    private static bool Pay()
    {
        switch (Price)
        {
            case SpinPrice.Free:
                DataUtils.SetInt(PlayerPrefKey.FREE_SPIN, DataUtils.GetInt(PlayerPrefKey.FREE_SPIN) + 1);
                if (FreeLeft == 0) DataUtils.SetString(PlayerPrefKey.FREE_SPIN_DAILY, "Ok");
                return true;
            case SpinPrice.PaidByVideo:
                DataUtils.SetInt(PlayerPrefKey.ADS_SPIN_QUANTITY, VideoLeft - 1);
                if (VideoLeft > 0) return true;
                DataUtils.SetInt(PlayerPrefKey.FREE_SPIN_ADS, Videos);
                Rest.Start();
                return true;
            case SpinPrice.Gems:
                return StoreDoor.Pay(Rules.GemToSpin, "SPIN_WHEEL", "", "Spin");
            default:
                return false;
        }
    }
}
