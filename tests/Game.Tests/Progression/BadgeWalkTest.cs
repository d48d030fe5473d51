namespace Zestova.Game.Tests.Progression;

/// <summary>
/// A curious player comes to the map on a day on which everything waits, follows each badge, and taps whatever can be tapped behind it, what he
/// has tried least first; now and then he goes back to the map. The badge has to be gone in the end. New badges are walked without a line here.
/// </summary>
public sealed class BadgeWalkTest : GameTest
{
    private const int MostTaps = 200, TapsUntilBack = 20;

    [Fact]
    public void EveryBadgeLeadsToWhatWaitsAndIsGoneAfterwards()
    {
        Restart(Folder);
        WorldMapScene.LivelyDay(60);
        // What the screens explain the first time would keep the taps for itself.
        MoreTutorialBase.SkipAll();
        DailyTasks.CheckDay();
        foreach (var task in DailyTasks.List().Take(2)) DataUtils.SetInt(PlayerPrefKey.SCORE_TASK + task.idTask, task.Goal);
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Table.FoodFest.Value.Point1);
        OpenMap();
        var names = Buttons.Where(static button => button.HasBadge).Select(static button => button.Line.Name).ToArray();
        Assert.Contains("mail", names);
        // The menu's badge counts what lies in it.
        Assert.All(names.OrderBy(static name => name == "menu"), Walk);
    }

    private static IEnumerable<RoundButton> Buttons => App.Stage.Root.FindAll<RoundButton>().Where(static button => button.IsActive);

    private void OpenMap()
    {
        Services.Add(new SkeletonIRVExample());
        FakeServer.Answer("email_user_read");
        Scenes.Open(GameConstan.id_map1);
        Step(2);
    }

    private void Walk(string name)
    {
        var tried = new Dictionary<string, int>();
        for (var taps = 0; taps < MostTaps; taps++)
        {
            if (taps % TapsUntilBack == 0 || ManageLevel.Instance is null) GoBack();
            if (UIController.Instance.Newest is null)
            {
                if (Buttons.FirstOrDefault(button => button.Line.Name == name) is not { HasBadge: true } button) return;
                Tap(button, 1.5f);
            }
            if (TutorialManage.Instance?.AskedFor is { } place)
            {
                App.Stage.Input.Tap(place);
            }
            else if (Reachable()
                .Where(static node => node is not (RoundButton or CurrencyBar or Button { Face.Source: "ui/close" }))
                .MinBy(node => tried.GetValueOrDefault(Look(node))) is { } next)
            {
                tried[Look(next)] = tried.GetValueOrDefault(Look(next)) + 1;
                App.Stage.Input.Tap(Middle(next));
            }
            Step(1);
        }
        Assert.Fail($"The badge of \"{name}\" is still there. Tried: {string.Join(", ", tried.Select(static pair => $"{pair.Value} x {pair.Key}"))}");
    }

    private void GoBack()
    {
        if (ManageLevel.Instance is null)
        {
            // Something led away from the map: the game is closed there, and begins on the map again. The letters are still in the box.
            var letters = GameSetting.datas;
            Restart(Folder);
            GameSetting.datas = letters;
            OpenMap();
        }
        for (var i = 0; i < 30 && UIController.Instance.Newest is not null; i++)
        {
            // What can't be left now asks for something first.
            if (TutorialManage.Instance?.AskedFor is { } place) App.Stage.Input.Tap(place);
            else if (i % 4 == 3 && Reachable().LastOrDefault() is { } last) App.Stage.Input.Tap(Middle(last));
            else App.Stage.Input.Press(Key.Escape);
            Step(1);
        }
    }

    private static string Look(Node node) =>
        $"{(node as Button)?.Face?.Source} {string.Join(' ', node.FindAll<Label>().Select(static label => label.Text))} {node.Position}";
}
