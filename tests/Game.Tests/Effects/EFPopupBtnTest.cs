namespace Zestova.Game.Tests.Effects;

public sealed class EFPopupBtnTest : GameTest
{
    private static readonly Vector2 place = new(40, -20);

    public static TheoryData<MoveType> Ways => [.. Enum.GetValues<MoveType>()];

    [Theory]
    [MemberData(nameof(Ways))]
    public void EveryPartEndsWhereItBelongsHoweverOftenItBegan(MoveType way)
    {
        // A popup over a game that stands still comes in, too.
        App.Clock.Scale = 0;
        var part = new Node { Size = new Vector2(80, 30), Position = place, Zoom = 0.8f };
        var entrance = new EFPopupBtn { Btn = [new PopupPart(part, way, 0.1f, 0.2f)], ScalePopupSlow = true };
        var popup = App.Stage.Root.AddChild(new Node { Children = { part }, Components = { entrance } });
        Step(0.25f);
        popup.IsActive = false;
        Assert.Equal((place, new Vector2(0.8f), 1), (part.Position, part.Scale, part.Opacity));

        popup.IsActive = true;
        Step(0.3f);
        entrance.ReCallShowPopup();
        Step(2.5f);
        Assert.Equal((place, new Vector2(0.8f), 1, 0), (part.Position, part.Scale, part.Opacity, part.Rotation));
        Assert.Equal(Vector2.One, popup.Scale);
    }

    /// <summary>Another button has come beside it since.</summary>
    [Fact]
    public void AButtonThatComesAgainStandsWhereItsRowPutsIt()
    {
        var (other, button) = (new Node { Size = new Vector2(80, 30), IsActive = false }, new Node { Size = new Vector2(80, 30) });
        var popup = App.Stage.Root.AddChild(new Node
        {
            Children = { new Row { Children = { other, button } } },
            Components = { new EFPopupBtn { Btn = [new PopupPart(button, MoveType.FaceIn_Out, 0.1f)] } },
        });
        Step(1);
        var alone = button.X;
        other.IsActive = true;
        Step(0.1f);
        var beside = button.X;
        Assert.NotEqual(alone, beside);
        popup.IsActive = false;
        popup.IsActive = true;
        Step(1);
        Assert.Equal(beside, button.X);
    }

    [Fact]
    public void ALightRunsOverItsButtonEveryFourSeconds()
    {
        var button = new TextButton("", "green", 330, 92);
        var shine = new Shine(button);
        button.Children.Add(shine);
        var popup = App.Stage.Root.AddChild(new Node { Children = { button } });
        var begin = shine.Light.X;
        // At rest it lies beside the button, where it isn't seen.
        Assert.True(shine.IsClipped && MathF.Abs(begin) > button.Width / 2);
        // It is hidden while one is on its way.
        Step(1.5f);
        Assert.True(shine.Light.X > begin);
        popup.IsActive = false;
        popup.IsActive = true;
        List<float> runs = [];
        for (var (tenth, was) = (1, begin); tenth < 85; tenth++, was = shine.Light.X)
        {
            Step(0.1f);
            if (was == begin && shine.Light.X != begin) runs.Add(MathF.Round(tenth / 10f));
        }
        Assert.Equal([1, 5], runs);
    }
}
