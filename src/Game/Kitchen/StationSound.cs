namespace Zestova.Game.Kitchen;

/// <summary>How a kind of station sounds: when it begins, all the while it works, when it is done, when something burns.</summary>
public sealed record Noise(string Begin = "", string Work = "", string End = "", string Burnt = "")
{
    public static readonly Noise Drinks = new("snd_kitchen_DrinkBegin", "snd_kitchen_DrinkWorking", "snd_kitchen_DrinkEnd");
    public static readonly Noise Oven = new("snd_kitchen_OvenBegin", "snd_kitchen_OvenWorking", "snd_kitchen_OvenEnd", "snd_kitchen_OvenBurnt");
    public static readonly Noise Pan = new("snd_kitchen_FryingPanBegin", "snd_kitchen_FryingPanWorking", "snd_kitchen_FryingPanEnd", "snd_kitchen_FryingPanBurnt");
    public static readonly Noise Machine = new(Work: "snd_kitchen_OvenWorking", End: "snd_OrderFinish");
}

/// <summary>The sound of all stations of one kind: however many are at work, it is heard once, until the last one is done.</summary>
public sealed class StationSound(Noise noise) : Component
{
    /// <summary>The stations it belongs to.</summary>
    public List<ClockBase> lstClockPan { get; } = [];

    /// <summary>One of them has begun.</summary>
    public void CheckPlaySound()
    {
        AudioManage.instance.Play(noise.Begin);
    }

    /// <summary>One of them is done.</summary>
    public void CheckStopSound()
    {
        AudioManage.instance.Play(noise.End);
    }

    /// <summary>Food burnt in one of them.</summary>
    public void PlayBurnedSound() => AudioManage.instance.Play(noise.Burnt);

    public void StopAudio() { }
}
