namespace Zestova.Game.Social;

/// <summary>A row of the chat. The player's own stand on the right, those of team mates on the left.</summary>
public abstract class MessageItemBase : Node
{
    public const float RowWidth = UISocialHandle.PageWidth - ScrollBar.Side - 12;

    protected const float Picture = 60, TextWidth = 540, WideBubble = RowWidth - Picture - 10;

    private const float TipHeight = 46;

    // The game's own server takes only shorter texts; another one may take longer ones.
    private const int LongestText = 400;

    protected static readonly TextLook Text = Looks.Body with { Size = 20, Outline = 0 }, Author = Looks.Small with { Size = 19, Color = 0xFF2F7FC4 };

    protected MessageItemBase(MessageData data) : base("Message")
    {
        this.data = data;
        Width = RowWidth;
    }

    public MessageData data { get; }

    protected bool IsOwn => data.user_id == DataLoginUtils.SyncUserId;

    /// <summary>Makes the row for a message.</summary>
    public static MessageItemBase Make(MessageData data) => data.Kind switch
    {
        MessageKind.AsksForLives => new ItemMsgHeart(data),
        MessageKind.AsksForBooster => new ItemMsgBoost(data),
        MessageKind.Joined or MessageKind.GoodNews => new ItemMsgJoinTeam(data),
        MessageKind.Left or MessageKind.BadNews => new ItemMsgLeaveTeam(data),
        MessageKind.AsksToJoin => new ItemMsgAcceptTeam(data),
        MessageKind.Talk when SocialResouces.GetStickerSprite(data.sticker_cate, data.sticker_id) is { } sticker => new ItemMsgSticker(data, sticker),
        _ => new ItemChat(data),
    };

    /// <summary>Texts of others, cleaned once more: who knows by which game they were sent.</summary>
    protected static string Clean(string text) => WordFilterManager.Replace(text.Length > LongestText ? text[..LongestText] : text);

    /// <summary>Puts the author's picture on one side and what he says beside it.</summary>
    protected void Say(Node what)
    {
        what.Arrange();
        Height = MathF.Max(Picture, what.Height);
        var side = IsOwn ? Spot.Right : Spot.Left;
        var author = SocialResouces.GetMemberAvatar(data.user_id, data.avatar_id, data.avatar_url, data.avatar_frame, Picture);
        (author.Corner, what.Corner) = (side, side);
        what.X = IsOwn ? -Picture - 6 : Picture + 6;
        // A bubble's tip is at its top, however long the text is.
        author.Y = MathF.Max(0, (Height / 2) - TipHeight);
        Children.Add([author, what]);
    }

    /// <summary>A speech bubble around something.</summary>
    protected Column MakeBubble(params Node[] content) => new()
    {
        Align = Spot.Left,
        Gap = 1,
        Padding = IsOwn ? new Edges(20, 8, 34, 10) : new Edges(34, 8, 20, 10),
        Children = { new Picture(IsOwn ? "social/talk-own" : "social/talk") { Stretch = Edges.None }, content },
    };
}

/// <summary>A text.</summary>
public sealed class ItemChat : MessageItemBase
{
    private readonly Label when = new("", Looks.Small with { Size = 16 }, 200, 24) { Hugs = true };

    public ItemChat(MessageData data) : base(data)
    {
        var words = new Label(Clean(data.msg), Text, TextWidth) { Hugs = true, Align = 0 };
        ShowTime();
        Say(MakeBubble(new Row { Gap = 16, Children = { new Label(data.fullname, Author, 260, 26) { Hugs = true }, when } }, words));
    }

    /// <summary>How long ago it was said.</summary>
    public void ShowTime() => when.Text = GameUtils.TimeAgo2(data.GetExpiredTimeRequest());
}

/// <summary>A sticker.</summary>
public sealed class ItemMsgSticker : MessageItemBase
{
    public ItemMsgSticker(MessageData data, string sticker) : base(data) =>
        Say(new Row { Gap = 8, Children = { new Label(data.fullname, Author, 220, 26) { Hugs = true }, new Picture(sticker, 92, 92) } });
}
