namespace Zestova.Game.Gallery;

/// <summary>Motions that a picture can carry, each at work: put one into its <c>Components</c>.</summary>
[Template("Gallery/MotionSheet")]
public sealed class MotionSheet : Component
{
    private const int Across = 7;

    protected override void Created()
    {
        Beat[] beats =
        [
            new AnimationButtonScale(), new AnimationButtonScale { Gift = true }, new AnimationsMapButon(), new UIAvatarAnimation(), new ZoomBtn(),
            new CircleEffect(), new UIBubbleAnimation(), new AnimationTutEvent(), new StatePopupAnimation(),
            new AnimationDailyBonus(), new AnimBoostGP(), new AnimFoodBarWait(), new PlayPoin(), new PlayPoin2(), new DiskFoodAnim(),
            new ScaleBoxGroupIAP(), new WatchVideoBubble(),
        ];
        Node.Children.Add(
        [
            new Panel(1130, 640),
            // One that drifts, held on a grid: it goes in steps.
            Drifting(),
            new Grid { Columns = Across, Gap = new Vector2(8, 6), Children = { beats.Select(Show) } },
        ]);
    }

    private static Node Show(Beat beat) => new Picture("ui/row", 142, 182)
    {
        Children =
        {
            new Node
            {
                Y = 20,
                Children = { beat is PlayPoin2 or DiskFoodAnim ? Three(beat) : new Picture("ui/icons/boost_10", 84, 84) { Components = { beat } } },
            },
            new Label(beat.GetType().Name, Looks.Small, 130, 30) { Anchor = Spot.Bottom, Y = 26 },
        },
    };

    private static Node Three(Beat beat) => new()
    {
        Components = { beat },
        Children = { Enumerable.Range(-1, 3).Select(static i => new Picture("ui/icons/boost_10", 44, 44) { X = i * 44 }) },
    };

    private static Node Drifting()
    {
        var drifting = new Node("Drifting")
        {
            Components = { new AutoSnap(new Vector2(36, 0)) },
            Children = { new Picture("ui/icons/coin", 30, 30) },
            Position = new Vector2(-420, -300),
        };
        drifting.MoveXTo(420, 12).Ease(Ease.Linear);
        return drifting;
    }
}
