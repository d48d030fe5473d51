using SkiaSharp;

namespace Zestova.Engine.Tests.Drawing;

/// <summary>A thing is tapped where it is seen, and food stands in the middle of its bubble.</summary>
public sealed class SilhouetteTest() : DrawingTest(
    ("chair.picture", Shape(160, SKRect.Create(16, 160), SKRect.Create(0, 80, 80, 16), SKRect.Create(64, 80, 16, 80))),
    ("cap.picture", Shape(80, SKRect.Create(0, 0, 80, 16))),
    ("bowl.picture", Shape(80, SKRect.Create(0, 32, 80, 16))))
{
    /// <summary>A chair looks like an h. It is hit between its legs, too, but not above its seat.</summary>
    [Theory]
    [InlineData(-32, 70, true)]
    [InlineData(32, 70, false)]
    [InlineData(32, -8, true)]
    [InlineData(0, -50, true)]
    [InlineData(32, -78, true)]
    [InlineData(32, -84, false)]
    [InlineData(-32, 84, false)]
    [InlineData(44, -50, false)]
    [InlineData(-44, -50, false)]
    public void AFingerHitsWhatIsSeen(float x, float y, bool isHit) => Assert.Equal(isHit, Silhouette.Covers("chair", new Vector2(x, y)));

    /// <summary>Another pack may hold another picture of the same name.</summary>
    [Fact]
    public void AFingerHitsWhatIsSeenNow()
    {
        Assert.True(Silhouette.Covers("bowl", Vector2.Zero));
        Resources.Close("test");
        Assert.False(Silhouette.Covers("bowl", Vector2.Zero));
    }

    /// <summary>How far the middle of what they show lies above that of the whole pictures.</summary>
    [Theory]
    [InlineData(32, "cap")]
    [InlineData(0, "bowl")]
    [InlineData(16, "bowl", "cap")]
    [InlineData(0)]
    public void FoodHasItsMiddleWhereItIsSeen(float middle, params string[] pictures) => Assert.Equal(middle, Silhouette.Middle(pictures));

    private static byte[] Shape(float height, params SKRect[] parts) => Rectangles(80, height, [.. parts.Select(static part => (SKColors.Red, part))]);
}
