namespace Zestova.Game.Social;

/// <summary>The rows of the team's chat, each once. What is heard while the whole chat is on its way is newer than that.</summary>
public sealed class ChatLog
{
    private static ChatLog? last;
    private static int player, team;

    private readonly SortedDictionary<int, MessageData> rows = [];
    private readonly HashSet<int> news = [];

    /// <summary>As the player has last seen the chat of his team.</summary>
    public static ChatLog Last
    {
        get
        {
            if (last is null || (player, team) != (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId)) last = new ChatLog();
            (player, team) = (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId);
            return last;
        }
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyCollection<MessageData> Rows => rows.Values;

    /// <summary>The whole chat was asked for.</summary>
    public void Asked() => news.Clear();

    /// <summary>The whole chat has come.</summary>
    public void Replace(IEnumerable<MessageData> all)
    {
        foreach (var old in rows.Keys.Except(news).ToList()) rows.Remove(old);
        foreach (var row in all)
        {
            if (IsSeen(row) && !news.Contains(row.request_id)) rows[row.request_id] = row;
        }
    }

    /// <summary>A new row, or one that takes the place of itself. False when it isn't for this player.</summary>
    public bool Add(MessageData row)
    {
        if (!IsSeen(row)) return false;
        rows[row.request_id] = row;
        news.Add(row.request_id);
        return true;
    }

    public void Remove(int id)
    {
        rows.Remove(id);
        news.Add(id);
    }

    // Who wants to join is the owner's business.
    private static bool IsSeen(MessageData row) =>
        row.Kind != MessageKind.AsksToJoin || SocialDataManager.GetMyTeamData()?.owner_id == DataLoginUtils.SyncUserId;
}
