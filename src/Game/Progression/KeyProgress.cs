namespace Zestova.Game.Progression;

/// <summary>How many of the keys that a gate asks for are there.</summary>
public sealed class KeyProgress : Node
{
    public KeyProgress(Opening opening, float width = 380) : this(DataManager.GetWorldMapKeys(opening.World), opening.Keys, width) { }

    public KeyProgress(int keys, int needed, float width = 380) : base("KeyProgress")
    {
        Size = new Vector2(width, 56);
        var part = needed <= 0 ? 1 : Math.Clamp((float)keys / needed, 0, 1);
        Children.Add(
        [
            new LoadingBar(width) { Progress = part, Text = $"{Math.Min(keys, needed)}/{needed}" },
            new Picture("ui/icons/key", 70, 70) { Anchor = Spot.Left, X = 4, Y = 2 },
        ]);
    }
}
