namespace Zestova.Game.Kitchen;

/// <summary>How a kind of station sounds: when it begins, all the while it works, when it is done, when something burns.</summary>
public sealed record Noise(string Begin = "", string Work = "", string End = "", string Burnt = "")
{
    public static readonly Noise Drinks = new("snd_kitchen_DrinkBegin", "snd_kitchen_DrinkWorking", "snd_kitchen_DrinkEnd");
    public static readonly Noise Oven = new("snd_kitchen_OvenBegin", "snd_kitchen_OvenWorking", "snd_kitchen_OvenEnd", "snd_kitchen_OvenBurnt");
    public static readonly Noise Pan = new(
        "snd_kitchen_FryingPanBegin", "snd_kitchen_FryingPanWorking", "snd_kitchen_FryingPanEnd", "snd_kitchen_FryingPanBurnt");
    public static readonly Noise Egg = Pan with { Begin = "snd_kitchen_BeatEgg" };
    public static readonly Noise Lemonade = new("", "kitchen_LemonadeWork", "snd_kitchen_DrinkEnd");
    public static readonly Noise Waffle = Pan with { End = "kitchen_waffle_complete" };
    public static readonly Noise Pot = new("kitchen_SeapotBegin", "kitchen_SeapotWork", "snd_kitchen_FryingPanEnd", "kitchen_SeapotBurnt");
    public static readonly Noise CannoliMachine = Pan with { Begin = "snd_kitchen_OvenBegin" };
    public static readonly Noise FishPan = Pan with { Begin = "snd_kitchen_OvenBegin", Work = "snd_kitchen_OvenFish" };
    public static readonly Noise IceMachine = new(Work: "kitchen_MachineBegin", End: "kitchen_MachineEnd") { IsMachine = true, IsLooping = false };
    public static readonly Noise Knife = new(Work: "Cut_Fruit", End: "snd_OrderFinish") { IsMachine = true };
    public static readonly Noise PizzaOven = Oven with { Work = "PizzaOven" };
    public static readonly Noise Slicer = new(Work: "CutMeat", End: "snd_OrderFinish") { IsMachine = true };
    public static readonly Noise Machine = new(Work: "snd_kitchen_OvenWorking", End: "snd_OrderFinish") { IsMachine = true };

    /// <summary>It is heard at work with a Turbo Stove, too: it has no beginning that would be heard instead.</summary>
    public bool IsMachine { get; init; }

    /// <summary>The sound of its work starts over and over.</summary>
    public bool IsLooping { get; init; } = true;
}

/// <summary>The sound of all stations of one kind: however many are at work, it is heard once, until the last one is done.</summary>
public sealed class StationSound(Noise noise) : Component, IUpdate
{
    // A beginning fades out in its last moments, and the work fades in.
    private const float Blend = 0.2f, Fall = 0.1f;

    private readonly SoundSource source = new() { Clip = noise.Work, IsLooping = noise.IsLooping };

    /// <summary>The stations it belongs to.</summary>
    public List<ClockBase> lstClockPan { get; } = [];

    public void Update(float seconds)
    {
        // It waits with the food.
        if (GameManage.IsCooking && seconds > 0) source.Resume();
        else source.Pause();
    }

    /// <summary>One of them has begun.</summary>
    public void CheckPlaySound()
    {
        AudioManage.instance.Play(noise.Begin);
        if ((GameSetting.HasBoost(Booster.TurboStove) && !noise.IsMachine) || source.IsPlaying || IsWaiting(Work)) return;
        After(noise.Begin.Length > 0 ? Audio.Length(noise.Begin) - Blend : 0, Work);
    }

    /// <summary>One of them is done.</summary>
    public void CheckStopSound()
    {
        AudioManage.instance.Play(noise.End);
        if (!lstClockPan.Exists(static clock => clock.Phase == ClockPhase.Cooking)) StopAudio();
    }

    /// <summary>Food burnt in one of them.</summary>
    public void PlayBurnedSound() => AudioManage.instance.Play(noise.Burnt);

    public void StopAudio()
    {
        Cancel(Work);
        source.Stop(Fall);
    }

    protected override void Created() => Node.Add(source);

    private void Work() => source.Play(noise.IsLooping ? Blend : 0);
}
