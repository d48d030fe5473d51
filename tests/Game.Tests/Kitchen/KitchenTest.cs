using Zestova.Game.Tests.Shift;

namespace Zestova.Game.Tests.Kitchen;

/// <summary>Base of tests that cook, by tapping things where they stand on the screen.</summary>
public abstract class KitchenTest : ShiftTest
{
    protected static ManageRestarant Kitchen => ManageRestarant.Instance!;

    /// <summary>What stands on the plates, 0 for nothing or bare dough.</summary>
    protected static int[] Plates => [.. Kitchen.lstStorage.Select(plate => plate.isFull ? plate.IDFood : 0)];

    /// <summary>Opens a kitchen without guests, with everything unlocked and all items at one level, or their highest.</summary>
    protected void Open(int restaurant, int upgrades = 3)
    {
        KitchenStates.Prepare(restaurant, upgrades);
        Templates.Create($"Prefab/Restaurant/Restaurant{restaurant}", App.Stage.Root);
        Step();
        Kitchen.OpenFood();
        // What is introduced hops into its place.
        Step(1);
    }

    /// <summary>Taps places by their names, one after the other. A number is a wait of so many seconds.</summary>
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
}
