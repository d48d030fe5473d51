namespace Zestova.Game.Tests.Social;

/// <summary>What a player taps in the chat is what his team gets.</summary>
public sealed class ChatButtonsTest : TeamTest
{
    [Fact]
    public async Task StickersWishesAndWordsReachTheTeamAsTheyWereChosen()
    {
        await using var ben = await MeetInChat();

        // The fifth of the third kind.
        Tap(ButtonWith("social/sticker"), 1);
        var stickers = App.Stage.Root.FindFirst<StickerController>()!.Node;
        Tap(stickers.FindFirst<Choice>()!.Children[2], 0.5f);
        Tap(stickers.FindAll<Grid>()[^1].Children[4]);
        await WaitUntil(static () => Row<ItemMsgSticker>() is not null);
        Assert.Contains(Row<ItemMsgSticker>()!.FindAll<Picture>(), static picture => picture.Source == "social/sticker-3-5");
        Step(1);

        // The fourth booster.
        var booster = ButtonWith("ui/icons/boost_8")!;
        Tap(booster, 1);
        var wish = App.Stage.Root.FindFirst<AskBoostController>()!.Node;
        Tap(wish.FindFirst<Choice>()!.Children[3], 0.5f);
        Tap(ButtonOf("Button/Send", wish));
        await WaitUntil(() => Row<ItemMsgBoost>() is not null && IsGrey(booster));
        Assert.Equal((int)REWARD_TYPE.FastCooking, Row<ItemMsgBoost>()!.data.object_type);
        Step(1);

        var lives = ButtonWith("social/ask-heart")!;
        Assert.False(IsGrey(lives));
        Tap(lives);
        await WaitUntil(() => Row<ItemMsgHeart>() is not null && IsGrey(lives));
        // It says when she may ask again.
        Assert.NotEqual(Texts.Of("Social/ASK_HEART"), lives.FindFirst<Label>()!.Text);

        // Nothing that was chosen stays in his way.
        Assert.Same(UISocialHandle.Instance, UIController.Instance.Newest);

        // After his words he waits for four seconds, whatever he looks at, and also when the server's clock is set right meanwhile.
        var input = App.Stage.Root.FindFirst<ChatInput>()!;
        var line = input.FindFirst<TextField>()!;
        var send = input.FindAll<Button>().Single(static button => button.FindFirst<Label>()?.Text == Texts.Of("Social/CHAT_BTN"));
        line.Text = " What the fuck, chef ";
        Tap(send);
        await WaitUntil(() => Row<ItemChat>() is not null && line.Text.Length == 0);
        Assert.Equal(("What the ****, chef", true), (Row<ItemChat>()!.data.msg, IsGrey(send)));
        UISocialHandle.Instance!.UpdateUI(SocialTab.Friends);
        UISocialHandle.Instance.UpdateUI(SocialTab.Chat);
        Step();
        send = App.Stage.Root.FindFirst<ChatInput>()!.FindAll<Button>().Last(static button => button.FindFirst<Label>() is { Text.Length: > 0 });
        Assert.True(IsGrey(send));
        var now = TimeUtils.GetStableServerTime();
        TimeUtils.SyncServerTime(now.AddHours(-1));
        Step(4.1f);
        Assert.False(IsGrey(send));
        TimeUtils.SyncServerTime(now.AddSeconds(4.1));

        // What has happened while he looks at something else is there when he comes back.
        UISocialHandle.Instance.UpdateUI(SocialTab.Friends);
        var isHeard = false;
        EventManager.onNewMsgRecieveEvent += _ => isHeard = true;
        var request = ChatLog.Last.Rows.Single(static row => row.Kind == MessageKind.AsksForLives).request_id;
        await ben.Tell("team_accept_request_heart", new { team_id = DataLoginUtils.SyncTeamId, request_id = request });
        await WaitUntil(() => isHeard);
        UISocialHandle.Instance.UpdateUI(SocialTab.Chat);
        await WaitUntil(static () => Row<ItemMsgHeart>()!.data.accepted_number == 1 && IsGrey(ButtonWith("social/ask-heart")!));

        static bool IsGrey(Button button) => button.Face!.Source == "ui/button-grey";
    }

    /// <summary>The server takes one a second.</summary>
    [Fact]
    public async Task HoweverQuicklyStickersAreTappedEachReachesTheTeam()
    {
        await using var ben = await MeetInChat();
        var open = ButtonWith("social/sticker")!;
        for (var sent = 1; sent <= 3; sent++)
        {
            Until(() =>
            {
                Tap(open);
                return UIPopup.Newest<StickerController>() is not null;
            });
            Step(0.2f);
            Tap(UIPopup.Newest<StickerController>()!.Node.FindAll<Grid>()[^1].Children[sent]);
            await WaitUntil(() => App.Stage.Root.FindAll<ItemMsgSticker>().Count() == sent, 0.01f);
        }
    }

    /// <summary>The server's answer may be lost.</summary>
    [Fact]
    public async Task OneTapIsOneHelpAndAnotherMayFollowLater()
    {
        await Play("Ann");
        await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
        var request = UIController.Instance.Node.AddChild(MessageItemBase.Make(new MessageData
        {
            request_id = 999, request_type = (int)MessageKind.AsksForLives, user_id = 7,
            time_expired = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddHours(1)),
        }));
        var help = ButtonOf("Social/GiveHelp", request)!;
        Tap(help, 1);
        Assert.False(help.IsEnabled);
        Step(2.1f);
        Assert.True(help.IsEnabled);
    }

    private static T? Row<T>() where T : MessageItemBase => App.Stage.Root.FindFirst<T>();
}
