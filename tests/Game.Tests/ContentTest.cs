namespace Zestova.Game.Tests;

public sealed class ContentTest
{
    [Fact]
    public void ThePackHoldsThePicturesOfTheShift() => Assert.Equal(new Vector2(1560, 720), Pictures.Size("kitchen1/room"));
}
