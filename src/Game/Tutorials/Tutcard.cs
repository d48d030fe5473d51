namespace Zestova.Game.Tutorials;

/// <summary>What cards are for.</summary>
[Template("Prefabs/PopupTutCard")]
public sealed class Tutcard : PictureStory
{
    protected override string Title => Texts.Of("Goods/Cards");

    protected override Node[] Pages =>
    [
        Page("blue", Texts.Of("BeatLevels"), WonLevel("map/level-hard", 9, 0xFF4E2482)),
        Page("pink", Texts.Of("EarnCard"), new Picture("areas/deco-cards")),
        Page("green", Texts.Of("CompleteDecorate"), new Figure("garden/fountain-2", "idle") { Y = 4 }),
    ];
}
