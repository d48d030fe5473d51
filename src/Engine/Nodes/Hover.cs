namespace Zestova.Engine.Nodes;

/// <summary>Lights up what the mouse is over, and lets it fade when the mouse has gone on.</summary>
internal sealed class Hover(Stage stage)
{
    private const float In = 0.08f, Out = 0.15f, Patience = 0.1f;
    private readonly List<Node> lit = [];
    private Node? over;
    private Vector2 looked;
    private float since;

    public void Step(float seconds)
    {
        // Things also move away from under a mouse that rests.
        since += seconds;
        if (stage.Input.Pointer != looked || since > Patience || over is { IsAwake: false })
        {
            (looked, since) = (stage.Input.Pointer, 0);
            over = stage.Input.Inviting;
            if (over is not null && !lit.Contains(over)) lit.Add(over);
        }
        for (var i = lit.Count - 1; i >= 0; i--)
        {
            var node = lit[i];
            var glow = node.Glow ??= new Glow();
            glow.Strength = Math.Clamp(glow.Strength + (node == over ? seconds / In : -seconds / Out), 0, 1);
            if (node.IsAwake && (glow.Strength > 0 || node == over)) continue;
            node.Glow = null;
            lit.RemoveAt(i);
        }
    }
}
