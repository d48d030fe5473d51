namespace Zestova.Game.Events;

/// <summary>A won level has brought a point for the food festival: rises at the lower edge, counts, and goes away by itself.</summary>
[Template("Prefab/FoodFestNotice")]
public sealed class FoodFestNotice : Component
{
    private const float InView = 62, OutOfView = -70;

    protected override void Created()
    {
        var score = Festival.Score;
        var target = Festival.Boxes.FirstOrDefault(box => score <= box.Points) ?? Festival.Boxes.LastOrDefault();
        var goal = Math.Max(1, target?.Points ?? 1);
        var bar = new LoadingBar(236) { X = -14, Progress = (score - 1f) / goal, Text = $"{score - 1}/{goal}" };
        Node.Stretch = Edges.None;
        Node.Order = 30;
        var card = Node.AddChild(new Picture("ui/row", 380, 92)
        {
            Anchor = Spot.Bottom,
            Position = new Vector2(-420, OutOfView),
            Children =
            {
                new Picture("ui/icons/star", 60, 60) { X = -154, Y = 2 },
                bar,
                new Picture(target?.Picture ?? "festive/box-1", 72, 68) { X = 146, Y = 4 },
            },
        });
        card.MoveYTo(InView, 0.4f).Delay(1).Ease(Ease.OutBack).RealTime().Then(() => bar.Animate(0.5f, part =>
        {
            bar.Progress = (score - 1 + part) / goal;
            bar.Text = $"{score}/{goal}";
        }).RealTime().Then(() => card.MoveYTo(OutOfView, 0.35f).Delay(1).RealTime().Then(Node.Destroy)));
    }

    [State]
    private static void Example()
    {
        ConnectDB.LoadDataGame();
        DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, 8);
    }

    [State("box reached")]
    private static void Reached() => DataUtils.SetInt(PlayerPrefKey.SCORE_FOODFEST, Festival.Boxes[0].Points);
}
