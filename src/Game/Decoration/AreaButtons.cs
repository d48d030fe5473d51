namespace Zestova.Game.Decoration;

/// <summary>The buttons at the edges of a decoration area: back to the map, what is to be done, the lucky wheel, the settings.</summary>
public sealed class AreaButtons : Component
{
    private readonly Label cards = new("", Looks.Counter, 54, 32) { Position = new Vector2(16, -35) };

    protected override void Created()
    {
        Node.Stretch = Edges.None;
        Node.Children.Add(
        [
            new Button("map/button-map", AreaDoor.Leave) { Anchor = Spot.TopLeft, Position = new Vector2(52, -52), Components = { new TutorialTarget(PosTarget.btnBackMapDecorate) } },
            new Button("map/button-settings", static () => UIController.Instance.InitSetting()) { Anchor = Spot.TopRight, Position = new Vector2(-52, -52) },
            new Button("garden/button-list", static () => UIController.Instance.InitMissionNew()) { Name = "List", Anchor = Spot.BottomLeft, Position = new Vector2(70, 74), Children = { cards }, Components = { new TutorialTarget(PosTarget.btnMissionDecorate) } },
        ]);
        if (UIController.Has(nameof(UIController.InitPopupSpinWheel)))
        {
            Node.Children.Add(new Button("map/button-wheel", static () => UIController.Instance.InitPopupSpinWheel()) { Anchor = Spot.BottomRight, Position = new Vector2(-52, 54) });
        }
        this.Listen(EventName.HideNavi, (_, _) => Fade(0));
        this.Listen(EventName.ShowNavi, (_, _) => Fade(1));
        Every(0.25f, () => cards.Text = $"{DataManager.m_DataCurrency.TotalCard}", first: 0);
    }

    private void Fade(float opacity)
    {
        Node.StopMotion();
        Node.FadeTo(opacity, 0.25f);
    }
}
