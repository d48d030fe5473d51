namespace Zestova.Game.Server;

/// <summary>The login. The game asks <see cref="Login"/>, <see cref="SaveSync"/> and <see cref="PlayerChange"/>.</summary>
public static class APIServerManagerNames
{
    extension(APIServerManager)
    {
        /// <summary>A login of whoever plays here has worked, and the server hasn't refused his account since.</summary>
        public static bool isLogin => SaveSync.Phase != SavePhase.Unknown;

        public static bool isCallLogin => Login.Phase != LoginPhase.Out;

        public static void GetCountry() => Login.Locate();
    }

    extension(APIServerManager manager)
    {
        public void DoLogin() => Login.Begin();

        public void DoRetryLogin() => Login.BeginLater();

        public void DoLogOut() => PlayerChange.SignOut();

        public void LoginByFacebook() => PlayerChange.SignIn();
    }
}
