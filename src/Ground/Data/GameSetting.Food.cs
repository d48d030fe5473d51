namespace Zestova.Game.Data;

/// <summary>How food moves when it is touched.</summary>
public static partial class GameSetting
{
    private static readonly (Vector2 Scale, float Seconds)[] squash =
    [
        (new(1.07f, 0.802f), 0.075f), (new(0.968f, 1.097f), 0.06f), (new(1.032f, 0.959f), 0.06f),
        (new(1.008f, 0.996f), 0.06f), (new(0.989f, 1.014f), 0.06f), (new(1), 0.06f),
    ];

    /// <summary>Squashes food on its plate; it springs back by itself, also when it is touched again meanwhile.</summary>
    public static void AnimFood(Node food)
    {
        food.StopMotion();
        food.Scale = Vector2.One;
        StandOn(food, new Vector2(0.5f, 0));
        Scale(food, squash, () => StandOn(food, new Vector2(0.5f)));
    }

    internal static void Scale(Node node, (Vector2 To, float Seconds)[] steps, Action? then, int step = 0)
    {
        if (step == steps.Length) then?.Invoke();
        else node.ScaleTo(steps[step].To, steps[step].Seconds).Then(() => Scale(node, steps, then, step + 1));
    }

    /// <summary>Moves the pivot, not the picture.</summary>
    private static void StandOn(Node node, Vector2 pivot)
    {
        node.Position += (pivot - node.Pivot) * node.Size;
        node.Pivot = pivot;
    }
}
