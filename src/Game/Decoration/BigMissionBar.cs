namespace Zestova.Game.Decoration;

/// <summary>How far the next big mission has come. The chest at its end shows what it pays, and pays it when the bar is full.</summary>
public sealed class BigMissionBar : Node
{
    private const float BarWidth = 696;

    private readonly AreaState state;
    private readonly UIPopup owner;
    private readonly LoadingBar bar = new(BarWidth) { X = 72, Y = 2 };
    private readonly Picture chest = new("festive/box-3") { Zoom = 0.82f };
    private readonly Rays light = new() { Zoom = 0.34f, IsActive = false };

    public BigMissionBar(AreaState state, UIPopup owner) : base("BigMission")
    {
        (this.state, this.owner) = (state, owner);
        Size = new Vector2(1018, 100);
        var title = new Label(Texts.Of("Decorate/BigMission"), Looks.Body with { Size = 25 }, 206, 34) { Align = 0, Position = new Vector2(-382, 4) };
        Children.Add([new Picture("ui/row", Width, Height), title, bar]);
        if (state.Big is not { } big)
        {
            Fill(1);
            return;
        }
        var need = big.Row.CountNeed;
        for (var step = 1; step < need; step++) bar.Children.Insert(2, new Picture("areas/bar-notch") { X = BarWidth * ((step / (float)need) - 0.5f) });
        var call = new EffectGift { IsOn = false };
        Children.Add(
        [
            light.At(Spot.Center, 438, 12),
            new Button(ClaimMSB)
            {
                Name = "Chest",
                Position = new Vector2(438, 12),
                Size = new Vector2(140, 130),
                Children = { new Node { Components = { call }, Children = { chest } } },
            },
        ]);
        // What was just built is seen to count.
        var from = (big.Count - (state.HasGrown() ? 1 : 0)) / (float)need;
        Fill(from);
        this.Animate(0.5f, part => Fill(from + ((((float)big.Count / need) - from) * part)))
            .Ease(Ease.Linear).RealTime()
            .Then(() => light.IsActive = call.IsOn = big.IsDone);
    }

    /// <summary>Pays a big mission that is done; otherwise shows what it will pay.</summary>
    public void ClaimMSB()
    {
        if (BoxReward2020.Instance is not null || CardFlight.IsFlying || state.Big is not { } big) return;
        if (!big.IsDone)
        {
            ReviewRewardMSB.Show(chest, big.Row.Prizes);
            return;
        }
        BoxReward2020.Show(state.Claim(), static () => GameSetting.showAdsMisionBigDecorate("Decorate MissionBig"));
        owner.HidePopup();
    }

    private void Fill(float part) => (bar.Progress, bar.Text) = (part, Texts.Of("Percent", (int)((part * 100) + 0.01f)));
}
