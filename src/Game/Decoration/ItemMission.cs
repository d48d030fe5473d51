namespace Zestova.Game.Decoration;

/// <summary>A card of the to-do list: something that can be built, and the cards it takes.</summary>
public sealed class ItemMission : Node
{
    public ItemMission(AreaPlan plan, MisionData mission) : base("Mission")
    {
        var thing = plan.Things[mission.ID - 1];
        ID = mission.ID;
        Size = new Vector2(332, 300);
        btnDoit = new Button("ui/button-green", ClickDoit, 230, 70)
        {
            Y = -106,
            Children =
            {
                new Row
                {
                    Y = 4,
                    Gap = 8,
                    Children = { new Picture("areas/deco-card", 51, 51), new Label($"{mission.Card}", Looks.Number with { Size = 34 }) },
                },
            },
        };
        Children.Add(
        [
            new Picture("ui/row", Width, Height),
            new Picture($"areas/plot-{plan.Folder}")
            {
                Y = 52,
                Children = { new Picture(thing.Look(AreaState.UsualLook)) { Pivot = Spot.Bottom, Y = -74 }.Within(280, 150) },
            },
            new Label(thing.Title, Looks.Body with { Size = 25 }, 300, 34) { Y = -55 },
            btnDoit,
        ]);
    }

    public int ID { get; }

    public Button btnDoit { get; }

    /// <summary>Builds it: a card flies here, the list makes room, and the player chooses a look. Whoever has too few is told where to get more.</summary>
    public void ClickDoit() => MissionController.Instance?.Begin(this);
}
