namespace Zestova.Game.Kit;

/// <summary>A player's picture in its frame. Those of the puppy have to be won, and move.</summary>
public sealed class Avatar : Node
{
    private const int Social = 3, FirstPuppy = 4, LastPuppy = 6, PuppyFrame = 2, Guests = 8;

    public Avatar(ChangeProfileParam profile, float size) : base("Avatar")
    {
        Size = new Vector2(size);
        if (profile.avatar_id == Social)
        {
            // Until their photo is there, and for all who have none, a guest of the town lends his face.
            Children.Add(new Picture($"ui/avatars/guest-{1 + (profile.fullname.Sum(static letter => letter) % Guests)}", size * 0.86f, size * 0.86f));
            var photo = AddChild(new Photo(size * 0.62f, size * 0.62f));
            if (profile.avatar_url.Length > 0) Photos.Instance.LoadFaceBookOrGoogleAvatar(profile.avatar_url, photo);
        }
        else
        {
            Children.Add(Face(profile.avatar_id, size * 0.86f));
        }
        Children.Add(Frame(profile.avatar_frame, size));
    }

    /// <summary>A frame by its number, so large.</summary>
    public static Node Frame(int frame, float size) => frame == PuppyFrame
        ? Moving("social/frame-puppy", "active", size)
        : new Picture("ui/avatars/frame-1", size, size);

    /// <summary>One of the game's own pictures. They are round and fill their square; for numbers that don't exist it is the first.</summary>
    public static string PictureOf(int avatar) => avatar switch
    {
        >= FirstPuppy and <= LastPuppy => $"social/avatar-puppy-{avatar - FirstPuppy + 1}",
        2 => "ui/avatars/2",
        _ => "ui/avatars/1",
    };

    /// <summary>The same picture as a node of this size; those of the puppy move.</summary>
    public static Node Face(int avatar, float size) => avatar is >= FirstPuppy and <= LastPuppy
        ? Moving(PictureOf(avatar), $"avt{avatar - FirstPuppy + 1}", size)
        : new Picture(PictureOf(avatar), size, size);

    /// <summary>A figure, so large.</summary>
    public static Figure Moving(string figure, string clip, float size)
    {
        var moving = new Figure(figure, clip);
        moving.Zoom = size / moving.Height;
        return moving;
    }
}
