namespace Zestova.Game.Progression;

/// <summary>
/// Between two worlds: how many keys there are, what all of them bring, and where to go on. For a complete world its button pays that
/// and leads on.
/// </summary>
[Template("Prefabs/UnlockNewWorld")]
public sealed class UnlockNewWorld : UIPopup
{
    // The rewards have landed by then.
    private const float Flight = 1;

    private readonly int world = GameSetting.IDWorldMap;
    private readonly bool isDone = Gates.IsWorldDone(GameSetting.IDWorldMap);
    private ItemRewardPopup[] rewards = [];

    protected override Counters Above => isDone ? MiniTopbar.For(ConnectDB.RewardWorld(world)) : Counters.None;

    protected override Node Build()
    {
        rewards = [.. ConnectDB.RewardWorld(world).Select(static prize => new ItemRewardPopup(prize.Kind, prize.Amount, 104))];
        // No train leaves behind the second world yet: there the keys bring the reward alone.
        var leadsOn = GameWorld.Now.HasNext || isDone;
        var panel = Panel.Around(
            Texts.Of(leadsOn ? "Unlock New World" : $"Mapname_{world}"), HidePopup,
            new Column
            {
                Gap = leadsOn ? 12 : 36,
                Children =
                {
                    leadsOn ? [MakeView()] : Array.Empty<Node>(),
                    new Row
                    {
                        Gap = 34,
                        Children =
                        {
                            new Label(Texts.Of("Youhave"), Looks.Body, 180, 40) { Hugs = true },
                            new KeyProgress(DataManager.GetWorldMapKeys(world), GameData.TotalLevels(world), 420),
                        },
                    },
                    new Column
                    {
                        Gap = 4,
                        Children =
                        {
                            new Label(Texts.Of("Reward"), Looks.Body, 500, 36),
                            new Row { Gap = 11, Children = { rewards } },
                        },
                    },
                },
            },
            isDone
                ? new TextButton(Texts.Of("Clam"), "green", 300, 100, Claim) { Children = { new Pointer { Position = new Vector2(104, -14) } } }
                : NextJob.MakeKeyButton(this));
        if (!isDone) return panel;
        AudioManage.instance.PlayCongrat();
        return new Node("Celebration") { Children = { new Rays { Zoom = 2.6f }, new Fireworks(), new Confetti(), panel } };
    }

    // Where the train goes.
    private Row MakeView() => new()
    {
        Gap = 16,
        Children =
        {
            new Picture("ui/row", 344, 138) { Children = { new Picture($"worlds/world-{world + 1}") { Y = 2 } } },
            isDone
                ? new Column
                {
                    Children =
                    {
                        new Label(Texts.Of("Map2_New", Texts.Of($"Mapname_{world}"), Texts.Of($"Mapname_{world + 1}")), Looks.Body, 320, 100),
                        new Label(Texts.Of("Map3"), Looks.Small, 320, 30),
                    },
                }
                : new Label(Texts.Of("Map1_New"), Looks.Body, 320, 126),
        },
    };

    /// <summary>Pays the reward together with the mark that it was paid.</summary>
    private void Claim()
    {
        if (!Gates.IsWorldDone(world)) return;
        BG.FindFirst<Fireworks>()?.End();
        DataManager.GetDataWorld(world).RewardWorld = 1;
        OnItsWay.Add(Node, Rewards.Grant(ConnectDB.RewardWorld(world), "Unlock_World"));
        foreach (var reward in rewards) reward.Fly();
        this.InvokeSafe(GoOn, Flight);
    }

    private void GoOn()
    {
        HidePopup();
        EventDispatcher.Instance.Dispatch(EventName.clickBtnNextWorld);
    }

    [State("keys missing")]
    private static void KeysMissing() => DataManager.GetDataWorld(1).TotalKeys = 61;

    [State]
    private static void Complete() => WorldMapScene.PlayedUpTo(WorldMapScene.BeyondTheLast);

    [State("second world")]
    private static void SecondWorld() => WorldMapScene.PlayedUpTo(WorldMapScene.BeyondTheLast, 2);

    [State("second world, keys missing")]
    private static void SecondWorldsKeysMissing() => WorldMapScene.PlayedUpTo(62, 2);
}
