namespace Zestova.Game.Tutorials;

/// <summary>A new booster lies beside the level that brings it: there the chef explains it and gives three. Each has its line here.</summary>
/// <param name="Type">What the chef says: the rows of that name in the table "MoreTutorialGP".</param>
/// <param name="Number">The <see cref="Booster"/>.</param>
/// <param name="Target">Its level, for the chef to point at.</param>
public sealed record BoosterLesson(TypeMoreTutorial Type, int Number, PosTarget Target)
{
    private const int Gifts = 3;

    /// <summary>Where two belong to one level, the first one comes first.</summary>
    public static readonly BoosterLesson[] All =
    [
        new(TypeMoreTutorial.TutorialCupcake, Booster.Cupcake, PosTarget.LevelCupcake),
        new(TypeMoreTutorial.TutorialBootPatience, Booster.DeepBreath, PosTarget.LevelPatience),
        new(TypeMoreTutorial.TutorialBoot3, Booster.DoubleCoins, PosTarget.LevelX2),
        new(TypeMoreTutorial.TutorialBoot1, Booster.CoolPans, PosTarget.LevelNofire),
        new(TypeMoreTutorial.TutorialFastCooking, Booster.TurboStove, PosTarget.LevelFastCooking),
        new(TypeMoreTutorial.TutorialBoot26, Booster.HelpingHand, PosTarget.LevelBoost26),
        new(TypeMoreTutorial.TutorialBoot11, Booster.EasyCombo, PosTarget.LevelBoost11),
    ];

    /// <summary>The preference that notes that it was seen.</summary>
    public string Mark => $"{PlayerPrefKey.TUTORIAL_BOOST}{Number}";

    public Prize Gift => ((REWARD_TYPE)Number, Gifts);

    /// <summary>The level that brings it, counted on from world to world. The cupcake always comes with the same one.</summary>
    public int FirstLevel => Number == Booster.Cupcake ? GameSetting.LEVEL_UNLOCK_CUPCAKE : Table.BoostShop[Number].LevelUnlock;

    public int World => GameWorld.At(FirstLevel).World;

    /// <summary>The same level as its world counts it.</summary>
    public int Level => GameWorld.At(FirstLevel).Level;

    public static BoosterLesson? Of(TypeMoreTutorial type) => Array.Find(All, lesson => lesson.Type == type);
}
