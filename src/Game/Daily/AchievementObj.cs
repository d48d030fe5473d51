namespace Zestova.Game.Daily;

/// <summary>A kind of achievement with the player's progress, as it was when the list was made.</summary>
public sealed record AchievementObj(int archivnetType, TableAchievement Row, int scoreCurrent, int levelDone)
{
    /// <summary>How many tiers this kind has.</summary>
    public int numberAchie => Row.NumAchivement;

    public bool IsComplete => levelDone >= numberAchie;

    /// <summary>The score that the next tier asks for; 0 when there is none.</summary>
    public int Target => IsComplete ? 0 : GoalOf(levelDone + 1);

    /// <summary>The highest tier whose goal was reached, claimed or not.</summary>
    public int Reached => Enumerable.Range(1, numberAchie).LastOrDefault(tier => scoreCurrent >= GoalOf(tier));

    /// <summary>The gems that the next tier pays; 0 when there is none.</summary>
    public int Reward => IsComplete ? 0 : RewardOf(levelDone + 1);

    /// <summary>1 and more: the next tier can be claimed. -1: all tiers were.</summary>
    public float percentDone => IsComplete ? -1 : (float)scoreCurrent / Target;

    /// <summary>The score that a tier asks for, from 1 on.</summary>
    public int GoalOf(int tier) => tier switch { 1 => Row.Level1, 2 => Row.Level2, 3 => Row.Level3, 4 => Row.Level4, _ => Row.Level5 };

    /// <summary>The gems that a tier pays, from 1 on.</summary>
    public int RewardOf(int tier) => tier switch { 1 => Row.Reward1, 2 => Row.Reward2, 3 => Row.Reward3, 4 => Row.Reward4, _ => Row.Reward5 };

    /// <summary>"Combo Star II".</summary>
    public string NameOf(int tier) => Texts.Of($"Achievement/AchieName{archivnetType}", tier switch { 1 => "I", 2 => "II", 3 => "III", 4 => "IV", _ => "V" });
}
