using Zestova.Game.Tests.Server;
using Zestova.GameServer;

namespace Zestova.Game.Tests.Social;

/// <summary>Nobody else plays, and the player isn't alone all the same.</summary>
public sealed class LonePlayerTest : ServedTest
{
    protected override ServerOptions Options => new() { Time = Time };

    [Fact]
    public async Task WhoJoinsATeamIsGreetedAskedAndHelpedTheSameEvening()
    {
        await Play("Ann");
        DataManager.m_DataCurrency.TotalStars = 60;
        UIController.Instance.InitPopupUISocial();
        Step(1);
        UISocialHandle.Instance!.UpdateUI(SocialTab.Find);
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemTeamJoin>() is not null);
        App.Stage.Root.FindFirst<ItemTeamJoin>()!.Tap();
        await WaitUntil(static () => ButtonOf("Social/Join") is not null);
        ButtonOf("Social/Join")!.Tap();
        await WaitUntil(static () => ChatController.instance is not null && GameSocketManager.Instance!.IsOpen);
        GameSocketManager.Instance!.SendRequestHearts();
        await WaitUntil(static () => App.Stage.Root.FindFirst<ItemMsgHeart>() is not null);

        // Three hours, ten minutes at a time; each time the answers of the server are waited for, however busy the computer is.
        var (isGreeted, isAsked, chats, mails) = (false, false, 0, 0);
        EventManager.onGetChatCurrentMsgEvent += _ => chats++;
        EventManager.onMailEvent += () => mails++;
        for (var minutes = 0; minutes < 180 && !(isGreeted && isAsked && IsHelped()); minutes += 10)
        {
            Time.Advance(TimeSpan.FromMinutes(10));
            // The leap has cost the connection.
            await WaitUntil(static () => GameSocketManager.Instance!.IsOpen);
            var (chat, mail) = (chats, mails);
            GameSocketManager.Instance!.EmitTeamGetCurrentMsg();
            Mails.Load();
            await WaitUntil(() => chats > chat && mails > mail);
            Step(0.5f);
            var others = App.Stage.Root.FindAll<MessageItemBase>()
                .Select(static row => row.data)
                .Where(static row => row.user_id != DataLoginUtils.SyncUserId)
                .ToList();
            isGreeted |= others.Exists(static row => row.request_type == -1);
            isAsked |= others.Exists(static row => row.request_type is 0 or 1);
        }
        Assert.Equal((true, true, true), (isGreeted, isAsked, IsHelped()));
    }

    private static bool IsHelped() => GameSetting.datas?.Exists(static letter => letter.IsLives) == true;
}
