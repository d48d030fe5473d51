namespace Zestova.Game.Progression;

/// <summary>A building site was tapped: which restaurant it will be, the keys it asks for, and what its opening brings.</summary>
[Template("Prefab/UIRestaurantInfo")]
public sealed class UIRestaurantInfo : UIPopup, IRestaurantInfo
{
    private readonly Node content = new("Content");

    /// <summary>Fills it for a restaurant.</summary>
    public void OnSetData(int id)
    {
        content.Children.Clear();
        if (Gates.Of(id) is not { } opening) return;
        var gifts = new Row { Position = new Vector2(134, 78), Gap = 10 };
        if (Gates.RewardsOf(opening) is { } rewards) gifts.Children.Add(rewards.Select(static r => new RewardCell(r.Kind, r.Amount, 104)));
        else gifts.Children.Add(new Picture("ui/icons/gift", 150, 150));
        content.Children.Add(
        [
            new Label(GameData.RestaurantName[id], Looks.Title, 380, 70) { Y = 285 },
            new Picture(MapPlan.House(id)) { Position = new Vector2(-160, 74) },
            gifts,
            new KeyProgress(opening, 440) { Y = -84 },
            Gates.CanOpen(opening)
                ? new TextButton(Texts.Of("Unlock"), "green", 300, 100, () => Unlock(opening)) { Y = -184 }
                : new TextButton(Texts.Of("Find"), "blue", 300, 100, FindKey, "ui/icons/key") { Y = -184 },
        ]);
    }

    protected override Node Build() => new Panel(740, 560, "", Close) { Y = -20, Children = { content } };

    private void Unlock(Opening opening)
    {
        HidePopup();
        ObjectMap.Instance?.Show(opening);
    }

    private void FindKey()
    {
        HidePopup();
        NextJob.Go();
    }

    protected override void Opened()
    {
        if (content.Children.Count == 0) OnSetData(2);
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 12);
}
