namespace Zestova.Game.Kitchen;

/// <summary>The foods that levels bring: each is introduced once, and simply there from then on.</summary>
public abstract partial class ManageRestarant
{
    private static readonly ParticleLook sparks = new("map/effects/spark") { Burst = 14, Life = (0.35f, 0.6f), Speed = (80, 220), Scale = (0.9f, 0.2f) };

    // What comes with each food of the "Food" table.
    private readonly Dictionary<int, List<Node>> coming = [];

    /// <summary>Opens the kitchen: shows what the level brings, then starts the shift.</summary>
    public void OpenFood()
    {
        foreach (var food in plan.Foods)
        {
            if (!HasCome(food) || IsKnown(food)) continue;
            foreach (var node in coming.GetValueOrDefault(food, []))
            {
                node.IsActive = true;
                // Its pans and plates are simply there, and finished pieces lie on their machine.
                if (node.Get<ItemClickBase>() is { Station: not (Pan or Pieces) }) Introduce(node);
            }
            OpenSoundFood();
            DataUtils.SetString(KeyOf(food), "OK");
        }
        SetTutorial();
        // Now that a lesson may run: drinks don't let a learner wait.
        foreach (var station in LstItemClick) station.Station.Open(station);
    }

    /// <summary>The kitchen is ready: the shift begins.</summary>
    public void SetTutorial()
    {
        GameSetting.OnUseBoostLevelscreen();
        GameSetting.LoadTutorials();
        GameManage.Instance?.LoadItem();
        GameManage.Phase = ShiftPhase.Open;
        GameManage.Instance?.CountTime();
    }

    /// <summary>Whether the level brings a food, or an earlier one did.</summary>
    protected virtual bool HasCome(int food) => GameSetting.Num_Levels >= GameSetting.UnlockFood[food];

    /// <summary>Where it is saved that a food was introduced.</summary>
    protected virtual string KeyOf(int food) => $"{PlayerPrefKey.KNOWN_FOOD}{restaurant}_Food{food}";

    private bool IsKnown(int food) => food == 0 || DataUtils.HasKey(KeyOf(food));

    /// <summary>Shows a thing only once its food has come.</summary>
    private void ComesWith(int food, Node node)
    {
        node.IsActive = IsKnown(food);
        if (!coming.TryGetValue(food, out var nodes)) coming[food] = nodes = [];
        nodes.Add(node);
    }

    // A ring of light, then the thing itself, then sparks.
    private static void Introduce(Node node)
    {
        var ring = new Picture("map/effects/ring") { Position = node.Position, Zoom = 0.2f };
        node.Parent!.Children.Add(ring);
        ring.ScaleTo(1.4f, 0.5f);
        ring.FadeTo(0, 0.5f).Delay(0.4f).Then(ring.Destroy);
        var effect = node.Add(new UIEffectItem());
        node.Zoom = 0;
        node.After(0.2f, effect.PlayEffect);
        node.After(0.4f, () => node.Parent.Children.Add(new Particles(sparks) { Position = node.Position, DestroysItself = true }));
    }

    private void OpenSoundFood()
    {
        if (soundOpenFood || plan.IsQuiet) return;
        soundOpenFood = true;
        AudioManage.instance.PlayOpenFood();
    }
}
