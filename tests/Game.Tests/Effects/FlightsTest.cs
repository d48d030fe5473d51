namespace Zestova.Game.Tests.Effects;

/// <summary>Each landing is told once, and nothing stays behind.</summary>
public sealed class FlightsTest : GameTest
{
    private static readonly Vector2 from = new(-300, 0), to = new(300, 0), above = new(-300, 200);

    private static EffectController Effects => EffectController.Instance;

    /// <summary>Columns: what flies, how many there are, where they land, and their start.</summary>
    public static TheoryData<string, int, Vector2, Action<Action>> Flights => new()
    {
        { "food", 1, to, landed => Effects.MoveFood(Effects.ParentEffect.AddChild(new Node()), from, to, 0.25f, landed, isDestroy: true) },
        { "coin", 1, to, landed => Effects.MoveEffectDuration(EffectName.CoinFly, from, to, 0.3f, landed) },
        { "throw", 1, to, landed => Effects.MoveEffectParabol(EffectName.EffectKey, from, to, 600, 100, landed) },
        { "throw straight up", 1, above, landed => Effects.MoveEffectParabol(EffectName.EffectKey, from, above, 600, 0, landed) },
        { "three gems", 3, to, landed => Effects.MoveObjectTriple(EffectName.GemFly, from, to, 600, 100, landed) },
        { "line", 1, to, landed => Effects.MoveEffectDotween(EffectName.EffectLineLight, from, to, 0.3f, 0.2f, landed) },
        { "burst", 1, from, landed => Effects.RunEffectTransForm(from, EffectName.EffectCollectCoin, landed) },
        { "no such effect", 0, default, landed => Effects.RunEffectTransForm(from, "nothing", landed) },
    };

    [Theory]
    [MemberData(nameof(Flights))]
    public void LandsOnceAtItsPlace(string name, int times, Vector2 place, Action<Action> fly)
    {
        var landed = 0;
        fly(() =>
        {
            landed++;
            Assert.Contains(Effects.ParentEffect.Children, effect => Vector2.Distance(effect.Position, place) < 1);
        });
        Step(7);
        Assert.Equal((name, times), (name, landed));
        Assert.Empty(Effects.ParentEffect.Children);
    }

    /// <summary>What has landed flies again, looking as it did the first time; what is still on its way is left alone.</summary>
    [Fact]
    public void EffectsAreUsedAgain()
    {
        var first = Fly();
        Assert.NotSame(first, Fly());
        Step(3);
        var again = Fly();
        Assert.Same(first, again);
        Assert.Equal((from, 1f, 1f), (again.Position, again.Zoom, again.Opacity));
        Assert.All(again.Children, part => Assert.True(part.IsActive));

        static Node Fly()
        {
            Effects.MoveEffectDuration(EffectName.CoinFly, from, to, 0.3f);
            return Effects.ParentEffect.Children[^1];
        }
    }

    /// <summary>Whatever screens ask for by name has sparks, also the second time.</summary>
    [Fact]
    public void EveryEffectIsSeenEachTime()
    {
        var names = typeof(EffectName).GetFields().Select(static field => (string)field.GetValue(null)!).Distinct().ToArray();
        for (var round = 0; round < 2; round++)
        {
            foreach (var name in names) Effects.MoveEffectDotween(name, from, to, 0.5f);
            Step(0.3f);
            Assert.Equal(names, Effects.ParentEffect.Children.Select(static effect => effect.Name));
            Assert.All(Effects.ParentEffect.FindAll<Particles>(), static sparks => Assert.True(sparks.HasLook, sparks.Path));
            Step(3);
        }
    }

    [Fact]
    public void InEachWorldItsOwnCoinsFlyAndAreGoneWhereTheyLand()
    {
        for (var world = 1; world <= 2; world++)
        {
            Scenes.Open(GameConstan.id_map1);
            GameSetting.IDWorldMap = world;
            Step(0.1f);
            Effects.MoveEffectDuration(EffectName.CoinFly, from, to, 0.3f);
            var coin = Effects.ParentEffect.Children[^1].FindFirst<Picture>()!;
            Assert.Equal((CoinPicture.In(world), true), (coin.Source, coin.IsAwake));
            Step(0.5f);
            Assert.False(coin.IsAwake);
            // By then the same coin could fly again.
            Step(1.5f);
        }
    }

    /// <summary>Food flies on a bow to the left of its way, and takes a fifth longer than its time.</summary>
    [Fact]
    public void FoodFliesOnABow()
    {
        var food = Effects.ParentEffect.AddChild(new Node());
        var straight = Effects.ParentEffect.AddChild(new Node()).MoveTo(to, 0.5f * 1.2f);
        var (highest, hasLanded) = (0f, false);
        Effects.MoveFood(food, from, to, 0.5f, () => hasLanded = true);
        while (straight.IsPlaying)
        {
            Assert.False(hasLanded);
            Step();
            highest = MathF.Max(highest, food.StagePosition.Y);
        }
        Assert.True(hasLanded);
        Assert.Equal(600 * 0.134f, highest, 1f);
        Assert.Equal(to.X, food.StagePosition.X, 0.01f);
    }

    /// <summary>Also while the game stands still.</summary>
    [Fact]
    public void ARewardIsBackHomeForTheNextTime()
    {
        App.Clock.Scale = 0;
        var icon = App.Stage.Root.AddChild(new Node { Position = from, Zoom = 1.2f });
        var effect = icon.Add(new CoinGemEffect());
        var target = App.Stage.Root.AddChild(new Node { Position = to });
        Action<Action>[] ways =
        [
            then => effect.Move(target, then), then => effect.MoveWithSpeed(1, target, then),
            then => effect.JumpEffect(target, null, then), then => effect.JumpEffect(target, target, then), then => effect.FadEffect(90, then),
        ];
        foreach (var fly in ways)
        {
            var landed = 0;
            icon.IsActive = true;
            fly(() => landed++);
            Step(2.5f);
            Assert.Equal((1, false, from, 1.2f, 1f), (landed, icon.IsActive, icon.Position, icon.Zoom, icon.Opacity));
        }
    }
}
