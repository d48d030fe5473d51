using System.Text.RegularExpressions;

namespace Zestova.Game.Tests.Decoration;

public sealed partial class BuildingTest : DecorationTest
{
    /// <summary>Both areas from the bare ground to their last thing, by taps alone.</summary>
    [Fact]
    public void TheCardsOfAllLevelsBuildEverythingAndNothingIsPaidTwice()
    {
        Start();
        DataManager.m_DataCurrency.Gems = 60;
        for (var world = 1; world <= 2; world++)
        {
            for (var level = 1; level <= GameData.TotalLevels(world); level++)
            {
                GameSetting.IDWorldMap = world;
                GameSetting.Num_Levels = level;
                for (var stage = 1; stage <= 3; stage++) SetKeyPrefsGameWin.SetKeyPrefs(stage);
                while (new AreaState(world).Open is [var next, ..] && Cards >= next.Card) Build(world, next.ID);
            }
            var area = new AreaState(world);
            Assert.True(area.Built == area.Things, $"""
                Of {area.Things} things in area {world}, {area.Built} can be built with the cards of all levels.
                Let the tables "Mission" ask for fewer cards, or Curve.CardTier bring more.
                """);
            Assert.Null(area.Big);
            Enter(world);
            Assert.Equal(world == 2 ? 1 : 0, App.Stage.Root.FindAll<Aquarium>().Count);
            UIController.Instance.InitMissionNew();
            MissionController.Instance!.Node.FindFirst<TabCard>()!.Show(1);
            Assert.DoesNotContain(MissionController.Instance.Node.FindAll<Label>(), static label => label.Text == Texts.Of("Decorate/MissionPage12"));
        }
        Assert.True(Cards is >= 0 and <= 3, $"{Cards} cards are left over: either the levels bring too many, or what is built costs too few.");

        // Whatever was on the disk at any moment holds each payment whole.
        Assert.InRange(Saves.Count, 100, 1000);
        foreach (var save in Saves)
        {
            Fresh.Start();
            File.WriteAllText(Path.Combine(Folder, "preferences.json"), save);
            Start();
            CheckBalances();
        }
    }

    /// <summary>From the list to the photo of the whole garden.</summary>
    [Fact]
    public void BuildingTheLastThingIsHeard()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 1000;
        Enter(1);
        for (var thing = 1; thing < Area.State.Things; thing++) Area.Choose(thing, 1, isPaid: false);
        Step(3);
        var heard = Hear(() =>
        {
            SendACard();
            // The list's counter falls as soon as the card flies, before it is paid.
            var left = $"{Cards - Area.State.Price(Area.State.Things).Card}";
            Until(() => MissionController.Instance!.Node.FindFirst<CurrencyBar>()!.Number.Text == left);
            SeeBook();
            TakeLook(1);
            Step(3);
        });
        Assert.Equal("Pop-open key_collect Magic snd_BtnNormal Win-Game", heard);
    }

    /// <summary>The gate falls into its place, the path unrolls.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatWasBuiltIsSeenWhole(int thing)
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Area.Choose(thing, 1, isPaid: false);
        Step(3);
        var shown = Area.lstClone[thing - 1].Children[^1];
        Assert.Equal((Vector2.One, default, 1), (shown.Scale, shown.Position, shown.Opacity));
    }

    /// <summary>Quick hands tap it while it still falls.</summary>
    [Fact]
    public void WhatWasJustBuiltStandsOnTheGroundInEachLook()
    {
        Start();
        DataManager.m_DataCurrency.TotalCard = 100;
        Enter(1);
        Assert.True(Area.Choose(1, 1, isPaid: true));
        Step(0.25f);
        Area.Pick(1);
        Step(0.1f);
        SelectOptionController.Instance!.SetOption(3);
        // The dust has settled.
        Step(3);
        Assert.Equal(default, Area.lstClone[0].Children[^1].Position);
    }

    [GeneratedRegex("\"Rewarded\":true")]
    private static partial Regex Claimed();

    /// <summary>What the player has is what he won, less what stands there.</summary>
    private static void CheckBalances()
    {
        var (cards, gems) = (6, 60);
        for (var world = 1; world <= 2; world++)
        {
            cards += Enumerable.Range(1, GameData.TotalLevels(world)).Count(level => GameSetting.CheckCardDone(world, level));
            var area = new AreaState(world);
            for (var thing = 1; thing <= area.Things; thing++)
            {
                if (!area.IsBuilt(thing)) continue;
                cards -= area.Price(thing).Card;
                gems -= area.Price(thing).Gem * (Enumerable.Range(1, 3).Count(look => area.Owns(thing, look)) - 1);
            }
            var claimed = Claimed().Count(DataManager.m_DataDecorate.GetString(world == 1 ? "Processmsb" : "Processmsb2"));
            gems += ConnectDB.BigMissions(world).OrderBy(static row => row.Key).Take(claimed)
                .Sum(static row => row.Value.Prizes.Where(static prize => prize.Kind == REWARD_TYPE.Gems).Sum(static prize => prize.Amount));
        }
        Assert.Equal((cards, gems), (Cards, GameConstan.GetGem()));
    }

    /// <summary>Closes the game and starts it again.</summary>
    private void Restart(int area)
    {
        var before = (Cards, GameConstan.GetGem(), Area.State.Built);
        var world = GameSetting.IDWorldMap;
        App.Preferences.Flush();
        Start();
        GameSetting.IDWorldMap = world;
        Enter(area);
        Assert.Equal(before, (Cards, GameConstan.GetGem(), Area.State.Built));
    }

    private void Build(int area, int thing)
    {
        Enter(area);
        var cards = Cards;
        SendACard();
        SeeBook();
        var look = 1 + (thing % 3);
        TakeLook(look);
        Assert.Equal((cards - Area.State.Price(thing).Card, look), (Cards, Area.State.Look(thing)));
        Step(2.5f);
        App.Stage.Root.FindFirst<CongratDecorate>()?.Close();
        Step(0.5f);
        if (thing % 5 == 0) ChangeLook(thing, 1 + ((thing + 1) % 3));
        if (Area.State.Big is { IsDone: true }) Claim();
        Restart(area);
    }

    private void ChangeLook(int thing, int look)
    {
        var gems = GameConstan.GetGem() - Area.State.Price(thing).Gem;
        if (gems < 0) return;
        var item = Area.lstClone[thing - 1];
        PichZoom.instance!.Camera.Look(item.Middle, 16);
        // Some of it can always be hit, whatever stands before it.
        var places =
            from x in Enumerable.Range(-6, 13)
            from y in Enumerable.Range(-6, 13)
            select item.ToStage(new Vector2(x * item.Width, (y + 6) * item.Height) / 13);
        App.Stage.Input.Tap(places.First(place => App.Stage.Input.At(place) == item));
        SeeBook();
        TakeLook(look);
        Assert.Equal((gems, look), (GameConstan.GetGem(), Area.State.Look(thing)));
        Step(1);
    }

    private void Claim()
    {
        Tap("List");
        Step(1);
        Tap("Chest");
        Step(3);
        BoxReward2020.Instance!.Close();
        Step(2);
        Assert.Equal((null, null), (BoxReward2020.Instance, MissionController.Instance));
    }
}
