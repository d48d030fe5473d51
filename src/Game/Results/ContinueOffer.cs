namespace Zestova.Game.Results;

/// <summary>
/// A shift that is as good as lost can go on: with a booster of the player's own, with one for gems, or a few times a day with a video.
/// Whoever closes the offer is warned first if an event's points are at stake.
/// </summary>
public abstract class ContinueOffer : UIPopup
{
    /// <summary>Seconds until a cook in a hurry has seen that the shift stands still.</summary>
    internal const float QuickHands = 0.7f;

    // Seconds that a finger rests before it has seen the offer, and after which taps on its buttons no longer prolong that.
    private const float Rested = 1, Longest = 2;

    private readonly Node buttons = new("Buttons") { Y = -142 };

    /// <summary>Stands above the buttons.</summary>
    protected Label Question { get; } = new("", LevelScreen.BoardText, 600, 36) { Y = -34 };

    /// <summary>The offer on the screen, or null.</summary>
    public static ContinueOffer? Open => Newest<ContinueOffer>();

    /// <summary>The booster that lets the shift go on.</summary>
    protected abstract int BoosterNumber { get; }

    /// <summary>The video that pays for it.</summary>
    protected abstract VideoOffer Video { get; }

    /// <summary>What the log says when gems pay for it: kind, place and detail.</summary>
    protected abstract (string Type, string Place, string Detail) Spent { get; }

    /// <summary>Why the shift is lost when nothing saves it.</summary>
    protected abstract int Loss { get; }

    /// <summary>What a video brings, on its button.</summary>
    protected abstract string VideoReward { get; }

    private int Owned => BoosterRow.Owned(BoosterNumber);

    private int Price => Table.BoostShop[BoosterNumber].PriceBoost;

    protected override Counters Above => Counters.Gems;

    protected override float Shield => QuickHands;

    protected override void OnClose()
    {
        if (!DontGiveUp.Ask() && !StoreDoor.IgnoresTap()) GiveUp();
    }

    /// <summary>The shift is lost after all.</summary>
    public void GiveUp()
    {
        HidePopup();
        IShift.Now?.InitGameLose(Loss);
    }

    /// <summary>Goes on with one of the player's own boosters.</summary>
    public void OnClickUseBoostItem()
    {
        if (Owned > 0 && !StoreDoor.IgnoresTap()) UseBoostItem();
    }

    /// <summary>A lesson about the offer brings the booster that it uses.</summary>
    public void TakeGift() => Rewards.Grant((REWARD_TYPE)BoosterNumber, 1, "Tutorial_Continue");

    /// <summary>The same as a tap on the button, for a lesson.</summary>
    public void UseBoostItem()
    {
        BoosterRow.Spend(BoosterNumber);
        OnUseBoost();
    }

    /// <summary>The board of all offers.</summary>
    /// <param name="gain">On the card: what the booster brings.</param>
    /// <param name="state">Beside it: how the shift stands.</param>
    protected Panel Board(string title, Node[] gain, params Node[] state) => new(700, 570, title, Close, LevelScreen.Board)
    {
        Y = -36,
        Children = { state, new Picture("ui/card", 292, 190) { Position = new Vector2(152, 90), Children = { gain } }, Question },
    };

    /// <summary>Lets the shift go on.</summary>
    protected abstract void GoOn(bool isByVideo);

    /// <summary>Whether a booster that a video brings counts as used, like the player's own.</summary>
    protected virtual bool CountsVideos => false;

    /// <summary>A booster was used: for achievements and the log.</summary>
    protected abstract void Count();

    protected override void Created()
    {
        base.Created();
        buttons.Add(new TutorialTarget(BoosterNumber == Booster.SecondChance ? PosTarget.ButtonNSC : PosTarget.ButtonNeedMore));
        BG.Children.Add(buttons);
        // The booster may have been bought in the store.
        Follow(() => (Owned, Video.IsOpen), ShowButtons);
        RestWhenUncovered(QuickHands);
        // Whoever still taps plates hasn't looked up.
        var end = App.Clock.Real + Longest;
        Follow(static () => App.Stage.Input.LastTouch, _ =>
        {
            if (IsResting && (App.Clock.Real < end || !IsOnButton)) Rest(Rested);
        });
    }

    private bool IsOnButton => Node.FindAll<Button>().Any(static button => button.Covers(button.FromStage(App.Stage.Input.Pointer)));

    private void ShowButtons((int Owned, bool HasVideo) now)
    {
        buttons.Children.Clear();
        if (now.Owned > 0)
        {
            buttons.Children.Add(new TextButton(Texts.Of("DontGiveUp/Keep"), "green", 400, 112, OnClickUseBoostItem, $"ui/icons/boost_{BoosterNumber}")
            {
                Children = { new Tag($"x{now.Owned}") { Anchor = Spot.TopRight, Position = new Vector2(-40, -2) } },
            });
            return;
        }
        const float Wide = 292, High = 152;
        var row = new Row
        {
            Gap = 12,
            Children = { TileButton.Price(Texts.Of("DontGiveUp/Keep"), "ui/icons/gem", $"{Price}", "green", Wide, High, onClickBuy1Button) },
        };
        if (now.HasVideo) row.Children.Add(TileButton.Price(Texts.Of("watch"), "ui/video", VideoReward, "yellow", Wide, High, WatchAds));
        buttons.Children.Add(row);
    }

    private void onClickBuy1Button()
    {
        if (!StoreDoor.Pay(Price, Spent.Type, Spent.Place, Spent.Detail)) return;
        Track();
        OnUseBoost();
    }

    private void WatchAds() => Video.Watch(_ =>
    {
        // An offer that is gone has no shift any more that could go on.
        if (IsDestroyed || IsClosing) return;
        if (CountsVideos) CountUse();
        Continue(isByVideo: true);
    });

    private void OnUseBoost()
    {
        CountUse();
        Continue(isByVideo: false);
    }

    private void CountUse()
    {
        GameManage.CountBooster(BoosterNumber);
        MyFirebaseTracking.UseBoost(BoosterNumber);
        Count();
    }

    private void Continue(bool isByVideo)
    {
        HidePopup();
        GoOn(isByVideo);
    }

    private void Track()
    {
        MyFirebaseTracking.SpendCurrencyBoost(
            $"{GameSetting.STATUSGAME}", MyFirebaseTracking.PlayedLevel(GameSetting.Num_Levels), $"{(REWARD_TYPE)BoosterNumber}",
            new Change(Owned, 1), new Change(GameConstan.GetGem() + Price, -Price), is_use: true);
    }
}
