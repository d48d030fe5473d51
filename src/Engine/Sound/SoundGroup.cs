namespace Zestova.Engine.Sound;

/// <summary>Sounds that are turned up and down together. Set by the game, read by the device's thread.</summary>
internal sealed class SoundGroup(string name)
{
    private volatile float decibels, gain = 1;

    public string Name => name;

    public float Gain => gain;

    public float Decibels
    {
        get => decibels;
        set
        {
            decibels = value;
            gain = value <= -80 ? 0 : MathF.Pow(10, value / 20);
        }
    }
}
