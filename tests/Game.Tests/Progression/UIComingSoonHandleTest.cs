namespace Zestova.Game.Tests.Progression;

public sealed class UIComingSoonHandleTest
{
    [Theory]
    [InlineData(" chef.anna@kitchen.example ", false)]
    [InlineData(" chef.anna@kitchen.com ", true)]
    [InlineData(".anna@kitchen.com", false)]
    [InlineData("anna@kitchen.c", false)]
    [InlineData("anna@kitchen", false)]
    public void KnowsAnAddressWhenItSeesOne(string text, bool isOne) => Assert.Equal(isOne, UIComingSoonHandle.IsEmail(text));
}
