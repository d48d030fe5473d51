namespace Zestova.Game.Effects;

/// <summary>
/// Lets effects burst and things fly, in front of everything: <c>EffectController.Instance.RunEffectTransForm(place, EffectName.EffectCollectCoin)</c>.
/// Places are those of the canvas. Whoever waits for a landing is called, unless the scene ends before.
/// </summary>
public sealed partial class EffectController : Component
{
    // Seconds after which nothing of an effect is left.
    private const float Longest = 5.5f, LongestTrail = 1;

    private const int InFront = 50, Behind = -1;

    private static EffectController? instance;

    // Effects that have ended, ready for the next time in this scene: in the next one coins may look different.
    private readonly Node EffectPool = new("EffectPool") { IsActive = false };
    private Node? parent;

    public static EffectController Instance => instance.Alive() ?? (instance = Services.Add(new EffectController()));

    /// <summary>Where effects live. It ends with the scene.</summary>
    public Node ParentEffect
    {
        get
        {
            if (parent.Alive() is { } known) return known;
            EffectPool.Children.Clear();
            return parent = App.Stage.Root.AddChild(new Node("ParentEffect") { Stretch = Edges.None, Size = App.Stage.Root.Size, Order = InFront });
        }
    }

    /// <summary>A burst at a place.</summary>
    public void RunEffectTransForm(Vector2 posShow, string name, Action? action = null)
    {
        if (Show(name, posShow) is not { } effect) return;
        effect.After(Longest, () => Keep(effect));
        action?.Invoke();
    }

    /// <summary>A burst on something.</summary>
    public void RunEffect(Node posShow, string name, Action? action = null) => RunEffectTransForm(posShow.StagePosition, name, action);

    /// <summary>False while a window stands over the game that has nothing to do with what still flies: it goes on behind everything.</summary>
    public bool IsSeen
    {
        set => parent.Alive()?.Order = value ? InFront : Behind;
    }

    protected override void Created() => Node.Children.Add(EffectPool);

    internal Node? Show(string name, Vector2 place)
    {
        var scene = ParentEffect;
        if ((EffectPool.Find(name) ?? EffectDatas.Create(name)) is not { } effect) return null;
        effect.Position = place;
        return scene.AddChild(effect);
    }

    /// <summary>Puts an effect away as it was in the beginning.</summary>
    private void Keep(Node effect)
    {
        effect.StopMotion();
        (effect.Opacity, effect.Zoom) = (1, 1);
        foreach (var part in effect.Children)
        {
            part.IsActive = true;
            (part as Particles)?.Play();
        }
        EffectPool.Children.Add(effect);
    }
}
