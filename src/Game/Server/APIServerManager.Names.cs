namespace Zestova.Game.Server;

/// <summary>What others know of the login by other names: the game asks <see cref="Login"/>, <see cref="SaveSync"/> and <see cref="PlayerChange"/>.</summary>
public sealed partial class APIServerManager
{
    /// <summary>A login of whoever plays here has worked, and the server hasn't refused his account since.</summary>
    public static bool isLogin => SaveSync.Phase != SavePhase.Unknown;

    public static bool isCallLogin => Login.Phase != LoginPhase.Out;

    public static void GetCountry() => Login.Locate();

    public void DoLogin() => Login.Begin();

    public void DoRetryLogin() => Login.BeginLater();

    public void DoLogOut() => PlayerChange.SignOut();

    public void LoginByFacebook() => PlayerChange.SignIn();
}
