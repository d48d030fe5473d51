namespace Zestova.Game.Startup;

/// <summary>The dish on the picture while a shift is loaded: the restaurant's own, in the fourth one of several.</summary>
internal static class RandomFoodLoading
{
    // In the second restaurant a dish joins in while each of these levels is the newest, one after the other.
    // Players get there after level 4, so they see its own dish alone.
    private static readonly (string Mark, int Level)[] firsts =
    [
        ($"{PlayerPrefKey.LOADING_DISH}1", 4),
        ($"{PlayerPrefKey.LOADING_DISH}2", 18),
        ($"{PlayerPrefKey.LOADING_DISH}3", 25),
    ];

    /// <summary>Its number, 0 to 8: the restaurant's own until others have joined in.</summary>
    public static int Choose(bool isFromMap) => Joined(isFromMap) is > 0 and var other ? other : Math.Max(0, GameSetting.IDRestaurant - 1);

    private static int Joined(bool isFromMap)
    {
        var level = GameData.OnGetLevel();
        return GameSetting.IDRestaurant switch
        {
            4 when level >= 44 => App.Random.Next(2, 9),
            4 when level >= 42 => App.Random.Next(2, 8),
            4 when level >= 34 => App.Random.GetItems([2, 3, 6, 7], 1)[0],
            4 => 2,
            2 => Second(level, isFromMap),
            _ => 0,
        };
    }

    private static int Second(int level, bool isFromMap)
    {
        var known = Array.FindLastIndex(firsts, static first => DataUtils.HasKey(first.Mark)) + 1;
        if (known == firsts.Length) return App.Random.Next(0, 5);
        if (!isFromMap || level != firsts[known].Level) return App.Random.Next(0, known + 1);
        DataUtils.SetInt(firsts[known].Mark, 1);
        return known + 1;
    }
}
