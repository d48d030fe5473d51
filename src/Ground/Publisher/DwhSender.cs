using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Zestova.Game.Publisher;

/// <summary>Sends records every few seconds, one after the other. What fails is kept for the next time, up to a bound, except for sums of coins and the like.</summary>
public sealed class DwhSender : Singleton<DwhSender>
{
    private const int Bound = 100, MostFailures = 3;
    private const float Pause = 5, BetweenTwo = 0.2f, Patience = 5, Minute = 60;
    private const string Unsent = "Request_Queue";

    private readonly LimitQueue<DataWrapper> WaitingQueue = new(Bound), NoWaitingQueue = new(Bound);
    private DataWrapper? underWay;
    private bool isSending, isChanged;

    /// <summary>Records that wait to be sent.</summary>
    public int Waiting => WaitingQueue.Count + NoWaitingQueue.Count;

    // What is under way counts, too: the game may end before the answer.
    private IEnumerable<DataWrapper> Unanswered => underWay is null ? WaitingQueue.ToListInstance() : WaitingQueue.ToListInstance().Prepend(underWay);

    internal void Add(DataWrapper record)
    {
        WaitingQueue.Enqueue(record);
        isChanged = true;
    }

    protected override void Created()
    {
        Load();
        PlayTimeCounter.Init();
        Every(Pause, Tick, first: 0);
        Every(Minute, PlayTimeCounter.Save);
        Window.Current?.Suspended += OnSuspended;
    }

    protected override void Started() => Run(OrvaneConfig.Ask());

    protected override void Destroyed()
    {
        Window.Current?.Suspended -= OnSuspended;
        PlayTimeCounter.Save();
        Save();
        OrvaneData.Flush();
    }

    internal void OnSuspended(bool isGone)
    {
        if (isGone)
        {
            PlayTimeCounter.Pause();
            Save();
            return;
        }
        PlayTimeCounter.Continue();
        // Whoever comes back may have a better connection.
        foreach (var record in Unanswered) record.Sent = false;
    }

    private void Tick()
    {
        RetentionCounter.Check();
        foreach (var (what, amount) in ResourceCounter.FlushCountMap())
        {
            if (DWHLog.MakeResource(what, amount) is { } record) NoWaitingQueue.Enqueue(record);
        }
        if (!isSending && Waiting > 0) Run(Send());
        Save();
    }

    private void Save()
    {
        if (isChanged) OrvaneData.Save(Unsent, new JsonArray([.. Unanswered.Select(static record => (JsonNode)record.ToJson())]).ToJsonString());
        isChanged = false;
        OrvaneData.SaveData();
    }

    private void Load()
    {
        try
        {
            if (DwhConstants.Domain.Length == 0 || OrvaneData.GetString(Unsent) is not { Length: > 0 } saved) return;
            // The publisher's server may have moved since.
            foreach (var record in JsonNode.Parse(saved)!.AsArray())
            {
                WaitingQueue.Enqueue(new DataWrapper
                {
                    Data = (string)record!["data"]!,
                    URL = $"{DwhConstants.Domain}/{((string)record["URL"]!).Split('/')[^1]}",
                });
            }
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentNullException)
        {
            Log.Write($"Records that were not sent can't be read: {error.Message}");
        }
    }

    private IEnumerator Send()
    {
        isSending = true;
        var failures = 0;
        // One round: what fails again waits for the next time.
        for (var left = WaitingQueue.Count; left > 0 && failures < MostFailures; left--)
        {
            var record = WaitingQueue.Dequeue()!;
            if (record.Sent)
            {
                WaitingQueue.Enqueue(record);
                continue;
            }
            underWay = record;
            var request = Post(record);
            yield return request;
            underWay = null;
            isChanged = true;
            failures = request.IsSuccess ? 0 : failures + 1;
            if (!request.IsSuccess)
            {
                record.Sent = true;
                WaitingQueue.Enqueue(record);
            }
            yield return Wait.Real(BetweenTwo);
        }
        // Sums are tried once.
        while (failures < MostFailures && NoWaitingQueue.Dequeue() is { } sum)
        {
            var request = Post(sum);
            yield return request;
            if (!request.IsSuccess) break;
        }
        isSending = false;
    }

    private static WebRequest Post(DataWrapper record) => WebRequest.PostJson(record.URL, record.ToJson().ToJsonString(), Patience);
}
