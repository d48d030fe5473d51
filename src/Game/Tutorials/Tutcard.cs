namespace Zestova.Game.Tutorials;

/// <summary>What cards are for.</summary>
[Template("Prefabs/PopupTutCard")]
public sealed class Tutcard : PictureStory
{
    public override NamePopups GetNamePopup() => NamePopups.Tutcard;

    protected override string Title => Texts.Of("Goods/Cards");

    protected override Node[] Pages =>
    [
        Page("blue", Texts.Of("BeatLevels"), WonLevel("map/level-hard", 9, 0xFF4E2482)),
        Page("pink", Texts.Of("EarnCard"), Card(-78, -20, 1.7f, 10), Card(78, -20, 1.7f, -10), Card(0, -4, 2.3f, 0)),
        Page("green", Texts.Of("CompleteDecorate"), new Picture("garden/fountain-2") { Y = 4 }),
    ];

    private static Picture Card(float x, float y, float size, float turn) => new("extras/deco-card") { Position = new Vector2(x, y), Zoom = size, Rotation = turn };
}
