namespace Zestova.Game.Kit;

/// <summary>A list of rewards, side by side; five to a line.</summary>
public static class RewardRow
{
    public static Grid Make(IEnumerable<Prize> prizes, float size = 120) => new("Rewards")
    {
        Columns = 5,
        Gap = new Vector2(size * 0.1f),
        Children = { prizes.Select(prize => new RewardCell(prize.Kind, prize.Amount, size)) },
    };
}
