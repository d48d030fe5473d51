namespace Zestova.Game.Social;

/// <summary>A profile in large.</summary>
public sealed class PreviewProfile : Node
{
    public PreviewProfile(ChangeProfileParam profile) : base("Preview") => Children.Add(new Avatar(profile, 200));
}
