namespace Zestova.Game.Tests.Social;

public sealed class StickerControllerTest : GameTest
{
    /// <summary>The puppy's are there as soon as the player has won them: here the first and the third.</summary>
    [Theory]
    [InlineData(0, "1-1 1-2 1-3 1-4 1-5 1-6 1-7 1-8")]
    [InlineData(1, "2-1 2-2 2-3 2-4 2-5 2-6 2-7 2-8")]
    [InlineData(3, "4-1 4-3")]
    public void AllStickersOfTheChosenKindAreThere(int kind, string stickers)
    {
        DataManager.m_DataCurrency.Own(REWARD_TYPE.Emoji_puppy_1);
        DataManager.m_DataCurrency.Own(REWARD_TYPE.Emoji_puppy_3);
        StickerController.Open();
        Step(1);
        var popup = App.Stage.Root.FindFirst<StickerController>()!.Node;
        var kinds = popup.FindFirst<Choice>()!.Children.OfType<Button>().ToList();
        Tap(kinds[kind]);
        Assert.Same(kinds[kind], kinds.Single(static one => one.Face!.Source == "ui/row-on"));
        Assert.Equal(stickers, string.Join(' ', popup.FindAll<Grid>()[^1].FindAll<Picture>()
            .Where(static picture => picture.Source.StartsWith("social/sticker-", StringComparison.Ordinal))
            .Select(static picture => picture.Source["social/sticker-".Length..])));
    }
}
