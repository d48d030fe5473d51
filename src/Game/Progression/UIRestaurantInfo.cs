namespace Zestova.Game.Progression;

/// <summary>About a building site: which restaurant it will be, the keys it asks for, and what its opening brings.</summary>
[Template("Prefab/UIRestaurantInfo")]
public sealed class UIRestaurantInfo : UIPopup, IRestaurantInfo
{
    private int restaurant = 2;

    public void OnSetData(int id) => restaurant = id;

    protected override Node Build()
    {
        if (Gates.Of(restaurant) is not { } opening) return new Panel(740, 560, "", Close);
        Node gifts = Gates.RewardsOf(opening) is { } rewards ? RewardRow.Make(rewards, 104) : new Picture("ui/icons/gift", 150, 150);
        return Panel.Around(
            GameData.RestaurantName(restaurant), Close,
            new Column
            {
                Gap = 16,
                Children =
                {
                    new Row { Gap = 24, Children = { new Picture(MapPlan.House(restaurant)), gifts } },
                    new KeyProgress(opening, 440),
                },
            },
            Gates.CanOpen(opening)
                ? new TextButton(Texts.Of("Unlock"), "green", 300, 100, () => Unlock(opening))
                : NextJob.MakeKeyButton(this));
    }

    private void Unlock(Opening opening)
    {
        HidePopup();
        UIMapHandle.Instance?.GoToGate(opening);
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 12);
}
