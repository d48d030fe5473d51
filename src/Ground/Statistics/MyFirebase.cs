namespace Zestova.Game.Statistics;

/// <summary>
/// The game's one way to analytics and remote settings. Until the service is ready, events are dropped;
/// nobody ever waits for it. Most events are in <see cref="MyFirebaseTracking"/>.
/// </summary>
public sealed partial class MyFirebase : Singleton<MyFirebase>, IUpdate
{
    private Task? starting;
    private Task? fetching;
    private bool isAvailable;
    private bool isFetched;

    public IAnalytics Analytics { get; set; } = new LocalAnalytics();

    public IRemoteConfig RemoteConfig { get; set; } = new LocalRemoteConfig();

    /// <summary>Events and properties are passed on.</summary>
    public bool firebaseInitialized { get; private set; }

    public static MyFirebase getInstance() => Instance;

    /// <summary>Reports one event; ints and doubles go as numbers, everything else as text.</summary>
    public static void TrackEvent(string eventName, params (string Key, object? Value)[] paramList)
    {
        var parameters = new (string, object)[paramList.Length];
        for (var i = 0; i < paramList.Length; i++)
        {
            // An event that lacks a value would only mislead.
            if (paramList[i].Value is not { } value) return;
            parameters[i] = (paramList[i].Key, value is int or double ? value : value.ToString() ?? "");
        }
        Tell(analytics => analytics.LogEvent(eventName, parameters));
    }

    /// <summary>Notes something about the player that holds from now on.</summary>
    public static void SetUserProperty(string pName, string property) => Tell(analytics => analytics.SetUserProperty(pName, property));

    public static string GetRemoteConfigValue(string key) => getInstance().RemoteConfig.Get(key);

    /// <summary>Whether events are passed on; if not, the service is asked to get ready.</summary>
    public bool IsFirebaseReady()
    {
        if (firebaseInitialized) return true;
        starting ??= Start();
        if (!starting.IsCompleted) return false;
        starting = null;
        firebaseInitialized = isAvailable;
        if (isAvailable) SendSessionCountProp();
        fetching = Fetch();
        return firebaseInitialized;
    }

    void IUpdate.Update(float seconds)
    {
        if (starting is not null) IsFirebaseReady();
        if (fetching is not { IsCompleted: true }) return;
        fetching = null;
        if (isFetched) OnFetchDataComplete();
        else GameSetting.TypeOfPredict = PredictionRemote.DEFAULT;
    }

    protected override void Created() => IsFirebaseReady();

    // What the service fails at is lost: whoever plays isn't held up.
    private static void Tell(Action<IAnalytics> what)
    {
        var service = getInstance();
        if (!service.IsFirebaseReady()) return;
        try
        {
            what(service.Analytics);
        }
        catch (Exception error)
        {
            Log.Error("The analytics service fails", error);
        }
    }

    private async Task Start()
    {
        isAvailable = false;
        isAvailable = await Analytics.Start();
    }

    // Without analytics the settings are taken as they are.
    private async Task Fetch()
    {
        isFetched = !isAvailable;
        if (isAvailable) isFetched = await RemoteConfig.Fetch();
    }

    private void SendSessionCountProp()
    {
        var session = DataUtils.GetInt(PlayerPrefKey.SESSION_COUNT, 1);
        DataUtils.SetInt(PlayerPrefKey.SESSION_COUNT, session + 1);
        SetUserProperty("SESSION_COUNT", session.ToString());
    }
}
