namespace Zestova.Game.Tests.Kitchen;

/// <summary>Base of tests that cook: a kitchen alone, whose places are tapped where they stand on the screen.</summary>
public abstract class KitchenTest : GameTest
{
    protected ManageRestarant Kitchen { get; private set; } = null!;

    /// <summary>Opens a kitchen with everything unlocked, all items at one level.</summary>
    protected void Open(int restaurant, int upgrades = 3)
    {
        Templates.Register(typeof(ManageRestarant).Assembly);
        KitchenStates.Prepare(restaurant, upgrades);
        Kitchen = Templates.Create<ManageRestarant>($"Prefab/Restaurant/Restaurant{restaurant}", App.Stage.Root)!;
        Step();
        Kitchen.OpenFood();
        // What is introduced hops into its place.
        Step(1);
    }

    /// <summary>Taps places by their names, one after the other; "2" is a wait of so many seconds.</summary>
    protected void Tap(string places)
    {
        foreach (var place in places.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (float.TryParse(place, out var seconds))
            {
                Step(seconds);
                continue;
            }
            App.Stage.Input.Tap(Kitchen.Node.Find(place)!.StagePosition);
            Step();
        }
    }

    /// <summary>What stands on the plates, 0 for nothing.</summary>
    protected int[] Plates => [.. Kitchen.lstStorage.Select(plate => plate.isFull ? plate.IDFood : 0)];
}
