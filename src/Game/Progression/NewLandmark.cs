namespace Zestova.Game.Progression;

/// <summary>A sight that still sleeps was tapped: what it asks for, and the way to the next key.</summary>
[Template("Prefabs/NewLandmark")]
public sealed class NewLandmark : UIPopup
{
    private Opening opening = Gates.At(1, 26)!;

    public static void Show(Opening opening) =>
        Templates.Create<NewLandmark>("Prefabs/NewLandmark", UIController.Instance.Node, popup => popup.opening = opening);

    protected override Node Build() => Panel.Around(
        Texts.Of("NewLandmark/Title"), Close,
        new Column
        {
            Gap = 12,
            Children =
            {
                new Row { Gap = 24, Children = { MakeSight(), new Picture("ui/icons/gift", 130, 130) } },
                new Label(Texts.Of("NewLandmark/Content"), Looks.Body, 500, 66),
                new KeyProgress(opening),
            },
        },
        NextJob.MakeKeyButton(this));

    // As it stands on the map.
    private Node MakeSight()
    {
        var sight = new Figure(MapPlan.Of(opening.World).Places.First(place => place.Level == opening.Level).Picture);
        sight.Zoom = MathF.Min(1, 200 / MathF.Max(sight.Width, sight.Height));
        return new Node("Sight") { Size = sight.Size * sight.Zoom, Children = { sight } };
    }

    [State]
    private static void Example() => (GameSetting.IDWorldMap, DataManager.GetDataWorld(1).TotalKeys) = (1, 18);
}
