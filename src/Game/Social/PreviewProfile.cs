namespace Zestova.Game.Social;

/// <summary>A profile in large.</summary>
public sealed class PreviewProfile : Node
{
    public PreviewProfile(ChangeProfileParam profile) : base("Preview")
    {
        Zoom = 1.25f;
        Children.Add([profile.avatar_id == ChangeProfile.SocialPicture ? new Avatar(profile, 150) : Avatar.Face(profile.avatar_id, 128), Frame(profile.avatar_frame, 160)]);
    }

    /// <summary>A frame by its number, so large.</summary>
    public static Node Frame(int frame, float size) => frame == 2 ? Avatar.Moving("social/frame-puppy", "active", size) : new Picture("social/frame-gold", size, size);
}
