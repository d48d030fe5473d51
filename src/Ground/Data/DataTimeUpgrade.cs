using System.Text.Json.Serialization;

namespace Zestova.Game.Data;

/// <summary>An upgrade that was paid and takes its time. The values are those of the new level.</summary>
public sealed class DataTimeUpgrade
{
    public int IDItem, IDRes;

    /// <summary>Seconds from <see cref="TimeClick"/> (UTC) on.</summary>
    public int TimeWait;

    /// <summary>Empty once the item is in its kitchen, and only the player hasn't heard of it yet.</summary>
    public string TimeClick = "";

    public int valueUp1, valueUp2, valueUp3;

    /// <summary>Seconds left; none for a time that counts as missing: the upgrade is paid.</summary>
    [JsonIgnore]
    public int Left => (int)Math.Ceiling(Deadline.LeftOf(TimeClick, rest: TimeSpan.FromSeconds(TimeWait)).TotalSeconds);
}
