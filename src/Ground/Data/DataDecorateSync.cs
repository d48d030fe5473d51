namespace Zestova.Game.Data;

/// <summary>The two decoration areas. What stands in them and what comes next are lists that <c>AreaState</c> reads and writes.</summary>
public sealed class DataDecorateSync() : DataManagerBase("decorate")
{
    /// <summary>Gifts for a video that were taken today.</summary>
    public int NumAdsDecoMissionWatched { get => GetInt("NumAdsDecoMissionWatched", 0); set => SetInt("NumAdsDecoMissionWatched", value); }
}
