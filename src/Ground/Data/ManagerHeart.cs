namespace Zestova.Game.Data;

/// <summary>What the bars show of the lives.</summary>
public static class ManagerHeart
{
    public static string strNumHeart => $"{GameConstan.GetHeart()}";

    /// <summary>The time until the next life, or until lives are no longer infinite ("2 h 29 min"); "Full" when none is missing.</summary>
    public static string strTimeHeart
    {
        get
        {
            if (isActiveinfinityHeart) return Text(countTimeHeart);
            return IsFull ? Texts.Of("Full") : Text(countTime);
        }
    }

    /// <summary>The same where there is no room for minutes beside hours. Who has just won two hours doesn't want to read of one: the nearest counts.</summary>
    public static string ShortTime =>
        isActiveinfinityHeart && countTimeHeart is >= 3600 and var seconds ? TimeText.Of(TimeSpan.FromHours((seconds + 1800) / 3600)) : strTimeHeart;

    /// <summary>Lives are infinite: their number is hidden.</summary>
    public static bool isActiveinfinityHeart => GameSetting.CheckImmortalHeart();

    public static bool isActivetxtHeart => !isActiveinfinityHeart;

    /// <summary>Whether the player may buy a life.</summary>
    public static bool isActiveBtnAddHeart => !isActiveinfinityHeart && !IsFull;

    /// <summary>Seconds until the next life.</summary>
    public static int countTime => SecondsLeft(Deadline.LeftOf(DataManager.m_DataCurrency.TimeHeart, rest: TimeSpan.FromSeconds(GameConstan.timeCoutHeart)));

    /// <summary>Seconds of infinite lives.</summary>
    public static int countTimeHeart => SecondsLeft(GameSetting.InfiniteLives.Left);

    internal static bool IsFull => GameConstan.GetHeart() >= GameConstan.maxHeart;

    // The second that has begun no longer counts.
    private static int SecondsLeft(TimeSpan left) => Math.Max(0, (int)Math.Ceiling(left.TotalSeconds) - 1);

    private static string Text(int seconds) => TimeText.Left(TimeSpan.FromSeconds(seconds));
}
