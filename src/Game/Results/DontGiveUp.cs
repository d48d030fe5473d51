namespace Zestova.Game.Results;

/// <summary>Somebody is about to give up a shift: shows what would be lost with it. The offer to go on stays open below.</summary>
[Template("Prefabs/DontGiveUp")]
public class DontGiveUp : UIPopup
{
    private readonly Node stakes = new("Stakes");

    private protected static bool CostsLife => !GameSetting.CheckImmortalHeart();

    /// <summary>Opens the warning if there is anything else to lose than a life. False when there is nothing.</summary>
    public static bool Ask()
    {
        Stake[] all = [.. EventPoints.AtStake];
        if (all.Length > 0) UIController.Instance.Show(all is [var only] ? only.Warning : nameof(UIController.InitDontGiveUp));
        return all.Length > 0;
    }

    /// <summary>Back to the offer.</summary>
    public void KeepPlay() => HidePopup();

    protected override void OnClose() => KeepPlay();

    // Unlimited lives and events may end while the player thinks about it.
    protected override void Created()
    {
        base.Created();
        Follow(static () => (CostsLife, string.Join(' ', EventPoints.AtStake)), _ =>
        {
            stakes.Children.Clear();
            stakes.Children.Add(Content());
        });
    }

    protected override Node Build() => new Panel(660, 470, Texts.Of("DontGiveUp/Title"), board: LevelScreen.Board)
    {
        Children =
        {
            stakes,
            new Row
            {
                Y = -132, Gap = 12,
                Children =
                {
                    new TextButton(Texts.Of("DontGiveUp/GiveUp"), "red", 230, 100, GiveUp),
                    new TextButton(Texts.Of("DontGiveUp/Keep"), "green", 320, 100, KeepPlay),
                },
            },
        },
    };

    protected virtual Node Content()
    {
        var row = new Row { Y = 22, Gap = 12 };
        if (CostsLife) row.Children.Add(Card(new Stake("ui/icons/heart", "Lives/One", 1)));
        row.Children.Add(EventPoints.AtStake.Select(Card));
        row.Arrange();
        row.Zoom = MathF.Min(1, 564 / row.Width);
        return new Node { Children = { new Label(Texts.Of("DontGiveUp/Content"), LevelScreen.BoardText, 540, 50) { Y = 120 }, row } };
    }

    private static Node Card(Stake stake) => new Picture("ui/card", 220, 140)
    {
        Children =
        {
            new Row { Gap = 10, Y = 18, Children = { new Picture(stake.Icon).Within(68, 68), new Label($"{stake.Points}", Looks.Number with { Size = 38 }) } },
            new Label(Texts.Of(stake.Name), Looks.Body with { Size = 20 }, 200, 30) { Y = -42 },
        },
    };

    private void GiveUp()
    {
        // A life is a price, too.
        if (StoreDoor.IgnoresTap()) return;
        HidePopup();
        ContinueOffer.Open?.GiveUp();
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        DataManager.GetDataWorld(1).UnlockState = 40;
        (GameSetting.EventInfo.id, GameSetting.EventInfo.status, GameSetting.ScorePlus) = (7, 1, 24);
        GameSetting.EventInfo.time_to = GameSetting.ConvertTimeToString(App.Clock.UtcNow.AddDays(1));
        Tournament.Join();
    }

    [State("festival")]
    internal static void AlsoFestival()
    {
        DataManager.GetDataModel().dataSeasonPass.SSP_TIME_START = GameSetting.ConvertTimeToString(App.Clock.UtcNow);
        GameSetting.OpenFoodFest = 1;
        Festival.End.Start();
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, 8);
    }

    [State("super hard")]
    private static void SuperHard() => GameSetting.isSuperHard = true;
}

/// <summary>The same where only points of the festival are at stake.</summary>
[Template("Prefabs/DontGiveUpFF")]
public sealed class DontGiveUpFF : DontGiveUp
{
    protected override Node Content() => new Row
    {
        Y = 46, Gap = 36,
        Children =
        {
            new Picture("festive/parcel-1", 150, 150),
            new Picture("ui/card", 370, 190)
            {
                Children =
                {
                    new Column
                    {
                        Gap = 6,
                        Children =
                        {
                            new Label(Texts.Of("DontGiveUp/Festival"), Looks.Body, 340, 110),
                            new Row
                            {
                                Gap = 8,
                                IsActive = CostsLife,
                                Children = { new Picture("ui/icons/heart", 48, 48), new Label("-1", Looks.Number with { Size = 34 }) },
                            },
                        },
                    },
                },
            },
        },
    };
}
