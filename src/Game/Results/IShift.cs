namespace Zestova.Game.Results;

/// <summary>
/// What the result screens ask of the shift below them. Its controller implements this and is found by it. It opens the screens by their
/// templates and needs to tell them nothing: "UI/Gameplay/GameWin", "Prefab/LevelFailed", "UI/Gameplay/GamePause", and for a
/// shift that can still be saved "UI/Gameplay/UIChance", "UI/Gameplay/NeedBuyTime", "UI/Gameplay/NeedBuyCus".
/// </summary>
public interface IShift
{
    /// <summary>Why most shifts are lost; a broken <see cref="LevelRule"/> has a number of its own.</summary>
    const int GoalMissed = 1;

    /// <summary>The running shift, or null.</summary>
    static IShift? Now => App.Stage.Root.FindFirst<IShift>();

    /// <summary>The shift goes on with exactly so many more seconds or guests, whichever the level counts; the first guest comes at once.</summary>
    void GoOn(int amount);

    /// <summary>The shift goes on although its rule was broken: pans get all their time until burning again, or waiting guests all their patience.</summary>
    void Forgive();

    /// <summary>A booster that was chosen during the pause begins to work.</summary>
    void StartBooster(int number);

    /// <summary>The shift is won: pays for it, the first time that it is asked, and tells what it has brought.</summary>
    WinResult Win();

    /// <summary>Nothing saves the shift any more.</summary>
    /// <param name="typelost"><see cref="GoalMissed"/>, or the number of the broken rule.</param>
    void InitGameLose(int typelost);

    /// <summary>Back to the map, past offers and ads.</summary>
    /// <param name="showsOffers">False: only an ad may come in between.</param>
    void Leave(bool showsOffers = true);
}
