namespace Zestova.Game.Progression;

/// <summary>Below the gate: the keys won out of those it asks for.</summary>
public sealed class Infokey : Node
{
    private static Infokey? instance;

    private readonly Label txtCurrentKey = new("", Looks.Badge, 64, 28);

    public Infokey() : base("Infokey")
    {
        instance = this;
        Anchor = Spot.Left;
        Children.Add([new Picture("ui/row", 104, 40), new Picture("ui/icons/key", 34, 34) { X = -34 }, txtCurrentKey.At(Spot.Center, 14, 1)]);
    }

    public static Infokey? Instance => instance.Alive();

    /// <summary>This world's keys. One that still flies doesn't count yet.</summary>
    public static int Landed => Math.Max(0, DataManager.GetWorldMapKeys(GameSetting.IDWorldMap) - OnItsWay.Of(REWARD_TYPE.keys));

    /// <summary>Those that the gate counts: a won one flies on to it when the bar above has it.</summary>
    public static int AtGate => Landed - (AddKeyCard.IsFlying ? 1 : 0);

    /// <summary>Whether a gate can be opened, and counts its last key.</summary>
    public static bool IsDue(Opening opening) => AtGate >= opening.Keys && Gates.CanOpen(opening);

    /// <summary>Moves below the present gate; at the end of a world there is none.</summary>
    public void Refresh()
    {
        var gate = Gates.Next(GameSetting.IDWorldMap);
        IsActive = gate is { Keys: > 0 };
        if (gate is null || ManageLevel.Instance is not { } path || gate.Level > path.Drag_Level.Length) return;
        txtCurrentKey.Text = $"{AtGate}/{gate.Keys}";
        Position = path.Drag_Level[gate.Level - 1].Position - new Vector2(0, 54);
    }
}
