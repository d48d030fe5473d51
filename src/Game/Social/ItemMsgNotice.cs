namespace Zestova.Game.Social;

/// <summary>News of the team, in the middle of the chat.</summary>
public abstract class ItemMsgNotice : MessageItemBase
{
    protected ItemMsgNotice(MessageData data, string text, string face, uint color) : base(data)
    {
        var words = new Label(text, Looks.Small with { Size = 19, Color = color }, RowWidth - 100, 28) { Hugs = true };
        Height = 38;
        Children.Add([new Picture(face, words.Width + 40, 37), words]);
    }
}

public sealed class ItemMsgJoinTeam(MessageData data) : ItemMsgNotice(
    data, data.Kind == MessageKind.Joined ? Texts.Of("Social/Joined", ("name", data.fullname)) : Clean(data.msg), "social/notice-good", 0xFF3F7A1F);

public sealed class ItemMsgLeaveTeam(MessageData data) : ItemMsgNotice(
    data, data.Kind == MessageKind.Left ? Texts.Of("Social/Left", ("name", data.fullname)) : Clean(data.msg), "social/notice-bad", 0xFFA2341F);

/// <summary>Somebody wants to join. Only the owner sees it, and answers.</summary>
public sealed class ItemMsgAcceptTeam : MessageItemBase
{
    private readonly TextButton yes, no;

    public ItemMsgAcceptTeam(MessageData data) : base(data)
    {
        yes = new TextButton(Texts.Of("Button/Yes"), "green", 124, 62, Accept) { Corner = Spot.Right, X = -150 };
        no = new TextButton(Texts.Of("Button/No"), "red", 124, 62, () => Answer(new APITeamRequestReject(data.user_id))) { Corner = Spot.Right, X = -18 };
        var words = new Label(Texts.Of("Social/JoinRequest", data.fullname), Text with { Size = 22 }, 450, 60) { Align = 0, Corner = Spot.Left, X = 34 };
        Say(new Picture("social/talk", WideBubble, 84) { Children = { words, yes, no } });
    }

    // The server would end his wish to join a full team: this way he goes on waiting.
    private void Accept()
    {
        if (SocialDataManager.Instance is { IsFull: true }) TipText.Create("this_team_is_full_msg", yes);
        else Answer(new APITeamRequestAccept(data.user_id));
    }

    // The server takes the row out of the chat for everybody. If it says no, he may have left the team on another computer.
    private void Answer(APIBase<APIResultBase> answer)
    {
        yes.IsEnabled = no.IsEnabled = false;
        APIServerManager.SendPostAPI(answer, reply =>
        {
            Enable();
            if (!reply.IsSucessRequest()) SocialDataManager.Instance?.LoadTeamDatas();
        }, Enable, owner: this, retry: true);

        void Enable() => yes.IsEnabled = no.IsEnabled = true;
    }
}
