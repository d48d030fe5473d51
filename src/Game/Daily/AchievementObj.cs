namespace Zestova.Game.Daily;

/// <summary>A kind of achievement with the player's progress, as it was when the list was made.</summary>
public sealed record AchievementObj(int archivnetType, TableAchievement Row, int scoreCurrent, int levelDone)
{
    /// <summary>How many tiers this kind has.</summary>
    public int numberAchie => Row.NumAchivement;

    public bool IsComplete => levelDone >= numberAchie;

    /// <summary>The score that the next tier asks for; 0 when there is none.</summary>
    public int Target => IsComplete ? 0 : levelDone switch { 0 => Row.Level1, 1 => Row.Level2, 2 => Row.Level3, 3 => Row.Level4, _ => Row.Level5 };

    /// <summary>The gems that the next tier pays; 0 when there is none.</summary>
    public int Reward => IsComplete ? 0 : levelDone switch { 0 => Row.Reward1, 1 => Row.Reward2, 2 => Row.Reward3, 3 => Row.Reward4, _ => Row.Reward5 };

    /// <summary>1 and more: the next tier can be claimed. -1: all tiers were.</summary>
    public float percentDone => IsComplete ? -1 : (float)scoreCurrent / Target;
}
