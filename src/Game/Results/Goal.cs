namespace Zestova.Game.Results;

/// <summary>The running level's goal.</summary>
internal static class Goal
{
    /// <summary>What the player has reached of it.</summary>
    public static int Reached => GameSetting.GoalType switch
    {
        LEVEL_TYPE.DISH => GameSetting.Current_Dishes,
        LEVEL_TYPE.LIKE => GameSetting.Current_Likes,
        _ => GameSetting.Current_Coins,
    };
}
