using System.Collections;

namespace Zestova.Game.Startup;

/// <summary>The service that knows where the law wants a consent form.</summary>
public interface IConsentService
{
    /// <summary>Shows the form if one is required, and says whether consent was given.</summary>
    Task<bool> Ask();
}

/// <summary>No service is connected: no form is required, and the game's own privacy question is all that is asked.</summary>
public sealed class LocalConsent : IConsentService
{
    public Task<bool> Ask() => Task.FromResult(false);
}

public static class Consent
{
    private static IConsentService? service;

    public static IConsentService Service
    {
        get => service ??= new LocalConsent();
        set => service = value;
    }

    /// <summary>Asks the service, unless the player has answered already. Nobody waits for it.</summary>
    public static void CheckShowGDPR(Actor owner)
    {
        if (!DataUtils.HasKey(PlayerPrefKey.GDPR) && GameConstan.HasInternet()) owner.Run(Ask());
    }

    private static IEnumerator Ask()
    {
        var answer = Service.Ask();
        yield return answer;
        if (answer.IsCompletedSuccessfully && answer.GetAwaiter().GetResult()) DataUtils.SetInt(PlayerPrefKey.GDPR, 1);
    }
}
