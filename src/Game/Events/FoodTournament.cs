namespace Zestova.Game.Events;

/// <summary>The invitation to the tournament, with its prizes. Whoever has seen it takes part.</summary>
[Template("Prefab/FoodTournament")]
public sealed class FoodTournament : UIPopup
{
    private readonly TextButton btnPlay = new(Texts.Of("FoodFest/E_btn_Play"), "green", 400, 104) { Y = -202 };

    public static FoodTournament? Instance => Newest<FoodTournament>();

    /// <summary>The map goes on to the next level, also for whoever doesn't come from a shift.</summary>
    protected override void OnClose()
    {
        GameSetting.isFirstTimeLoginGame = false;
        if (GameSetting.Num_LevelsTmp == 0)
        {
            GameSetting.Num_LevelsTmp = GameData.OnGetLevel();
            ManageLevel.Instance?.isAutoShowLevel = true;
        }
        Closed = static () => UIMapHandle.Instance?.RefreshShowPopup();
        HidePopup();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        btnPlay.Tapped = () => NextJob.Go(this);
        Follow(static () => Tournament.Left > TimeSpan.Zero, isRunning => btnPlay.IsActive = isRunning);
        // The server may tell the prizes a moment after the tournament.
        var prizes = new Node("Prizes");
        prizes.Follow(static () => GameSetting.rewardInfos, _ =>
        {
            prizes.Children.Clear();
            prizes.Children.Add(
            [
                Winner(1, new Vector2(-140, -60), 161, 0.86f), Winner(2, new Vector2(-304.7f, -74), 119, 0.74f), Winner(3, new Vector2(24.7f, -76), 95, 0.7f),
                Others(4, 7, 106), Others(8, 20, -2),
            ]);
        });
        return new Panel(940, 610, Texts.Of("FoodTournament/Title"), Close)
        {
            Y = -24,
            Children =
            {
                new Label(Texts.Of("FoodTournament/Join"), Looks.Body with { Size = 26 }, 690, 40) { Y = 208 },
                new InfoButton(static () => UIController.Instance.InitPopupTutEvent()) { Position = new Vector2(404, 200) },
                new Picture("festive/podium", 570, 197) { Position = new Vector2(-140, -32) },
                prizes,
                new TimeCard(static () => Tournament.Left, 272, isOver: static () => Texts.Of("FoodTournament/Results")) { Position = new Vector2(290, -89) },
                btnPlay,
            },
        };
    }

    protected override void Enabled()
    {
        base.Enabled();
        Tournament.Join();
    }

    private static Node Winner(int rank, Vector2 place, float height, float size)
    {
        var gift = GameSetting.rewardInfos.Of(rank)!.Value;
        var box = new Button { Y = height, Size = new Vector2(160, 120) * size, Children = { new Picture(gift.Picture) { Zoom = size } } };
        box.Tapped = () => ReviewRewardMSB.Show(box, gift.Prizes);
        return new Node($"Rank{rank}")
        {
            Position = place,
            Children = { new Picture($"festive/rank-{rank}") { Children = { new Label($"{rank}", Looks.Number with { Size = 27 }) { Y = -2 } } }, box },
        };
    }

    private static Picture Others(int first, int last, float y)
    {
        var (picture, prizes) = GameSetting.rewardInfos.Of(first)!.Value;
        var row = new Row { Gap = 6, Position = new Vector2(36, -16) };
        foreach (var prize in prizes)
        {
            row.Children.Add(
            [
                new Picture(RewardCell.Icon(prize.Kind), 34, 34),
                new Label(RewardCell.Amount(prize.Kind, prize.Amount), Looks.Number with { Size = 22 }, 74, 30) { Hugs = true },
            ]);
        }
        row.Arrange();
        row.Zoom = MathF.Min(1, 162 / row.Width);
        return new Picture("ui/card", 272, 100)
        {
            Position = new Vector2(290, y),
            Children =
            {
                new Picture(picture, 66, 66) { X = -89, Y = 2 },
                new Label(Texts.Of("FoodTournament/Rank", ("rank", $"{first} – {last}")), Looks.Body with { Size = 22 }, 160, 30)
                {
                    Position = new Vector2(36, 24),
                },
                row,
            },
        };
    }

    [State]
    internal static void Example()
    {
        WorldMapScene.PlayedUpTo(40);
        var now = App.Clock.UtcNow;
        GameSetting.EventInfo = new EventTournamentInfo
        {
            id = 61,
            status = 1,
            max_user = 19,
            time_from = GameSetting.ConvertTimeToString(now.AddDays(-2)),
            time_to = GameSetting.ConvertTimeToString(now.AddDays(2.5)),
            time_show_to = GameSetting.ConvertTimeToString(now.AddDays(5)),
        };
        GameSetting.rewardInfos = new EventRewardInfo
        {
            id = 61,
            rank1 = """[{"type":15,"quantity":30},{"type":0,"quantity":120},{"type":9,"quantity":2}]""",
            rank2 = """[{"type":15,"quantity":20},{"type":0,"quantity":60}]""",
            rank3 = """[{"type":15,"quantity":15},{"type":0,"quantity":60}]""",
            rank_to7 = """[{"type":15,"quantity":8},{"type":0,"quantity":30}]""",
            rank_to20 = """[{"type":14,"quantity":300}]""",
        };
    }
}
