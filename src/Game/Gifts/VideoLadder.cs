using System.Text.Json;

namespace Zestova.Game.Gifts;

/// <summary>The day's ladder of free gifts: each step is paid by a video, and after every fifth there is a rest. A day is the server's.</summary>
public static class VideoLadder
{
    private const int Round = 5;
    private const string Count = PlayerPrefKey.CountWatchAdsReward, LastRest = PlayerPrefKey.TimeWatchAds;
    private const string Today = PlayerPrefKey.DayLogin, Row = PlayerPrefKey.VIDEO_LADDER;

    // The day's row, and the text that it was read from.
    private static (string Text, ItemRewardAdsMap Row)? today;

    /// <summary>Steps that are paid today.</summary>
    public static int Paid
    {
        get
        {
            Load();
            return DataUtils.GetInt(Count);
        }
    }

    /// <summary>What the steps pay, from the first to the last.</summary>
    public static IReadOnlyList<Prize> Steps
    {
        get
        {
            var row = Load();
            return [.. Prize.List(Numbers(row.LstIDReward), Numbers(row.LstNumReward)).Take(row.NumStep)];
        }
    }

    /// <summary>How long the rest after a fifth video still takes.</summary>
    public static TimeSpan RestLeft => Rest.Left;

    /// <summary>Until the ladder begins anew.</summary>
    public static TimeSpan DayLeft => Deadline.Now(TimeOf.Server).Date.AddDays(1) - Deadline.Now(TimeOf.Server);

    /// <summary>Until there is a gift again.</summary>
    public static TimeSpan NextIn => Paid < Steps.Count && RestLeft < DayLeft ? RestLeft : DayLeft;

    public static bool IsOpen => Paid < Steps.Count && RestLeft == TimeSpan.Zero;

    private static Deadline Rest => new(LastRest, TimeOf.Server, TimeSpan.FromMinutes(Load().TimeRest));

    /// <summary>Pays the next step. All of it is saved in one.</summary>
    /// <param name="promised">What it was when its video began: a new day may have come meanwhile.</param>
    public static IReadOnlyList<Prize> PayNext(Prize? promised = null)
    {
        var steps = Steps;
        var step = Paid;
        if (step >= steps.Count) return [];
        DataUtils.SetInt(Count, step + 1);
        if ((step + 1) % Round == 0) Rest.Start();
        Deeds.Count(Deed.WatchGiftVideo);
        return Rewards.Grant([promised ?? steps[step]], new("Reward_missionBig") { Lives = "PopupWatchAds" });
    }

    // The row of the player's kind is kept for the day as it was at the first look, whatever newer tables say.
    private static ItemRewardAdsMap Load()
    {
        if (GameSetting.DaysSince(DataUtils.GetString(Today), TimeOf.Server) != 0)
        {
            DataUtils.SetString(Today, GameSetting.ConvertTimeToString(Deadline.Now(TimeOf.Server)));
            DataUtils.SetInt(Count, 0);
            DataUtils.DeleteKey(LastRest);
            DataUtils.DeleteKey(Row);
        }
        var kept = DataUtils.GetString(Row);
        if (today is var (text, known) && text == kept) return known;
        var row = Read(kept) ?? Table.RewardAdsMap[InterstitialGates.Segment()];
        if (row.NumStep == 0) return row;
        DataUtils.SetString(Row, kept = JsonSerializer.Serialize(row, StoreJson.Readable.ItemRewardAdsMap));
        today = (kept, row);
        return row;
    }

    private static ItemRewardAdsMap? Read(string kept)
    {
        try
        {
            return kept.Length > 0 ? JsonSerializer.Deserialize(kept, StoreJson.Readable.ItemRewardAdsMap) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static IEnumerable<int> Numbers(string list) => ConnectDB.Numbers(list.Trim('[', ']', ' '));
}
