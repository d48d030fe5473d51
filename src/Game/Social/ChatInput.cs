namespace Zestova.Game.Social;

/// <summary>The line to write to the team, and the buttons for stickers and help. It knows how long the player has to wait for each.</summary>
public sealed class ChatInput : Node, IUpdate
{
    private const int LongestText = 299, SecondsBetweenTexts = 4, SecondsBetweenStickers = 2;
    private const float SecondsBetweenFilters = 1.5f;

    private static readonly Vector2 size = new(80, 72);

    // Both outlive the screen: whoever looks something up finds his half sentence again. It is his, and for this team alone.
    private static (int Player, int Team, string Text) draft = (0, 0, "");
    private static (string Text, string Id) sent = ("", "");

    // So do these: the server refuses what follows too quickly, whatever was looked at in between.
    private static double sendFrom, stickersFrom;

    private readonly TextField line = new(385, 60, Texts.Of("Social/ChatHint"), Looks.Body with { Size = 22, Outline = 0 }) { MaxLength = 400, X = -248 };
    private readonly IconButton send, lives, booster, stickers;
    private DateTime livesFrom, boosterFrom;
    private float filteredAgo;

    public ChatInput() : base("ChatInput")
    {
        line.Submitted = _ => OnClickBtnChat();
        if ((draft.Player, draft.Team) == (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId)) line.Text = draft.Text;
        send = new IconButton(null, "blue", size with { X = 130 }, OnClickBtnChat, static time => time.Length == 0
            ? Texts.Of("Social/CHAT_BTN")
            : Texts.Of("Social/CHAT_TIME", ("TIME", time)))
        {
            X = 374,
        };
        lives = new IconButton("social/ask-heart", "green", size with { X = 182 }, OnClickBtnAskHeart, SayLives)
        {
            X = 128, Components = { new TutorialTarget(PosTarget.btnAskHeartSocial) },
        };
        booster = new IconButton("ui/icons/boost_8", "blue", size, AskBoostController.Open) { X = 264 };
        stickers = new IconButton("social/sticker", "blue", size, StickerController.Open) { X = -8 };
        Children.Add([line, lives, booster, send, stickers]);
    }

    /// <summary>Whether the team can be talked to now. If not, the player is told why.</summary>
    /// <param name="at">What was tapped.</param>
    internal static bool CanTalk(Node? at = null)
    {
        if (GameSocketManager.Instance is { IsOpen: true }) return true;
        if (!UINoInternetHandle.Stops()) TipText.CreateSocialError("Social/UNEXPECTED_ERROR_MSG", at);
        return false;
    }

    internal static void SendSticker(int category, int sticker)
    {
        stickersFrom = App.Clock.Real + SecondsBetweenStickers;
        GameSocketManager.Instance!.SendStickerMsg(sticker, category);
    }

    public void Update(float seconds)
    {
        var now = TimeUtils.GetStableServerTime();
        send.Wait = TimeSpan.FromSeconds(sendFrom - App.Clock.Real);
        lives.Wait = livesFrom - now;
        booster.Wait = boosterFrom - now;
        stickers.Wait = TimeSpan.FromSeconds(stickersFrom - App.Clock.Real);
        draft = (DataLoginUtils.SyncUserId, DataLoginUtils.SyncTeamId, line.Text);
        filteredAgo += seconds;
        if (filteredAgo < SecondsBetweenFilters || !line.Text.EndsWith(' ')) return;
        filteredAgo = 0;
        var clean = WordFilterManager.Replace(line.Text);
        if (clean != line.Text) line.Text = clean;
    }

    /// <summary>When the player may ask again, as the server has told it. Whoever may now doesn't wait because the server's clock is a second ahead.</summary>
    public void OnGetRequestTimeEvent(DateTime boost, DateTime heart, DateTime server) =>
        (boosterFrom, livesFrom) = (boost > server ? boost : default, heart > server ? heart : default);

    /// <summary>A message has come. When it is the one just written, the line is free for the next.</summary>
    public void Heard(MessageData message)
    {
        if (sent.Id.Length == 0 || message.once_id != sent.Id || message.user_id != DataLoginUtils.SyncUserId) return;
        // What was typed since then stays.
        if (line.Text == sent.Text)
        {
            line.Text = "";
            line.Finish();
        }
        sent = ("", "");
        sendFrom = App.Clock.Real + SecondsBetweenTexts;
    }

    private void OnClickBtnChat()
    {
        if (send.Wait > TimeSpan.Zero) return;
        var text = WordFilterManager.Replace(line.Text).Trim();
        if (text.Length is 0 or > LongestText)
        {
            TipText.Create(text.Length == 0 ? "Social/TipText_Chat_Msg_Input" : "Social/TipText_Chat_Msg_Long", line);
            return;
        }
        if (!CanTalk(line)) return;
        // The text stays in the line until the team has heard it: a lost connection loses no word. Sent again from there, it is the same message.
        if (text != sent.Text) sent = (text, $"{Guid.NewGuid()}");
        line.Text = text;
        sendFrom = App.Clock.Real + SecondsBetweenTexts;
        GameSocketManager.Instance!.SendChatMsg(text, sent.Id);
        MyFirebase.TrackEvent("TeamChat", ("user_id", DataLoginUtils.SyncUserId), ("team_id", DataLoginUtils.SyncTeamId));
    }

    private void OnClickBtnAskHeart()
    {
        if (!CanTalk(lives)) return;
        GameSocketManager.Instance!.SendRequestHearts();
        MyFirebase.TrackEvent("TeamAskHeart", ("user_id_req", DataLoginUtils.SyncUserId), ("team_id", DataLoginUtils.SyncTeamId));
    }

    // The time has a line of its own, below the word.
    private static string SayLives(string time) => time.Length == 0
        ? Texts.Of("Social/ASK_HEART")
        : Texts.Of("Social/ASK_HEART_TIME", ("TIME", $"\n{time.Replace('\n', '\u00A0')}"));

    /// <summary>A picture to tap, with words or without, and the time until it can be tapped again.</summary>
    private sealed class IconButton : Button
    {
        private const float Beside = 56;

        private readonly Picture? icon;
        private readonly Label words;
        private readonly string color;
        private readonly Func<string, string>? say;
        private TimeSpan wait;
        private int shown = -1;

        /// <param name="icon">Null for words alone.</param>
        /// <param name="say">What stands beside the picture, from the time that is left.</param>
        public IconButton(string? icon, string color, Vector2 size, Action tapped, Func<string, string>? say = null)
            : base($"ui/button-{color}", tapped, size.X, size.Y)
        {
            (this.color, this.say) = (color, say);
            var beside = say is null || icon is null ? 0 : Beside;
            if (icon is not null) Children.Add(this.icon = new Picture(icon) { Position = new Vector2(say is null ? 0 : 36 - (size.X / 2), 4) }.Within(46, 46));
            words = new Label("", Looks.Number with { Size = icon is null ? 27 : 19, LineHeight = 1 }, size.X - beside - 20, 52)
            {
                Position = new Vector2(beside / 2, 4),
            };
            Children.Add(words);
        }

        public TimeSpan Wait
        {
            get => wait;
            set
            {
                wait = value;
                var seconds = Math.Max(0, (int)Math.Ceiling(value.TotalSeconds));
                if (seconds == shown) return;
                shown = seconds;
                Face!.Source = seconds > 0 ? "ui/button-grey" : $"ui/button-{color}";
                TextStyle.Of(words).ChangeStyleText(seconds > 0 ? TYPE_TEXT.ButtonGrey : null);
                var time = seconds switch
                {
                    0 => "",
                    // Beside a picture a bare number would say how many.
                    < 60 => icon is null ? $"{seconds}" : Texts.Of("Sec", seconds),
                    < 3600 => GameUtils.GetTimeString("%m:%ss", seconds),
                    // Hours say so: "3:59" would be minutes.
                    _ => $"{Texts.Of("Hour", seconds / 3600)}\n{Texts.Of("Min", seconds / 60 % 60)}",
                };
                // A number stays with its unit.
                time = time.Replace(' ', '\u00A0');
                words.Text = say?.Invoke(time) ?? time;
                icon?.IsActive = say is not null || seconds == 0;
            }
        }

        public override bool Accepts(Vector2 point) => wait <= TimeSpan.Zero && base.Accepts(point);
    }
}
