namespace Zestova.Game.Events;

/// <summary>How the tournament works: one line after the other.</summary>
[Template("Prefab/EventTutContent")]
public sealed class EventTutContent : UIPopup
{
    private readonly Column lines = new() { Gap = 12 };

    protected override Node Build()
    {
        lines.Children.Add(
        [
            Line("ui/icons/star", "FoodTournament/info_text2"),
            Line("festive/box-3", "FoodTournament/info_text3"),
            Line("ui/heart-broken", "FoodTournament/info_text4"),
        ]);
        foreach (var line in lines.Children) line.Opacity = 0;
        return Panel.Around(Texts.Of("SSP/HowTitle"), Close, lines, MakeOk());
    }

    protected override void Opened()
    {
        for (var i = 0; i < lines.Children.Count; i++)
        {
            var line = lines.Children[i];
            line.FadeTo(1, 0.3f).Delay(0.2f * i).RealTime();
            // Its picture turns as it comes.
            After(0.2f * i, () => line.Children[0].Add(new AnimationTutEvent()));
        }
    }

    private static Picture Line(string icon, string term) => new("ui/row", 720, 106)
    {
        Children =
        {
            new Node { X = -300, Y = 3, Zoom = 0, Rotation = -90, Children = { new Picture(icon).Within(84, 76) } },
            new Label(Texts.Of(term), Looks.Body with { Size = 26 }, 560, 76) { X = 46, Y = 3, Align = 0 },
        },
    };
}
