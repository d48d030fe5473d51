namespace Zestova.Game.Shift;

/// <summary>The way in and out: straight from the side, or over the walking grid from the street through the door.</summary>
public sealed partial class CustomerObject
{
    // Whoever sits is seen in front of whoever comes, and that one in front of whoever leaves.
    private const int Outside = -1, Leaving = 0, Coming = 1, Seated = 2;

    private const float StepTime = 0.25f, WalkPace = 1.8f;

    // The grid is seen from above, a room from the front: in it nobody goes up far.
    private const float Depth = 0.12f;

    /// <summary>The places at the bar, in the order in which they are taken.</summary>
    private static readonly int[] order = [1, 2, 0, 3];

    // Each is as high as the way to it.
    private static readonly Vector2[] _posBar = Array.ConvertAll([-530f, -260, 10, 280], static x => Common.posEndLeft with { X = x });

    private readonly Queue<int> LstPositionMove = new();
    private BarClick? _barClick;
    private Vector2? walkPos;
    private float _speed, growDelay, growRate;

    /// <summary>The place at the bar, 0 to 3 from the left: from the moment it is promised.</summary>
    public int IndexLine { get; private set; }

    private static bool IsOverGrid => GameSetting._modeMoveCus == ModeMove.MOVE_OUTDOOR;

    private bool IsFromLeft => IndexLine < 2;

    /// <summary>Out of sight, where a straight way begins and ends.</summary>
    private Vector2 End => IsFromLeft ? Common.posEndLeft : Common.posEndRight;

    public void Update(float seconds)
    {
        // Whom the shift no longer waits for walks on behind its result.
        if (GameSetting.isOnPause && GameSetting.LstCustomerCreate.Contains(this)) return;
        Linger(seconds);
        // Whoever has a short way from the door sits down before he is fully there.
        Grow(seconds);
        if (walkPos is not { } goal) return;
        var way = goal - Node.Position;
        var step = _speed * seconds;
        if (way.Length() > step)
        {
            Stand(Node.Position + (Vector2.Normalize(way) * step));
            return;
        }
        Stand(goal);
        if (LstPositionMove.Count > 0) NextPos();
        else Arrive();
    }

    /// <summary>Takes the first free place, and starts on that side.</summary>
    private void StartPostionRes()
    {
        var free = Array.FindIndex(order, static line => !LstBarClick[line].IsLock);
        if (free < 0) return;
        Reserve(order[free]);
        growRate = 0;
        if (IsOverGrid) Phase = CustomerPhase.Outside;
        Node.Order = IsOverGrid ? Outside : Coming;
        Node.Zoom = !IsOverGrid ? 1 : Map.WayIn(GameSetting.IDRestaurant).Far;
        Stand(IsOverGrid ? Map.StartPosition(GameSetting.IDRestaurant, IsFromLeft) : End);
        // Nobody is seen through a closed door.
        ObjSkeleton.IsActive = !IsOverGrid || DoorEffect.Intance is null;
    }

    private void Reserve(int line)
    {
        IndexLine = line;
        _barClick = LstBarClick[line];
        _barClick.IsLock = true;
    }

    /// <summary>Whoever goes, by whatever way, frees the place that was promised.</summary>
    private void LeaveBar()
    {
        if (_barClick is null) return;
        _barClick.IsLock = false;
        _barClick.ObjCustomerCurrent = null;
        _barClick = null;
    }

    private void MoveCustomer()
    {
        if (IsOverGrid)
        {
            foreach (var node in Map.Entry(GameSetting.IDRestaurant, IsFromLeft)) LstPositionMove.Enqueue(node);
            foreach (var node in Map.WayToBar(GameSetting.IDRestaurant, IndexLine)) LstPositionMove.Enqueue(node);
            NextPos();
        }
        else
        {
            WalkTo(_posBar[IndexLine], Common.SpeedCusOut);
        }
    }

    private void WalkOut()
    {
        Node.Order = Leaving;
        LstPositionMove.Clear();
        // As they felt, so they go.
        WalkTo(End, Common.SpeedCusOut, ObjSkeleton.Clip is "happy" or "sad" or "angry" ? ObjSkeleton.Clip : null);
    }

    private void WalkTo(Vector2 place, float speed, string? face = null)
    {
        walkPos = place;
        _speed = speed;
        // People look where they go; up and down they keep looking as they did.
        var way = place.X - Node.X;
        if (way != 0) ObjSkeleton.Scale = new Vector2(MathF.Sign(way), 1);
        if (ObjSkeleton.Clip != "walk") Play("walk", true, WalkPace, face);
    }

    private void NextPos()
    {
        var node = LstPositionMove.Dequeue();
        var place = Common.NodePosition(node);
        WalkTo(place, Vector2.Distance(place, Node.Position) / StepTime);
        if (Map.IsDoor(GameSetting.IDRestaurant, node)) DoorEffect.Intance?.InitDoor(node);
        if (!Map.IsDoorway(GameSetting.IDRestaurant, node)) return;
        // Inside the room everybody is nearer.
        ObjSkeleton.IsActive = true;
        Phase = CustomerPhase.Coming;
        Node.Order = Coming;
        growDelay = 0.3f;
        growRate = (1 - Node.Zoom) / (Common.TimeWalkCus * Map.WayIn(GameSetting.IDRestaurant).Growth);
    }

    private void Stand(Vector2 place)
    {
        Node.Position = place;
        ObjSkeleton.Y = (_posBar[0].Y - place.Y) * (1 - Depth) / Node.Zoom;
    }

    private void Grow(float seconds)
    {
        growDelay -= seconds;
        if (growDelay <= 0 && Node.Zoom < 1) Node.Zoom = MathF.Min(1, Node.Zoom + (growRate * seconds));
    }

    private void Arrive()
    {
        walkPos = null;
        if (Phase == CustomerPhase.Leaving) Disappear();
        else Sit();
    }
}
