namespace Zestova.Game.Kit;

/// <summary>A player's picture in its frame.</summary>
public sealed class Avatar : Node
{
    private const int Social = 3, Last = 6, LastFrame = 2;

    public Avatar(ChangeProfileParam profile, float size) : base("Avatar")
    {
        Size = new Vector2(size);
        if (profile.avatar_id == Social)
        {
            var photo = AddChild(new Photo(size * 0.62f, size * 0.62f));
            if (profile.avatar_url.Length > 0) GameController.Instance.LoadFaceBookOrGoogleAvatar(profile.avatar_url, photo);
        }
        else
        {
            Children.Add(new Picture($"ui/avatars/{(profile.avatar_id is > 0 and <= Last ? profile.avatar_id : 1)}", size * 0.86f, size * 0.86f));
        }
        Children.Add(new Picture($"ui/avatars/frame-{Math.Clamp(profile.avatar_frame, 1, LastFrame)}", size, size));
    }
}
