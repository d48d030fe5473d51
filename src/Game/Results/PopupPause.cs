namespace Zestova.Game.Results;

/// <summary>A question about lives: before one is lost, or when none is left.</summary>
public abstract class PopupPause : UIPopup
{
    /// <param name="buttons">The way out on the left, the way on on the right.</param>
    protected static Panel Ask(string title, Node picture, Node words, Action close, params Node[] buttons) => new(700, 500, title, close, LevelScreen.Board)
    {
        Children =
        {
            new Label(LevelScreen.Title(), LevelScreen.BoardText, 400, 34) { Y = 174 },
            picture.At(Spot.Center, -170, 52),
            new Picture("ui/card", 320, 200) { Position = new Vector2(138, 52), Children = { words } },
            // Above the place of "Try again": whoever taps there without a look pays nothing.
            new Row { Y = -124, Gap = 12, Children = { buttons } },
        },
    };
}

/// <summary>Leaving the kitchen in the middle of a shift: that costs a life.</summary>
[Template("UI/Gameplay/WarningPause")]
public sealed class WarningPause : PopupPause
{
    private readonly Picture free = new("ui/icons/heart-infinite", 170, 170);
    private readonly Picture life = new("ui/icons/heart", 143, 143);
    private readonly Label price = new("", Looks.Body with { Size = 30 }, 280, 150);
    private readonly Row stakes = new() { Y = -62, Gap = 8 };

    // A tap opens it, and the next one would leave.
    protected override float Shield => Glance;

    protected override void OnClose() => btnNo();

    protected override Node Build() => Ask(
        Texts.Of("Quit/Title"), new Node("Price") { Children = { free, life } }, new Node("Words") { Children = { price, stakes } }, Close,
        new TextButton(Texts.Of("Pause/Leave"), "red", 230, 104, btnYes) { Children = { PauseGameControll.Price(new Vector2(0, 60)) } },
        new TextButton(Texts.Of("Quit/Stay"), "green", 330, 104, btnNo));

    protected override void Created()
    {
        base.Created();
        // Unlimited lives and events may end while the player thinks about it.
        Follow(GameSetting.CheckImmortalHeart, isFree =>
        {
            (free.IsActive, life.IsActive) = (isFree, !isFree);
            price.Text = Texts.Of(isFree ? "Quit/Free" : "Quit/Content");
        });
        Follow(static () => string.Join(' ', EventPoints.AtStake), _ => ShowStakes());
    }

    private void ShowStakes()
    {
        stakes.Children.Clear();
        Stake[] all = [.. EventPoints.AtStake];
        (price.Y, price.Height) = all.Length > 0 ? (28, 104) : (0, 150);
        foreach (var (icon, _, points) in all)
            stakes.Children.Add([new Picture(icon).Within(46, 46), new Label($"-{points}", Looks.Number with { Size = 30 })]);
        // There is room for one name.
        if (all is [var only]) stakes.Children.Add(new Label(Texts.Of(only.Name), Looks.Body with { Size = 20 }, 150, 30) { Hugs = true });
    }

    private void btnYes()
    {
        // A life is a price, too, and so are boosters and an event's points. Whoever loses nothing needn't look first.
        if ((!GameSetting.CheckImmortalHeart() || BoosterRow.Spent.Any() || EventPoints.AtStake.Any()) && StoreDoor.IgnoresTap()) return;
        HidePopup();
        PauseGameControll.BackWorldMap();
    }

    private void btnNo()
    {
        HidePopup();
        Templates.Create("UI/Gameplay/GamePause", Node.Parent!);
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, GameSetting.Num_Levels) = (1, 12);

    [State("infinite lives")]
    private static void Infinite() => GameConstan.AddInfinityHeart(30);

    [State("booster")]
    private static void AlsoBooster() => GameSetting.isDoubleCoin = true;

    [State("festival")]
    private static void AlsoFestival()
    {
        DataManager.GetDataWorld(1).UnlockState = 40;
        DontGiveUp.AlsoFestival();
    }
}

/// <summary>Another try without a life left: one can be bought.</summary>
[Template("UI/Gameplay/WarningReply")]
public sealed class WarningReply : PopupPause
{
    protected override void OnClose() => btnNoLost();

    protected override Counters Above => Counters.Gems | Counters.Lives;

    protected override Node Build() => Ask(
        Texts.Of("Lives/None"),
        new Picture("ui/heart-tired") { Components = { new AnimationsMapButon() } },
        new NextLife(),
        Close,
        new TextButton(Texts.Of("Lose/Map"), "blue", 220, 116, btnNoLost),
        TileButton.Price(Texts.Of("Lives/PlusOne"), "ui/icons/gem", $"{GameSetting.priceBuyHeart}", "green", 340, 116, btnYesLost));

    protected override void Created()
    {
        base.Created();
        // A life that has grown back or was bought in the store needs no gems: the player is asked again whether to cook.
        Follow(static () => GameSetting.HasLife, hasLife =>
        {
            if (hasLife) HidePopup();
        });
    }

    private void btnYesLost()
    {
        if (!StoreDoor.Pay(GameSetting.priceBuyHeart, "BuyHeart", "Popup_Pause", "Popup_Pause")) return;
        GameConstan.AddHeart(1, "PauseGame");
        Play();
    }

    private void btnNoLost()
    {
        HidePopup();
        GameLost.Instance?.BackMap();
    }

    private void Play()
    {
        HidePopup();
        GameLost.Instance?.ReplayGameLose();
    }

    [State]
    private static void Example()
    {
        (GameSetting.IDWorldMap, GameSetting.Num_Levels) = (1, 12);
        DataManager.m_DataCurrency.TimeHeartInfinity = "";
        GameConstan.AddHeart(-GameConstan.maxHeart, "");
    }
}
