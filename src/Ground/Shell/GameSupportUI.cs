namespace Zestova.Game.Shell;

/// <summary>How long the movements of popups take, how dark and how large they get.</summary>
public static class GameSupportUI
{
    public const float timeLoadFade = 2, timeLoadFill = 2;
    public const float timeStart = 0.5f, timeStart1 = 0.13f, timeStart2 = 0.2f, timeStart005 = 0.05f, timeStart15 = 0.15f, timeStart3 = 0.3f;
    public const float timeClose = 0.1f, timeClose15 = 0.15f, timeClose3 = 0.33f;
    public const float timeFade = 0.4f, timeFade1 = 1;
    public const float fadeAmount = 0.87f, fadeAmount0 = 0, fadeAmount1 = 1, fadeAmount2 = 0.75f, fadeAmount3 = 0.5f;

    /// <summary>The dark ground of popups.</summary>
    public const float valueAlphaBlack = 0.87f, timeChangeAlphaBlack = 0.5f;

    public static readonly Vector2 endScale = new(0.7f), endScale09 = new(0.9f), endScale095 = new(0.95f);
    public static readonly Vector2 startScale = new(1.02f), startScale11 = new(1.1f), startScale085 = new(0.85f), startScale12 = new(1.2f);
    public static readonly Vector2 startScale1101 = new(1, 1.01f), startScale10797 = new(1.08f, 0.97f);
    public static readonly Vector2 realScale = Vector2.One, realScale2 = new(0.8f), zezoScale = Vector2.Zero;

    /// <summary>Counts a number in a label up or down, also while the game clock stands still.</summary>
    public static void OnPlayCountEffect(
        int countFrom, int countTo, float timeCount, Label txtCount,
        string strLeft = "", string strRight = "", Action? callBack = null)
    {
        txtCount.Animate(timeCount, part => txtCount.Text = $"{strLeft}{NumberText.Of(countFrom + (int)MathF.Round((countTo - countFrom) * part))}{strRight}")
            .RealTime().Then(() => callBack?.Invoke());
    }
}
