namespace Zestova.Game.Kitchen;

/// <summary>The dial over a station: green while it cooks, red and with a check mark while the food waits to burn.</summary>
public sealed class ClockEffect : Node, IUpdate
{
    private const float Normal = 0.8f, Large = 0.85f;

    private readonly Picture part = new("kitchen1/hud/dial-full") { FillFrom = Fill.Clock, FillAmount = 0 };

    // Both hang at its corner: how much time is left stays in sight.
    private readonly Picture flame = new("ui/icons/boost_6") { Position = new Vector2(-17, -13), Zoom = 0.28f, IsActive = false };
    private readonly Picture done = new("kitchen1/hud/check") { Position = new Vector2(-17, -13), Zoom = 0.6f, IsActive = false };

    public ClockEffect() : base("Clock")
    {
        // The steps below count 0.8 as the size at rest.
        Children.Add(new Node { Zoom = 1 / Normal, Children = { new Picture("kitchen1/hud/dial"), part, flame, done } });
        IsActive = false;
    }

    /// <summary>The clock it shows.</summary>
    public ClockBase? Clock { get; set; }

    public void Update(float seconds)
    {
        if (Clock is not { IsOn: true } clock)
        {
            StopEffect();
            IsActive = false;
            return;
        }
        done.IsActive = clock.Phase == ClockPhase.Done;
        flame.IsActive &= !done.IsActive;
        part.Source = done.IsActive ? "kitchen1/hud/dial-burn" : "kitchen1/hud/dial-full";
        part.FillAmount = clock.Progress;
    }

    /// <summary>It pops up: something begins to cook.</summary>
    public void OnPlayEffect1()
    {
        IsActive = true;
        flame.IsActive = GameSetting.HasBoost(Booster.TurboStove);
        this.StopMotion();
        Zoom = 0;
        this.ScaleThrough((Large, 0.1f), (Normal, 0.1f));
    }

    /// <summary>It bounces: the food is done.</summary>
    public void OnPlayEffect2()
    {
        this.StopMotion();
        this.ScaleThrough((0.1f, 0.08f), (Large, 0.15f), (Normal, 0.15f));
    }

    /// <summary>It beats until it is stopped: the food burns soon.</summary>
    public void OnPlayEffect3()
    {
        this.StopMotion();
        this.ScaleTo(Large, 0.1f).Then(() => this.ScaleTo(0.75f, 0.1f).Then(OnPlayEffect3));
    }

    public void StopEffect()
    {
        this.StopMotion();
        Zoom = Normal;
    }
}
