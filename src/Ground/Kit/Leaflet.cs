namespace Zestova.Game.Kit;

/// <summary>A page to read: a term for its title, and the same with "Text" behind for its words, which may name the folder of the saves by {0}.</summary>
[Template("Kit/Leaflet")]
public sealed class Leaflet : UIPopup
{
    public string Term { get; set; } = "Privacy/Policy";

    protected override Node Build() => Panel.Around(
        Texts.Of(Term), Close, new Label(Texts.Of(Term + "Text", App.DataFolder ?? ""), Looks.Body, 760, 300), MakeOk());
}
