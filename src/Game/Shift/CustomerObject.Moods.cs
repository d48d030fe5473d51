namespace Zestova.Game.Shift;

/// <summary>How a customer feels, for all to see.</summary>
public sealed partial class CustomerObject
{
    private Figure ObjSkeleton = null!;
    private float pace = 1;

    /// <summary>Has waited for more than half of its patience.</summary>
    public bool isSad { get; set; }

    /// <summary>Has lost nearly all of it: pays, but tips nothing.</summary>
    public bool isAngry { get; set; }

    /// <summary>Plays what the mood says now.</summary>
    public void ShowMood()
    {
        if (Phase == CustomerPhase.Waiting) Play(isAngry ? "angry" : isSad ? "sad" : "idle", true);
    }

    private void PlayOrder() => Play("order", false);

    private void AfterClip(string name)
    {
        if (name == "order") ShowMood();
    }

    private void Play(string clip, bool isLooped, float pace = 1, string? face = null)
    {
        this.pace = pace;
        ObjSkeleton.Play(clip, isLooped, face: face);
        ObjSkeleton.Speed = GameSetting.isOnPause ? 0 : pace;
    }
}
