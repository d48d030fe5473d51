namespace Zestova.Game.Kit;

/// <summary>A bubble that shows for a few seconds what there is to win: <c>ReviewRewardMSB.Show(chest, row.Prizes)</c>.</summary>
[Template("Prefabs/ReviewReward")]
[Template("Prefabs/ReviewRewardFoodFest")]
[Template("Prefabs/ReviewRewardEvent")]
public sealed class ReviewRewardMSB : PopupBase, IUpdate
{
    private const float Seconds = 5, Moment = 0.5f, Tip = 39, StageEdge = 500;

    private static ReviewRewardMSB? instance;
    private static Prize[] next = [];

    private readonly Row parent = new("Rewards") { Gap = 22, Y = 6 };
    private readonly Picture board = new("ui/tooltip", 130, 82);
    private readonly Button bubble;
    private readonly double since = App.Clock.Real;
    private Node? about;

    public ReviewRewardMSB() => bubble = new Button(Hide) { Children = { board, parent } };

    /// <summary>The one on the screen, or null.</summary>
    public static ReviewRewardMSB? Instance => instance.Alive();

    /// <summary>
    /// Shows the bubble above something, and takes it away with the popup that this belongs to. One that is open makes room; a second tap on the same
    /// thing only takes it away.
    /// </summary>
    public static void Show(Node above, IEnumerable<Prize> prizes)
    {
        if (Instance is { } open)
        {
            // The second of two quick taps wanted what the first has brought.
            if (open.about == above && App.Clock.Real - open.since < Moment) return;
            open.Hide();
            if (open.about == above) return;
        }
        if (!Bubble.MakeRoom(static _ => false)) return;
        next = [.. prizes];
        UIController.Instance.InitReviewReward(above.StagePosition + new Vector2(0, (above.Height / 2) + 26));
        Instance?.about = above;
    }

    /// <summary>Adds a reward, by the number of its kind.</summary>
    public void CreateOneItem(int type, int number)
    {
        var kind = (REWARD_TYPE)type;
        var cell = new Row { Gap = 8, Children = { new Picture(RewardCell.Icon(kind)).Within(44, 40) } };
        if (kind != REWARD_TYPE.NoAds) cell.Children.Add(new Label(RewardCell.Amount(kind, number), Looks.Number with { Size = 24 }));
        parent.Children.Add(cell);
        Settle();
    }

    void IUpdate.Update(float seconds)
    {
        if (about is { IsAwake: false } or { IsLeaving: true }) Hide();
    }

    /// <summary>Empties it.</summary>
    public void ClearClone() => parent.Children.Clear();

    protected override void Created()
    {
        instance = this;
        Node.Order = 10;
        Node.Children.Add(bubble);
        foreach (var prize in next) CreateOneItem((int)prize.Kind, prize.Amount);
        next = [];
    }

    protected override void Enabled()
    {
        Node.Zoom = 0;
        Node.ScaleTo(1, 0.3f).Ease(Ease.OutBack).RealTime();
        After(Seconds, Hide);
    }

    protected override void Started() => Settle();

    // Its tip stays where it points; near the screen's edge the bubble lies to the left of it.
    private void Settle()
    {
        parent.Arrange();
        board.Width = MathF.Max(130, parent.Width + 52);
        bubble.Size = board.Size;
        var isLeft = Node.StagePosition.X + board.Width - Tip > StageEdge;
        board.Scale = new Vector2(isLeft ? -1 : 1, 1);
        bubble.Position = new Vector2(((board.Width / 2) - Tip) * (isLeft ? -1 : 1), board.Height / 2);
    }

    [State]
    private static void Example() => next = [(REWARD_TYPE.HeartIntiny, 60), (REWARD_TYPE.Gems, 10), (REWARD_TYPE.DoubleCoins, 2)];
}
