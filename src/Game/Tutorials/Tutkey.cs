namespace Zestova.Game.Tutorials;

/// <summary>What keys are for.</summary>
[Template("Prefabs/PopupTutKey")]
public sealed class Tutkey : PictureStory
{
    protected override string Title => Texts.Of("Goods/Keys");

    protected override Node[] Pages =>
    [
        Page("blue", Texts.Of("BeatLevels"), WonLevel("map/level-done", 8, 0xFF1B5C92)),
        Page("gold", Texts.Of("EarnKey"), Key(-70, -20, 1.15f, 14), Key(74, -16, 1.15f, -10), Key(0, 0, 1.6f, 0)),
        Page(
            "green", Texts.Of("CompleteRes"), new Picture("map/restaurant-2") { Position = new Vector2(6, 16), Zoom = 0.84f },
            Open(16, -88, -62), Open(17, 0, -68), Open(18, 88, -62)),
    ];

    private static Picture Key(float x, float y, float size, float turn) => new("ui/icons/key") { Position = new Vector2(x, y), Zoom = size, Rotation = turn };

    private static Picture Open(int level, float x, float y) => new("map/level-open")
    {
        Position = new Vector2(x, y), Zoom = 0.88f, Children = { new Label($"{level}", Looks.Number with { Outline = 0xFF2C6E1D }) { Y = 4 } },
    };
}
