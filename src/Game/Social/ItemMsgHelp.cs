namespace Zestova.Game.Social;

/// <summary>Somebody needs something: how much help has come, and the button to give some.</summary>
public abstract class ItemMsgHelp : MessageItemBase
{
    protected ItemMsgHelp(MessageData data, string text, string icon, int needed, Action<int> help) : base(data)
    {
        var bar = new LoadingBar(210)
        {
            Position = new Vector2(86, 0), Zoom = 0.9f,
            Progress = data.accepted_number / (float)needed, Text = $"{data.accepted_number}/{needed}",
        };
        bar.Children.Add(new Picture(icon) { X = -104 }.Within(56, 56));
        // The other side has the bubble's tip.
        var left = IsOwn ? 20 : 34;
        var bubble = new Picture(IsOwn ? "social/talk-own" : "social/talk", WideBubble, 80)
        {
            Children =
            {
                new Label(data.fullname, Author, 280, 26) { Align = 0, Corner = Spot.Left, Position = new Vector2(left, 18) },
                new Label(text, Text with { Size = 22 }, 290, 32) { Align = 0, Corner = Spot.Left, Position = new Vector2(left, -12) },
                bar,
            },
        };
        if (CanHelp(needed))
        {
            var button = new TextButton(Texts.Of("Social/GiveHelp"), "green", 176, 66, null, "social/help") { Corner = Spot.Right, X = -14 };
            button.Tapped = () =>
            {
                if (!ChatInput.CanTalk(button)) return;
                // Until the answer changes the row: one tap is one help.
                button.IsEnabled = false;
                help(data.request_id);
                After(3, () => button.IsEnabled = true);
            };
            bubble.Children.Add(button);
        }
        Say(bubble);
    }

    private bool CanHelp(int needed) =>
        !IsOwn && data.accepted_number < needed
        && data.GetExpiredTime() > TimeUtils.GetStableServerTime()
        && !data.ParseAcceptedUsers().Contains($"{DataLoginUtils.SyncUserId}");
}

/// <summary>Somebody needs lives: three team mates fill the request.</summary>
public sealed class ItemMsgHeart(MessageData data) : ItemMsgHelp(
    data, Texts.Of("Social/NeedLives"), "ui/icons/heart", 3, static id => GameSocketManager.Instance?.AcceptRequestHeart(id));

/// <summary>Somebody needs a booster: one is enough.</summary>
public sealed class ItemMsgBoost(MessageData data) : ItemMsgHelp(
    data, Texts.Of("Social/NeedBooster"), RewardCell.Icon((REWARD_TYPE)data.object_type), 1, static id => GameSocketManager.Instance?.AcceptRequestBoost(id));
