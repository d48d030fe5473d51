namespace Zestova.Game.Progression;

/// <summary>For kitchens, screens and worlds that are still being built.</summary>
[Template("Prefabs/ComingSoon")]
public sealed class ComingSoon : UIPopup
{
    protected override Node Build() =>
        MessagePanel.Make(Texts.Of("Coming soon"), Texts.Of("ContentComingsoon"), new Picture("title/icon", 150, 150), Close, MakeOk());
}
