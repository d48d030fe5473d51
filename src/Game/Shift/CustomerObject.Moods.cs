namespace Zestova.Game.Shift;

/// <summary>How a customer feels, for all to see.</summary>
public sealed partial class CustomerObject
{
    private Figure ObjSkeleton = null!;
    private float pace = 1;

    /// <summary>Between a quarter and half of its patience is left.</summary>
    public bool isSad { get; set; }

    /// <summary>Less than a quarter of its patience is left: pays, but tips nothing.</summary>
    public bool isAngry { get; set; }

    /// <summary>The lowest that the face comes, on the canvas: joy begins with bent knees.</summary>
    internal Vector2 Chin => Node.StagePosition + new Vector2(0, ObjSkeleton.HeightOf("head") * 0.88f);

    /// <summary>Plays what the mood says now.</summary>
    public void ShowMood()
    {
        if (Phase == CustomerPhase.Waiting) Play(isAngry ? "angry" : isSad ? "sad" : "idle", true);
    }

    /// <summary>The longest combo ends here: for a moment there is light behind this guest, and on no face.</summary>
    internal void Shine()
    {
        var rays = new Rays { Position = Node.Position + new Vector2(0, ObjSkeleton.HeightOf("head")), Order = Outside, Zoom = 0.2f };
        Node.Parent!.Children.Insert(0, rays);
        rays.ScaleTo(0.8f, 0.3f).Ease(Ease.OutBack);
        rays.FadeTo(0, 0.5f).Delay(0.9f).Then(rays.Destroy);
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
