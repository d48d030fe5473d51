using System.Text.Json.Serialization;

namespace Zestova.Game.Data;

/// <summary>The changes of one category; a key is either changed or deleted, never both.</summary>
public sealed class SyncChanges
{
    [JsonPropertyName(DataSyncUtils.DEFAULT_CHANGED_KEY)]
    public Dictionary<string, object> Changed { get; } = [];

    [JsonPropertyName(DataSyncUtils.DEFAULT_DELETE_KEY)]
    public List<string> Deleted { get; } = [];
}
