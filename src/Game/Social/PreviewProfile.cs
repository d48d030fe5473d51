namespace Zestova.Game.Social;

/// <summary>A profile in large; puppies move.</summary>
public sealed class PreviewProfile : Node
{
    private const int FirstPuppy = 4, LastPuppy = 6;

    // Pictures of the other kind are smaller.
    private const float Zoomed = 1.36f;

    public PreviewProfile(ChangeProfileParam profile) : base("Preview")
    {
        Zoom = 1.25f;
        var number = profile.avatar_id - FirstPuppy + 1;
        Children.Add(profile.avatar_id switch
        {
            >= FirstPuppy and <= LastPuppy => new Figure($"social/avatar-puppy-{number}", $"avt{number}"),
            3 => new Avatar(profile, 150),
            _ => new Picture($"ui/avatars/{Math.Clamp(profile.avatar_id, 1, 2)}") { Zoom = Zoomed },
        });
        Children.Add(profile.avatar_frame == 2 ? new Figure("social/frame-puppy", "active") : new Picture("social/frame-gold"));
    }
}
