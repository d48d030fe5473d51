namespace Zestova.Game.Social;

/// <summary>Invites the player to sign in. The first time there is a reward for it.</summary>
[Template("Prefabs/PopupFaceBook")]
public sealed class UIPopupLoginFB : UIPopup
{
    internal const string Mark = PlayerPrefKey.RewardLoginFB;

    protected override Counters Above => Counters.Gems;

    internal static bool WasPaid => DataUtils.HasKey(Mark);

    /// <summary>Why to sign in. Nobody is promised a gift that he has had.</summary>
    internal static string Invitation => Texts.Of(WasPaid ? "Friends/LoginAgain" : "Friends/Login");

    // What the first time brings, side by side; nothing for whoever has had it.
    private static Row MakeReward()
    {
        var row = new Row { Gap = 12 };
        if (WasPaid) return row;
        row.Children.Add(Table.FBLogin.Value.Prizes.Select(static prize => new Picture("ui/row", 168, 78)
        {
            Children =
            {
                new Row
                {
                    Gap = 8, Y = 3,
                    Children =
                    {
                        new Picture(RewardCell.Icon(prize.Kind)).Within(48, 48),
                        new Label(RewardCell.Amount(prize.Kind, prize.Amount), Looks.Number, 90, 40) { Hugs = true },
                    },
                },
            },
        }));
        return row;
    }

    protected override Node Build()
    {
        return Panel.Around(
            Texts.Of("Friends/Title"), Close, new Column
            {
                Gap = 12,
                Children =
                {
                    new Picture("social/teammates"),
                    new Label(Invitation, Looks.Body with { Size = 26 }, 560, 40),
                    MakeReward(),
                    new Label(Texts.Of("Friends/StandIn"), Looks.Small with { Size = 20 }, 560, 30),
                },
            },
            new TextButton(Texts.Of("Profile/Connect"), "blue", 320, 96, LoginFB));
    }

    protected override void Enabled()
    {
        base.Enabled();
        EventManager.onAfterLoginEvent += OnLogin;
        Afterwards(() =>
        {
            EventManager.onAfterLoginEvent -= OnLogin;
            PlayerChange.GiveUpSignIn();
        });
    }

    private static void LoginFB()
    {
        if (!UINoInternetHandle.Stops()) PlayerChange.SignIn();
    }

    // Whoever brings his account from another computer has had the reward there. For him the game starts anew, without this window.
    private void OnLogin(bool result, bool loginCloud)
    {
        if (!result || !SocialPlatformManager.IsLoggedIn) return;
        HidePopup();
        if (WasPaid) return;
        DataUtils.SetString(Mark, "ok");
        BoxReward2020.Show(Rewards.Grant(Table.FBLogin.Value.Prizes, new("LoginFB") { Item = "Reward_LoginFB" }));
    }
}
