namespace Zestova.Game.Shell;

/// <summary>How long the movements of popups take, how dark and how large they get.</summary>
public static class GameSupportUI
{
    public const float timeStart = 0.5f, timeStart3 = 0.3f, timeClose = 0.1f, timeFade = 0.4f, fadeAmount2 = 0.75f;

    /// <summary>The dark ground of popups.</summary>
    public const float valueAlphaBlack = 0.87f, timeChangeAlphaBlack = 0.5f;

    public static readonly Vector2 endScale = new(0.7f);

    /// <summary>Counts a number in a label up or down, also while the game clock stands still.</summary>
    public static void OnPlayCountEffect(
        int countFrom, int countTo, float timeCount, Label txtCount,
        string strLeft = "", string strRight = "", Action? callBack = null)
    {
        txtCount.Animate(timeCount, part => txtCount.Text = $"{strLeft}{NumberText.Of(countFrom + (int)MathF.Round((countTo - countFrom) * part))}{strRight}")
            .RealTime().Then(() => callBack?.Invoke());
    }
}
