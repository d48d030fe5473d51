namespace Zestova.Game.Kitchen;

/// <summary>The recycle bin. It snaps when food is thrown away, and when it is teased.</summary>
public sealed record Bin(TypeMovePos Pos = TypeMovePos.POINT20) : Station(Pos, "bin")
{
    public override void Tap(ItemClickBase station)
    {
        AudioManage.instance.PlayFoodClick();
        station.Figure?.Play("active");
    }

    public override void Dress(ItemClickBase station)
    {
        station.Show(MakeFigure(station.Kitchen, "bin"));
        // The room for its lid belongs to the tray above.
        station.Node.Height *= 0.7f;
    }
}
