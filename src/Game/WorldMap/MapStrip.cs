namespace Zestova.Game.WorldMap;

/// <summary>A world's ground, picture by picture, for everything to stand on.</summary>
public sealed class MapStrip : Node
{
    private readonly Picture[] panels;

    public MapStrip(MapPlan plan) : base("Strip")
    {
        Size = new Vector2(plan.Width, 720);
        IsOnPixels = true;
        panels = [.. plan.Panels.Select(static picture => new Picture(picture) { Corner = Spot.Left })];
        Children.Add(panels);
        Follow(() => App.Stage.View.Scale * Zoom, Join);
    }

    // All panels have the same number of whole pixels: otherwise the road would jog where two of them meet.
    private void Join(float scale)
    {
        var wide = MathF.Round(MapPlan.Step * scale) / scale;
        for (var i = 0; i < panels.Length; i++) panels[i].X = i * wide;
        // Its last pixel stays out of view: whole pixels may leave it open.
        Width = (panels.Length * wide) - (1 / scale);
    }
}
