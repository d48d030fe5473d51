namespace Zestova.Game.Data;

/// <summary>What the bars show of the lives.</summary>
public static class ManagerHeart
{
    /// <summary>The time until the next life, "29:59", or until lives are no longer infinite, "02:29:59"; "Full" when none is missing.</summary>
    public static string strTimeHeart => TimeBefore(TimeSpan.Zero).Text;

    /// <summary>Lives are infinite: their number is hidden.</summary>
    public static bool isActiveinfinityHeart => GameSetting.CheckImmortalHeart();

    /// <summary>Whether the player may buy a life.</summary>
    public static bool isActiveBtnAddHeart => !isActiveinfinityHeart && !IsFull;

    /// <summary>Seconds until the next life.</summary>
    public static int countTime => SecondsLeft(Deadline.LeftOf(DataManager.m_DataCurrency.TimeHeart, rest: TimeSpan.FromSeconds(GameConstan.timeCoutHeart)));

    internal static bool IsFull => GameConstan.GetHeart() >= GameConstan.maxHeart;

    /// <summary>What <see cref="strTimeHeart"/> said before so much time of infinite lives was won, and whether they were infinite then.</summary>
    internal static (bool IsInfinite, string Text) TimeBefore(TimeSpan won) =>
        isActiveinfinityHeart && GameSetting.InfiniteLives.Left > won
            ? (true, Text(SecondsLeft(GameSetting.InfiniteLives.Left - won)))
            : (false, IsFull ? Texts.Of("Full") : Text(countTime));

    // The second that has begun no longer counts.
    internal static int SecondsLeft(TimeSpan left) => Math.Max(0, (int)Math.Ceiling(left.TotalSeconds) - 1);

    private static string Text(int seconds) => seconds < 3600 ? $"{seconds / 60:00}:{seconds % 60:00}" : TimeText.Running(TimeSpan.FromSeconds(seconds));
}
