namespace Zestova.Game.Shift;

/// <summary>A booster begins to work: it is announced in large letters, then flies to its badge in the top bar.</summary>
public sealed class BoostpriceEffect(int number) : Component
{
    /// <summary>Seconds until the place is free for the next one.</summary>
    public const float Reading = 1.1f;

    private const float Flight = 1;

    private static readonly Vector2 place = new(0, -40), posJump = new(449, -106);

    public static void Show(int number) =>
        EffectController.Instance.ParentEffect.AddChild(new Node("Booster") { Position = place, Components = { new BoostpriceEffect(number) } });

    protected override void Created()
    {
        var icon = new Picture($"ui/icons/boost_{number}", 120, 120);
        var name = new Label(Texts.Of($"Boost_{number}"), Looks.Title, 600, 70) { Y = -90 };
        Node.Children.Add([icon, name]);
        Node.Zoom = 0;
        Node.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        AudioManage.instance.PlayUseBoostSound();
        name.FadeTo(0, 0.2f).Delay(Reading);
        After(Reading, Fly);
    }

    private void Fly()
    {
        if (TopBar.instance is not { } bar)
        {
            Node.Destroy();
            return;
        }
        var target = Node.Parent!.FromStage(bar.MakeRoomFor(number));
        Node.ScaleTo(0.4f, Flight);
        Node.FollowCornersTo([posJump, target], Flight).Ease(Ease.InQuad).Then(() =>
        {
            TopBar.instance?.ShowBooster(number);
            Node.Destroy();
        });
    }
}
