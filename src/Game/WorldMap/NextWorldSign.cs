namespace Zestova.Game.WorldMap;

/// <summary>The sign at the end of the road. Once all keys are there, it leads to the next world.</summary>
public sealed class NextWorldSign : Button
{
    public NextWorldSign(int world) : base("map/sign-next")
    {
        Tapped = () => EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
        var isDone = DataManager.GetWorldMapKeys(world) >= GameData.TotalLevels(world) && DataManager.GetDataWorld(world).RewardWorld == 0;
        Children.Add(new Pointer { Position = new Vector2(20, 0), IsActive = isDone });
    }
}
