namespace Zestova.Game.Social;

/// <summary>The boosters that a team can be asked for.</summary>
[Template("Prefab/Social/AskBooster")]
public sealed class AskBoostController : UIPopup
{
    private static readonly REWARD_TYPE[] boosters =
    [
        REWARD_TYPE.SupperCook, REWARD_TYPE.DoubleCoins, REWARD_TYPE.Patiance, REWARD_TYPE.FastCooking,
        REWARD_TYPE.NMC, REWARD_TYPE.NMT, REWARD_TYPE.ndChance, REWARD_TYPE.Cupcake,
    ];

    private readonly List<Picture> marks = [.. boosters.Select(static _ =>
        new Picture("ui/check") { Position = new Vector2(42, 48), Zoom = 0.62f, IsActive = false })];
    private Choice choice = null!;
    private TextButton ask = null!;
    private int chosen = -1;

    public static void Open() => Templates.Create("Prefab/Social/AskBooster", UIController.Instance.Node);

    protected override Node Build()
    {
        choice = new Choice(new Vector2(150, 138), 4, boosters.Zip(marks, Look), SelectBoost, first: -1);
        ask = new TextButton(Texts.Of("Button/Send"), "green", 280, 92, AskBoost) { IsEnabled = false };
        return Panel.Around(Texts.Of("Social/AskBooster"), Close, choice, ask);
    }

    private static Node Look(REWARD_TYPE kind, Picture mark) => new()
    {
        Children =
        {
            new Picture(RewardCell.Icon(kind)) { Y = 22 }.Within(66, 66),
            new Label(Texts.Of($"Boost_{(int)kind}"), Looks.Body with { Size = 18 }, 134, 42) { Y = -36 },
            mark,
        },
    };

    private void SelectBoost(int index)
    {
        choice.Chosen = chosen = index;
        for (var i = 0; i < marks.Count; i++) marks[i].IsActive = i == index;
        ask.IsEnabled = true;
    }

    private void AskBoost()
    {
        if (!ChatInput.CanTalk()) return;
        GameSocketManager.Instance!.SendRequestBoost((int)boosters[chosen]);
        HidePopup();
    }
}
