namespace Zestova.Game.Results;

/// <summary>All stars of a restaurant are won: fireworks, and a reward that comes once. Until it is taken the map shows it again.</summary>
[Template("Prefabs/FullStar")]
public sealed class FullStar : UIPopup
{
    private readonly int IDRes = Math.Max(1, Due);

    /// <summary>The restaurant of this world whose reward waits for the player, or 0.</summary>
    public static int Due => Restaurant.All.FirstOrDefault(static at =>
        DataManager.GetDataRes(at.Number).RewardFullStar.Length == 0 && GameSetting.CheckFullStarRes(at.Number))?.Number ?? 0;

    protected override void OnClose() => AddReward();

    protected override Node Build()
    {
        AudioManage.instance.PlayCongrat();
        var house = MapPlan.House(IDRes);
        return new Node("FullStar")
        {
            Children =
            {
                new Rays { Y = 40, Zoom = 1.3f, Opacity = 0.9f },
                new Fireworks(),
                Pictures.Exists(house) ? new Picture(house) { Y = 60, Zoom = 1.3f } : new Picture("ui/icons/chest", 220, 220) { Y = 60 },
                new Row { Y = -72, Gap = 6, Children = { Enumerable.Range(0, 3).Select(static _ => new Picture("ui/star-on", 90, 90)) } },
                new WinRibbon(GameData.RestaurantName(IDRes)) { Y = 262 },
                new Label(Texts.Of("Congrat_3star"), Looks.Number with { Size = 32 }, 900, 50) { Y = -160 },
                new TextButton(Texts.Of("Clam"), "green", 320, 104, AddReward) { Y = -250 },
            },
        };
    }

    protected override void Enabled()
    {
        base.Enabled();
        EventDispatcher.Instance.Dispatch(EventName.ChangeSizeMainCamera, GameSetting.MaxSizeCamera);
    }

    protected override void Disabled() => EventDispatcher.Instance.Dispatch(EventName.ChangeSizeMainCamera, GameSetting.MinSizeCamera);

    /// <summary>Pays everything together with the mark that it was paid, and then shows it.</summary>
    private void AddReward()
    {
        HidePopup();
        DataManager.GetDataRes(IDRes).RewardFullStar = "ok";
        BoxReward2020.Show(Rewards.Grant(Table.RewardAllStar.Value.Prizes, "Reward_FullStar"));
    }

    [State]
    private static void Example()
    {
        GameSetting.IDWorldMap = 1;
        for (var level = 1; level <= 15; level++) DataManager.SetLevelStage(1, level, 3);
    }
}
