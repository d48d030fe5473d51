namespace Zestova.Game.Progression;

/// <summary>A complete world is celebrated: its four restaurants in the evening, guests who cheer, and the chef who takes a bow.</summary>
public sealed class WorldParty : Node
{
    private static readonly (string Guest, float X, float Y, float Size)[] guests =
    [
        ("businessman", -566, -152.6f, 0.62f), ("nurse", -436, -152.6f, 0.62f), ("chefcritic", -316, -152.6f, 0.62f),
        ("student", 300, -152.6f, 0.62f), ("rocker", 424, -152.6f, 0.62f), ("builder", 560, -152.6f, 0.62f),
        ("grandma", -384, -199.8f, 0.66f), ("girl", -236, -199.8f, 0.66f), ("tourist", 246, -199.8f, 0.66f),
    ];

    public WorldParty(int world) : base("WorldParty")
    {
        var host = new Figure("people/host", "bow") { Position = new Vector2(6, -111), Zoom = 0.9f };
        host.Ended += _ => host.Play("idle");
        host.Every(4, () => host.Play("bow"));
        float[] places = [-474, -196, 196, 474];
        Children.Add(
        [
            Ground(),
            new Fireworks(),
            .. places.Select((x, i) => new Picture(MapPlan.House((world * 4) - 3 + i)) { Position = new Vector2(x, 22) }),
            new Confetti(),
            new WinRibbon(Texts.Of("WorldMap/WorldComplete")) { Y = 290, Zoom = 1.1f },
            new Row
            {
                Y = 190,
                Gap = 44,
                Children =
                {
                    Sum("ui/icons/star", $"{Stars(world)} / {3 * GameData.TotalLevels(world)}"),
                    Sum("ui/icons/key", $"{GameData.TotalLevels(world)} / {GameData.TotalLevels(world)}"),
                    Sum("kitchen1/hud/customers", NumberText.Of(DataManager.GetDataAchievement().GetScoreAchiment(Achievements.ServedGuests))),
                },
            },
            .. guests.Take(6).Select(Cheer),
            new Picture("worlds/stage") { Y = -262, Zoom = 1.06f },
            host,
            .. guests.Skip(6).Select(Cheer),
        ]);
    }

    // The promenade; wider windows see more of it.
    private static Node Ground()
    {
        const float step = 1279;
        return new Node("Promenade") { Children = { new Picture("worlds/party") { X = -step, Scale = new Vector2(-1, 1) }, new Picture("worlds/party") { X = step, Scale = new Vector2(-1, 1) }, new Picture("worlds/party") } };
    }

    private static int Stars(int world) => Enumerable.Range(1, GameData.TotalLevels(world)).Sum(level => DataManager.GetLevelStage(world, level));

    private static Picture Sum(string icon, string text) => new("ui/chip", 172, 44)
    {
        Children = { new Picture(icon) { X = -78 }.Within(54, 54), new Label(text, Looks.Number with { Size = 24 }, 116, 36) { X = 14 } },
    };

    // One after the other, as in any crowd.
    private static Figure Cheer((string Guest, float X, float Y, float Size) guest, int index)
    {
        var figure = new Figure($"people/{guest.Guest}", "idle") { Position = new Vector2(guest.X, guest.Y), Scale = new Vector2(guest.X is < 0 and > -320 ? -guest.Size : guest.Size, guest.Size) };
        figure.After(0.3f + (index * 0.17f), () => figure.Play(index % 2 == 0 ? "happy" : "react-goal", loop: true));
        return figure;
    }
}
