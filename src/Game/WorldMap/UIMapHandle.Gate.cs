using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// A gate opens, in the order of this file: all its keys are there, the restaurant or sight behind it opens, the gift is unpacked, and the next levels
/// drop onto the path. What a gate asks for, opens and pays stands in <see cref="Gates"/>.
/// </summary>
public sealed partial class UIMapHandle
{
    /// <summary>The levels of a new group are dropping in.</summary>
    public bool effectUnlock { get; private set; }

    // The second world's first restaurant asks for no keys: it opens as soon as the player arrives.
    private IEnumerator OpenFirst(Opening first)
    {
        ManageLevel.Instance!.imgOvelay.IsActive = true;
        yield return Wait.Until(static () => !LoadingNew.IsHiding);
        OpenGate(first);
    }

    /// <summary>All keys are there: a restaurant opens at once, a sight waits for the player's tap. The map may go on by itself again.</summary>
    public void GoToGate(Opening opening)
    {
        ManageLevel.Instance!.isAutoShowLevel = true;
        if (opening.Restaurant > 0) OpenGate(opening);
        else ObjectMap.Instance!.SightOf(opening)?.Call();
    }

    /// <summary>Opens it: saved and paid first, then shown. False when it isn't due.</summary>
    public bool OpenGate(Opening opening)
    {
        if (Gates.Open(opening) is not { } paid) return false;
        Run(Show(opening, paid));
        return true;
    }

    private IEnumerator Show(Opening opening, IReadOnlyList<Prize> paid)
    {
        var path = ManageLevel.Instance!;
        path.isAutoShowLevel = path.imgOvelay.IsActive = true;
        if (ObjectMap.Instance!.Restaurants.Find(house => house.Id == opening.Restaurant) is { } house)
        {
            OnItsWay.Add(house, paid);
            yield return house.Build();
            path.imgOvelay.IsActive = false;
            OnItsWay.Land(house);
            // This window unpacks the gift when it closes.
            NewRestaurant.Show(house.Id, paid);
        }
        else
        {
            yield return ObjectMap.Instance.SightOf(opening)!.Leave();
            path.imgOvelay.IsActive = false;
            UnpackGift();
        }
    }

    /// <summary>Unpacks the gift if there is one. The new levels come when its window has closed.</summary>
    public void UnpackGift()
    {
        if (Gates.HasGift) UIController.Instance.InitMysteryGift();
        if (MysteryGift.Instance is { } gift) gift.Closed += EffectUnlock;
        else EffectUnlock();
    }

    /// <summary>Lets the levels that a gate has opened drop onto the path, one by one, or after a tap all at once; then the map goes on by itself.</summary>
    public void EffectUnlock()
    {
        if (!effectUnlock) Run(DropLevels());
    }

    private IEnumerator DropLevels()
    {
        var path = ManageLevel.Instance!;
        var hidden = path.Drag_Level.Where(level => !level.IsActive).ToArray();
        effectUnlock = path.imgOvelay.IsActive = true;
        path.IsHurried = false;
        GameSetting.SetlevelKey();
        path.ScrollMap(GameSetting.LevelFindKey + 3);
        yield return 0.4f;
        path.UpdateLevels();
        var fresh = hidden.Where(level => level.IsActive).ToArray();
        foreach (var level in fresh) level.Opacity = 0;
        if (GameSetting.LevelFindKey > 1 && TopBarMap.Instance is { } bar) path.Drag_Level[GameSetting.LevelFindKey - 1].TakeKey(bar.imgKey.StagePosition);
        foreach (var level in fresh)
        {
            level.DropIn();
            if (!path.IsHurried) yield return 0.1f;
        }
        yield return path.IsHurried ? 0.4f : 0.8f;
        effectUnlock = path.imgOvelay.IsActive = false;
        ObjectMap.Instance?.Refresh();
        ObjectMap.Instance?.Restaurants.ForEach(static restaurant => restaurant.Celebrated());
        RefreshShowPopup();
    }
}
