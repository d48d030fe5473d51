namespace Zestova.Game.Server;

/// <summary>Watches the connection and tells whether there is one. The first scene starts it: <c>Services.Add(new SkeletonIRVExample())</c>.</summary>
public sealed class SkeletonIRVExample : SingletonPersistent<SkeletonIRVExample>
{
    private bool isWatching;

    public static InternetReachabilityVerifier internetReachabilityVerifier => InternetReachabilityVerifier.Instance;

    /// <summary>Whether the game's server was reached.</summary>
    public static bool isNetVerified() => internetReachabilityVerifier.Status == ReachabilityStatus.NetVerified;

    /// <summary>Ask <see cref="GameConstan"/> instead: it also answers before the watcher exists.</summary>
    public bool HasInternet() => isNetVerified() || internetReachabilityVerifier.HasNetwork;

    protected override void Created()
    {
        base.Created();
        if (Instance != this) return;
        InternetReachabilityVerifier.HasBegun = isWatching = true;
        internetReachabilityVerifier.StatusChanged += netStatusChanged;
    }

    protected override void Destroyed()
    {
        if (isWatching) InternetReachabilityVerifier.HasBegun = false;
    }

    private static void netStatusChanged(ReachabilityStatus newStatus)
    {
        switch (newStatus)
        {
            case ReachabilityStatus.Offline:
                DownloadBundleRestaurant.Instance?.CheckDisconnect();
                break;
            // The first scene starts these itself.
            case ReachabilityStatus.NetVerified when Scenes.CurrentIndex > GameConstan.id_StartScene:
                IAPControler.Instance.DoReInit();
                AllAdsController.Instance?.DoStart();
                if (Login.Phase == LoginPhase.Out) Login.Begin();
                else SaveSync.CatchUp();
                break;
        }
    }
}
