namespace Zestova.Game.Kitchen;

/// <summary>
/// A place for a pizza: a tap puts dough on it, and when there is sauce on the dough, puts the pizza into the oven.
/// When no oven is free, two quick taps throw it away.
/// </summary>
public sealed class StorageRes8 : StorageBase
{
    private readonly KitchenRow ovens;

    // Nobody eats a raw pizza.
    public StorageRes8(ManageRestarant kitchen, KitchenRow row) : base(kitchen, row)
    {
        ovens = row.Ovens!;
        isDontServe = true;
    }

    // The stations where a hand points when something is missing.
    private int Dough => Kitchen.LstItemClick.FindIndex(static station => station.Station is Bun);

    private int Sauce => Kitchen.LstItemClick.FindIndex(static station => station.Station.Steps.Any(static step => step.From == 0));

    public override void OnClickServe()
    {
        AudioManage.instance.PlayGetPlate();
        Hop();
        if (!isFull)
        {
            Put(0);
            EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
        }
        else if (IDFood == 0)
        {
            EventDispatcher.Instance.Dispatch(EventName.SetHandError, (Sauce, false, 0));
        }
        else
        {
            CheckPanPizza();
            if (isFull && Taps.IsSecond()) Throw();
        }
    }

    /// <summary>No pizza was ready for what was tapped: a hand points at the sauce that bare dough needs, or else at the dough for an empty plate.</summary>
    public static void ShowMissing(ReadOnlySpan<StorageBase> plates)
    {
        var missing = 0;
        foreach (var plate in plates)
        {
            missing = Math.Max(missing, !plate.isFull
                ? ((StorageRes8)plate).Dough
                : plate.IDFood == 0 ? ((StorageRes8)plate).Sauce : 0);
        }
        if (missing > 0) EventDispatcher.Instance.Dispatch(EventName.SetHandError, (missing, false, 0));
    }

    /// <summary>Puts the pizza into the first free oven.</summary>
    private void CheckPanPizza()
    {
        foreach (var oven in Kitchen.Stations(ovens))
        {
            if (oven._clock is not OvenClock { Phase: ClockPhase.Empty } clock) continue;
            clock.Bake(IDFood);
            ServerDone();
            return;
        }
    }
}
