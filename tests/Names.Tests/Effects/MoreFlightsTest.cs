namespace Zestova.Game.Tests.Effects;

public sealed class MoreFlightsTest : GameTest
{
    private static readonly Vector2 from = new(-300, 0), to = new(300, 0);

    private static EffectController Effects => EffectController.Instance;

    public static TheoryData<string, Action<Action>> Flights => new()
    {
        { "reward", landed => Effects.MoveReward(Effects.ParentEffect.AddChild(new Node()), from, to, 0.5f, landed, 1) },
        { "hops", landed => Effects.MoveEffectDoJump(EffectName.EffectStar, from, to, 50, 2, 0.5f, landed) },
    };

    [Theory]
    [MemberData(nameof(Flights))]
    public void LandsOnceAndLeavesNothingBehind(string name, Action<Action> fly)
    {
        var landed = 0;
        fly(() => landed++);
        Step(7);
        Assert.Equal((name, 1), (name, landed));
        Assert.Empty(Effects.ParentEffect.Children);
    }
}
