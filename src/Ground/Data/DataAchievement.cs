using System.Text.Json;

namespace Zestova.Game.Data;

/// <summary>How far the player has come in each kind of achievement.</summary>
public sealed class DataAchievement
{
    /// <summary>The kind that counts gems.</summary>
    public const int Gems = 17;

    private readonly StoreTable<int, ModelAchievement> types =
        new(StoreJson.Readable.DictionaryInt32ModelAchievement, static type => type.ToArray()) { Key = "achi" };

    /// <summary>Nothing in the game sets or asks it: see <c>Achievements.HasNews</c>.</summary>
    public bool ShowAchieNotice { get; set; }

    /// <summary>The record of a kind; a new one when there is none, which counts once it is passed to <see cref="SetData"/>.</summary>
    public ModelAchievement GetAchievement(int type) => types.Values.GetValueOrDefault(type) ?? new ModelAchievement { id = type };

    public void SetData(ModelAchievement achievement) => types.Set(achievement.id, achievement);

    /// <summary>Counts something the player did.</summary>
    public void AddScoreAchiment(int type, int number) => SetScoreAchiment(type, GetScoreAchiment(type) + number);

    public int GetScoreAchiment(int type) => GetAchievement(type).score;

    public void SetScoreAchiment(int type, int score)
    {
        var achievement = GetAchievement(type);
        achievement.score = score;
        SetData(achievement);
    }

    public int GetLevelDoneAchiment(int type) => GetAchievement(type).levelDone;

    public void SetLevelDoneAchiment(int type, int levelDone)
    {
        var achievement = GetAchievement(type);
        achievement.levelDone = levelDone;
        SetData(achievement);
    }

    /// <summary>How much was done altogether, by the stored text.</summary>
    internal static long Count(string text) => text.Length == 0
        ? 0
        : JsonSerializer.Deserialize(text, StoreJson.Readable.DictionaryInt32ModelAchievement)?.Values.Sum(static type => (long?)type?.score) ?? 0;

    /// <summary>All kinds in the short form that a server's save may have: id to [id, score, levelDone].</summary>
    public string UpgradeDataToJson() => StoreJson.Short(types.Values, static type => type.ToArray());

    /// <summary>Reads the stored records again.</summary>
    public void ReloadData() => types.Loaded = null;
}

public sealed class ModelAchievement
{
    public int id;

    public int score;

    /// <summary>The highest tier whose reward was taken; 0 for none.</summary>
    public int levelDone;

    internal int[] ToArray() => [id, score, levelDone];
}
