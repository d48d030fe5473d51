namespace Zestova.Game.Social;

/// <summary>The stickers that the player has, by their kinds. A tap sends one.</summary>
[Template("Prefab/Social/Stickers")]
public sealed class StickerController : UIPopup
{
    private readonly Node page = new("Page") { Y = -38 };
    private Choice kinds = null!;

    public static void Open() => Templates.Create("Prefab/Social/Stickers", UIController.Instance.Node);

    /// <summary>Those of the puppy have to be won, one by one.</summary>
    public static bool IsOwned(int category, int sticker) => category != 4 || sticker switch
    {
        1 => DataManager.m_DataCurrency.Emoji_puppy_1,
        2 => DataManager.m_DataCurrency.Emoji_puppy_2,
        _ => DataManager.m_DataCurrency.Emoji_puppy_3,
    } == "owned";

    protected override Node Build()
    {
        var covers = new List<string> { "social/sticker-1-3", "social/sticker-2-1", "social/sticker-3-1" };
        if (Owned(4).Any()) covers.Add("social/sticker-4-1");
        kinds = new Choice(new Vector2(153, 76), 4, covers.Select(static cover => new Picture(cover, 62, 62)), StickerCatagory) { Y = 146 };
        StickerCatagory(0);
        return new Panel(720, 452, null, Close) { Y = -13, Children = { kinds, page } };
    }

    private static IEnumerable<int> Owned(int category) => Enumerable.Range(1, SocialResouces.Stickers(category)).Where(sticker => IsOwned(category, sticker));

    private void StickerCatagory(int kind)
    {
        kinds.Chosen = kind;
        page.Children.Clear();
        page.Children.Add(new Grid
        {
            Columns = 4,
            Gap = new Vector2(8),
            Children =
            {
                Owned(kind + 1).Select(sticker => new Button("ui/card", () => SendSticker(kind + 1, sticker), 153, 130)
                {
                    Children = { new Picture(SocialResouces.GetStickerSprite(kind + 1, sticker)!, 115, 115) },
                }),
            },
        });
    }

    private void SendSticker(int category, int sticker)
    {
        if (!ChatInput.CanTalk()) return;
        ChatInput.SendSticker(category, sticker);
        HidePopup();
    }
}
