using System.Collections;

namespace Zestova.Game.Shift;

/// <summary>What the level asks for. It is read for two seconds or until a tap, then its icons fly into the top bar and the kitchen opens.</summary>
[Template("Prefabs/Goal")]
public sealed class GoalController : PopupBase
{
    // Nobody taps away what isn't there yet.
    private const float Arriving = 0.7f, Reading = 2.2f, Flight = 0.35f;

    private static GoalController? instance;
    private readonly Block imgBlack = new(0x901B1A3D) { Stretch = Edges.None, Opacity = 0 };
    private readonly Figure imgMC = new("people/host", "wave") { Position = new Vector2(-470, -20), Opacity = 0, Zoom = 1.15f };
    private readonly Picture imgBG = new("ui/panel", 620, 330) { Opacity = 0, Scale = new Vector2(1, 0.7f) };
    private readonly Column rows = new() { Gap = 10, Align = Spot.Left };
    private readonly List<(Picture Icon, EventName Landed)> icons = [];

    public static GoalController? Instance => instance.Alive();

    protected override void Created()
    {
        instance = this;
        Node.Stretch = Edges.None;
        Add(TopBar.GoalPicture, EventName.ScaleIcontyleTopbar, $"Gameplay/Goal_{GameSetting.GoalType.ToString().ToLowerInvariant()}", GameSetting.GOAL);
        Add(TopBar.ModePicture, EventName.ScaleIconModeTopbar, GameSetting.IsTimed ? "Gameplay/Goal_time" : "Gameplay/Goal_cus", GameSetting.CacheTarget);
        if (GameSetting.ConditionType != LEVEL_TYPE.NONE)
        {
            var term = GameSetting.ConditionType switch
            {
                LEVEL_TYPE.NO_RECYLE => "Gameplay/Goal_trash",
                LEVEL_TYPE.NO_BURN => "Gameplay/Goal_burn",
                _ => "Gameplay/Goal_cus_leave",
            };
            Add(TopBar.ConditionPicture, EventName.ScaleIconConditionTopbar, term, 0);
        }
        imgBG.Children.Add(rows);
        // Between two rows of 76, which are 10 apart.
        for (var i = 1; i < icons.Count; i++) imgBG.Children.Add(new Picture("ui/sum-line", 480, 8) { Y = ((icons.Count / 2f) - i) * 86 });
        Node.Children.Add([imgBlack, imgBG, imgMC]);
        Run(IEShowBG());
    }

    protected override void Disabled() => instance = null;

    private void Add(string picture, EventName landed, string term, int number)
    {
        var icon = new Picture(picture);
        var place = new Node("Icon") { Size = new Vector2(76), Children = { icon } };
        icons.Add((icon, landed));
        rows.Children.Add(new Row { Gap = 14, Opacity = 0, Children = { place, new Label(Texts.Of(term, number), Looks.Body with { Size = 34 }, 430, 70) { Align = 0, Hugs = true } } });
    }

    private IEnumerator IEShowBG()
    {
        AudioManage.instance.PlayGoalSoundOpen();
        imgBlack.FadeTo(1, 0.3f);
        imgMC.FadeTo(1, 0.3f);
        imgMC.MoveXTo(-400, 0.35f).Ease(Ease.OutBack);
        imgBG.FadeTo(1, 0.2f);
        imgBG.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        for (var i = 0; i < rows.Children.Count; i++)
        {
            rows.Children[i].FadeTo(1, 0.12f).Delay(0.2f + (0.12f * i));
            icons[i].Icon.ScaleThrough((0.6f, 0.2f + (0.12f * i)), (1.25f, 0.12f), (1, 0.12f));
        }
        yield return Arriving;
        var reading = Run(Read());
        Node.AddChild(new Blocker(reading.Stop) { Stretch = Edges.None });
        yield return reading;
        Fly();
        imgMC.MoveXTo(-470, 0.3f);
        imgMC.FadeTo(0, 0.25f);
        imgBG.FadeTo(0, 0.25f);
        imgBG.ScaleTo(new Vector2(1, 0.2f), 0.25f);
        imgBlack.FadeTo(0, 0.4f);
    }

    private static IEnumerator Read()
    {
        yield return Reading - Arriving;
    }

    private void Fly()
    {
        // Where there is no bar to land in, the shift begins all the same.
        if (TopBar.instance is not { } bar)
        {
            Land();
            return;
        }
        Picture[] targets = [bar.iconCoins, bar.IconTypeLevel, bar.iconFinish];
        for (var i = 0; i < icons.Count; i++)
        {
            var (icon, landed) = icons[i];
            var from = icon.StagePosition;
            Node.Children.Add(icon);
            icon.ScaleTo(0.9f, Flight);
            EffectController.Instance.MoveFood(icon, from, targets[i].StagePosition, Flight, () =>
            {
                icon.IsActive = false;
                EventDispatcher.Instance.Dispatch(landed);
                if (landed == EventName.ScaleIcontyleTopbar) Land();
            });
        }
    }

    private void Land()
    {
        AudioManage.instance.PlayGoalSoundFinish();
        GameManage.Instance?.LoadGame();
        After(0.3f, Hide);
    }

    [State]
    private static void Level() => ShiftRun.Load(1, 7, 1);
}
