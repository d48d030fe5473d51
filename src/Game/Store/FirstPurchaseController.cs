namespace Zestova.Game.Store;

/// <summary>
/// A gift for the first purchase, in three steps: an invitation to the store, a letter with the player's own code, and the gift itself.
/// </summary>
[Template("Prefabs/FirstPurchaseEvent")]
public sealed class FirstPurchaseController : UIPopup
{
    // The map opens this window by itself from this level on.
    internal const int FirstLevel = 10;

    private const string Letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ", Term = "First Purchase Event/FPE";

    private int shown;

    private static DataCurrency Player => DataManager.m_DataCurrency;

    private static Prize[] Gifts => [.. Table.FirstPurchaseEvent.Value.SelectMany(static row => row.Prizes)];

    /// <summary>1 before the first purchase, 2 until the letter was written, then 3. While the game has no address, nobody has to write.</summary>
    private static int Step => Player.TotalPurchases <= 0 ? 1 : Player.FPE_CONFIRM.Length == 0 && Letter.Length > 0 ? 2 : 3;

    // Only the last step has gifts that fly to their counters.
    protected override Counters Above => Step == 3 ? MiniTopbar.For(Gifts) : Counters.None;

    protected override void OnClose()
    {
        base.OnClose();
        GameSetting.showAdsInterOnce(ref GameSetting.iapFPE, "Ads inter FirstOurchaseEvent");
    }

    // Whoever has bought something meanwhile finds his gift.
    protected override void Enabled()
    {
        base.Enabled();
        this.Listen(EventName.DestroyPopup, () => After(0, ShowNextStep));
    }

    protected override Node Build()
    {
        if (Player.FPE_CODE.Length == 0) Player.FPE_CODE = string.Concat(Enumerable.Range(0, 4).Select(static _ => Letters[App.Random.Next(Letters.Length)]));
        var (step, gifts) = (shown = Step, Gifts);
        var (stage, picture, color) = step switch
        {
            1 => ("green", "store/pack-first", "green"),
            2 => ("blue", "festive/envelope", "blue"),
            _ => ("gold", "festive/box-3", "green"),
        };
        var ground = new Picture($"store/stage-{stage}-low", 450, 180)
        {
            Children = { new Picture(picture) { Y = step == 2 ? 24 : 8 }.Within(250, step == 2 ? 118 : 172) },
        };
        if (step == 2)
        {
            ground.Children.Add(new Picture("ui/field", 170, 54)
            {
                Y = -58, Children = { new Label(Player.FPE_CODE, Looks.Body with { Size = 34 }) },
            });
        }
        object told = step == 1 ? gifts.FirstOrDefault().Amount : Player.FPE_CODE;
        return Panel.Around(
            Texts.Of($"{Term}{step}_Title"), Close,
            new Column
            {
                Gap = 10,
                Children =
                {
                    ground, new Label(Texts.Of($"{Term}{step}_Content", told), Looks.Body with { Size = 23 }, 500, 62),
                    PackLook.Line(gifts, 500, 104),
                },
            },
            new TextButton(Texts.Of($"{Term}{step}_Btn_{(step == 1 ? "Go" : "Claim")}"), color, 330, 86, step switch
            {
                1 => ClickBtnGo,
                2 => ClickbtnConfirm,
                _ => ClickbtnClaim,
            }));
    }

    private void ShowNextStep()
    {
        if (shown != Step && InFront == this) Reopen(static back => back());
    }

    /// <summary>To the store, and back here.</summary>
    private void ClickBtnGo() => Reopen(static back => StoreDoor.Open(TAB_IAP.BUNDLES, back));

    private void ClickbtnConfirm()
    {
        // The letter is on its way.
        if (Player.FPE_CONFIRM.Length > 0) return;
        if (!GameConstan.HasInternet())
        {
            UIMapHandle.Instance?.OnInitUINoInternet(isFPE: true);
            return;
        }
        Device.OpenLink(Letter);
        Player.FPE_CONFIRM = "1";
        this.InvokeSafe(() => Reopen(static back => back()), 1);
    }

    private void ClickbtnClaim()
    {
        if (Player.FPE_CLAIM == "1") return;
        var (gems, boosters) = (GameConstan.GetGem(), Player.TotalBoost());
        var icons = BG.FindAll<PrizeIcon>().Zip(Gifts).ToArray();
        OnItsWay.Add(Node, Rewards.Grant(Gifts, "Reward_FPE"));
        Player.FPE_CLAIM = "1";
        MyFirebaseTracking.TrackClaimFPE(new Change(gems, GameConstan.GetGem() - gems), new Change(boosters, Player.TotalBoost() - boosters));
        foreach (var (icon, gift) in icons) ItemRewardPopup.FlyCopy(icon.FindFirst<Picture>()!, gift.Kind);
        // A single gift is drawn large, without an icon that could fly.
        if (icons.Length == 0) OnItsWay.Land(Node);
        FadeAndHide();
    }

    /// <summary>Closes, and comes back with its next step after something else.</summary>
    private void Reopen(Action<Action> between)
    {
        // The player may have closed it while his letter was on its way.
        if (IsClosing) return;
        var closed = Closed;
        Closed = () => between(() =>
        {
            UIController.Instance.InitFirstPurchaseEvent();
            Newest<FirstPurchaseController>()?.Closed += closed;
        });
        HidePopup();
    }

    /// <summary>What the player sends; nothing while the game has no address.</summary>
    private static string Letter => Feedback.To($"Confirm Rewards - {Device.Platform}",
        $"Dear Chef!\n\nYou have made your first purchase in Zestova successfully.\nAs a thank you, we'd love to give you a special code '{Player.FPE_CODE}'.\n"
        + "Please send this mail to confirm the code and unlock the rewards in Zestova.\n\nThank you and keep enjoying the game.\n\n"
        + $"[Your id:]{DataLoginUtils.SyncUserId}\n[User:]{Player.TypeUser}\n[Platform:]{Device.Platform}");

    [State]
    private static void Example()
    {
        OfferStates.Prepare();
        Player.FPE_CODE = "K7B2";
    }

    [State("code")]
    private static void Code() => (Player.TotalPurchases, GameConstan.MailSupport) = (2, "chef@zestova.example");

    [State("gift")]
    private static void Gift() => (Player.TotalPurchases, Player.FPE_CONFIRM) = (2, "1");
}
