namespace Zestova.Game.Progression;

/// <summary>
/// Between two worlds. While keys are missing it tells how many, what waits, and where to go on. A complete world is celebrated,
/// pays its reward, and hands out the ticket to the next one. A tap or Escape always leads on.
/// </summary>
[Template("Prefabs/UnlockNewWorld")]
public sealed class UnlockNewWorld : UIPopup
{
    // Coins, gems and lives are in their counters by then.
    private const float Flight = 0.75f;

    /// <summary>Pages to leave out, for pictures of the later ones.</summary>
    private static int skipped;

    private readonly int world = GameSetting.IDWorldMap;
    private readonly Node page = new("Page");
    private Action next = static () => { };

    public override void Close()
    {
        if (!IsClosing) next();
    }

    protected override Counters Above => Counters.None;

    protected override Node Build()
    {
        next = HidePopup;
        if (!Gates.IsWorldDone(world)) return MakeGoal();
        AudioManage.instance.PlayCongrat();
        Show(new WorldParty(world), Texts.Of("TaptoContinue"), Claim);
        for (var i = 0; i < skipped; i++) next();
        return page;
    }

    // No train leaves behind the second world yet: there the keys bring the reward alone.
    private Panel MakeGoal() => Panel.Around(
        Texts.Of(world == 1 ? "Unlock New World" : $"Mapname_{world}"), HidePopup,
        new Column
        {
            Gap = world == 1 ? 12 : 36,
            Children =
            {
                world == 1 ? [MakeView()] : Array.Empty<Node>(),
                new Row { Gap = 34, Children = { new Label(Texts.Of("Youhave"), Looks.Body, 180, 40) { Hugs = true }, new KeyProgress(DataManager.GetWorldMapKeys(world), GameData.TotalLevels(world), 420) } },
                new Column { Gap = 4, Children = { new Label(Texts.Of("Reward"), Looks.Body, 500, 36), MakeRow(ConnectDB.RewardWorld(world), 104) } },
            },
        },
        new TextButton(Texts.Of("FindKey/Button"), "green", 300, 100, FindKey, "ui/icons/key"));

    // Where the train goes.
    private Row MakeView() => new()
    {
        Gap = 16,
        Children = { new Picture("ui/row", 344, 138) { Children = { new Picture($"worlds/world-{world + 1}") { Y = 2 } } }, new Label(Texts.Of("Map1_New"), Looks.Body, 300, 126) },
    };

    private static Row MakeRow(IEnumerable<Prize> prizes, float size) => new() { Gap = size * 0.08f, Children = { prizes.Select(prize => new RewardCell(prize.Kind, prize.Amount, size)) } };

    private void FindKey()
    {
        HidePopup();
        NextJob.Go();
    }

    /// <summary>Pays the reward together with the mark that it was paid, and shows it where the train leaves.</summary>
    private void Claim()
    {
        if (!Gates.IsWorldDone(world)) return;
        DataManager.GetDataWorld(world).RewardWorld = 1;
        var paid = Rewards.Grant(ConnectDB.RewardWorld(world), "Unlock_World");
        var gifts = paid.Select(static prize => new ItemRewardPopup(prize.Kind, prize.Amount, 152)).ToArray();
        MiniTopbar.Ask(this, MiniTopbar.For(paid));
        MiniTopbar.Await([.. paid]);
        AudioManage.instance.PlayCongrat();
        var journey = new Node("Journey")
        {
            Children =
            {
                new Rays { Y = 60, Zoom = 2.2f },
                new Confetti(),
                new WinRibbon(Texts.Of("WorldMap/Journey")) { Y = 278, Zoom = 1.1f },
                new Label(Texts.Of("Map2_New", Texts.Of($"Mapname_{world}"), Texts.Of($"Mapname_{world + 1}")), Looks.Number with { Size = 29 }, 1180, 44) { Y = 189 },
                new Row { Y = 80, Gap = 12, Children = { gifts } },
                new Label(Texts.Of("Map3"), Looks.Number with { Size = 25 }, 900, 40) { Y = -40 },
                new DepartingTrain(),
            },
        };
        Show(journey, Texts.Of("TaptoContinue"), () =>
        {
            next = static () => { };
            var backpack = journey.AddChild(new Backpack());
            backpack.Await(paid.Select(static prize => prize.Kind));
            foreach (var gift in gifts) gift.Fly(backpack);
            this.InvokeSafe(world == 1 ? HandOutTicket : AnnounceMore, Flight);
        });
    }

    private void HandOutTicket()
    {
        MiniTopbar.Ask(this, Counters.None);
        var ticket = new Picture("worlds/ticket")
        {
            Y = 28,
            Children =
            {
                new Label(Texts.Of($"Mapname_{world + 1}"), Looks.Title with { Size = 38 }, 340, 56) { Position = new Vector2(-76, -92), Rotation = 5 },
                new Label(Texts.Of("WorldMap/World", ("number", world + 1)), Looks.Number with { Size = 25 }, 130, 36) { Position = new Vector2(218, -45), Rotation = 5 },
            },
        };
        var restaurants = Restaurant.All.Count(at => at.World == world + 1);
        Show(
            new Node("Voyage")
            {
                Children =
                {
                    new Rays { Y = 10, Zoom = 2 },
                    new Fireworks(),
                    new Confetti(),
                    new WinRibbon(Texts.Of("WorldMap/BonVoyage")) { Y = 276, Zoom = 1.1f },
                    ticket,
                    new Label(Texts.Of("WorldMap/NewWorldInfo", GameData.TotalLevels(world + 1), restaurants), Looks.Number with { Size = 25 }, 900, 40) { Y = -176 },
                    new Row
                    {
                        Y = -268,
                        Gap = 16,
                        Children = { new TextButton(Texts.Of("Button/Later"), "blue", 236, 104, HidePopup), new TextButton(Texts.Of("WorldMap/AllAboard"), "green", 332, 104, Leave) },
                    },
                },
            }, "", HidePopup);
    }

    private void Leave()
    {
        HidePopup();
        UIMapHandle.LoadingMap(world + 1);
    }

    private void AnnounceMore()
    {
        HidePopup();
        UIController.Instance.InitComingSoon();
    }

    /// <summary>Puts the next page in the place of the one before.</summary>
    /// <param name="hint">Below it; with one, a tap anywhere goes on.</param>
    private void Show(Node content, string hint, Action goOn)
    {
        foreach (var old in page.Children) old.FadeTo(0, 0.3f).RealTime().Then(old.Destroy);
        var sheet = page.AddChild(new Node("Sheet") { Opacity = 0, Children = { content } });
        if (hint.Length > 0) sheet.Children.Add([new Label(hint, Looks.Number, 900, 44) { Y = -333 }, new Blocker(Close) { Size = new Vector2(3000, 2000) }]);
        sheet.FadeTo(1, 0.4f).RealTime();
        next = goOn;
    }

    [State("keys missing")]
    private static void KeysMissing() => DataManager.GetDataWorld(1).TotalKeys = 61;

    [State]
    private static void Complete() => WorldMapScene.PlayedUpTo(96);

    [State("reward")]
    private static void Reward() => skipped = 1;

    [State("ticket")]
    private static void Ticket() => skipped = 2;

    [State("second world")]
    private static void SecondWorld() => WorldMapScene.PlayedUpTo(131, 2);

    [State("second world, keys missing")]
    private static void SecondWorldsKeysMissing() => WorldMapScene.PlayedUpTo(62, 2);
}
