using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>
/// A level's button on the map: how it looks follows the saved progress alone. Its tap is the one way into a level,
/// for fingers, popups and tutorials alike (see DragSelectLevel.Tap.cs).
/// </summary>
public sealed partial class DragSelectLevel : Button
{
    private static readonly Vector2 keyPlace = new(30, 42), cardPlace = new(-32, 40), starPlace = new(0, -42);

    private static readonly TextLook[] looks =
    [
        new() { Size = 26, Outline = 0xFF1B5C92 },
        new() { Size = 26, Outline = 0xFF4E2482 },
        new() { Size = 30, Outline = 0xFF2C6E1D },
    ];

    private readonly Picture icon = new("map/level-locked");
    private readonly Picture star = new("map/star-0") { Position = starPlace };
    private readonly Label number;
    private readonly Picture key = new("map/marker-key") { Position = keyPlace, Zoom = 0.8f };
    private readonly Picture card = new("map/marker-card") { Position = cardPlace, Zoom = 0.8f };

    public DragSelectLevel(int idLevel)
    {
        this.idLevel = idLevel;
        Name = $"Level{idLevel}";
        Size = new Vector2(96, 100);
        Sound = "";
        Tapped = ClickButton;
        number = new Label($"{idLevel}", looks[0]) { Y = 3 };
        Children.Add([icon, number, star, key, card]);
    }

    public int idLevel { get; }

    /// <summary>The saved stars.</summary>
    public int numberStar { get; private set; }

    /// <summary>Whether the level can be played.</summary>
    public bool unlock { get; private set; }

    /// <summary>An extra shift is offered here.</summary>
    public bool isLevelExtra { get; private set; }

    private static int World => GameSetting.IDWorldMap;

    // At the end of the world there is no gate any more.
    private bool IsGate => idLevel == GameSetting.GetKeyUnlock() && idLevel != GameData.TotalLevels(World);

    private bool IsNext => idLevel == GameSetting.LevelFindKey;

    /// <summary>Shows what the player has reached.</summary>
    public void UpdateLevelStatus()
    {
        var newest = GameData.OnGetLevel(World);
        numberStar = DataManager.GetLevelStage(World, idLevel);
        unlock = idLevel <= newest && !IsGate;
        // What lies behind the gate is a surprise.
        IsActive = idLevel <= GameSetting.GetKeyUnlock();
        number.IsActive = unlock;
        star.IsActive = unlock && !isLevelExtra;
        star.Source = $"map/star-{numberStar}";
        key.IsActive = unlock && !GameSetting.CheckKeyDone(World, idLevel);
        card.IsActive = unlock && !GameSetting.CheckCardDone(World, idLevel);
        Look();
    }

    /// <summary>The third star has just been won: it flares up.</summary>
    public IEnumerator AnimCompleteLevel()
    {
        star.Source = "map/star-2";
        yield return 0.8f;
        star.Source = "map/star-3";
        star.PunchScale(new Vector2(1.7f), 0.8f);
        EffectController.Instance.RunEffect(star, EffectName.EffectStar);
        AudioManage.instance.PlayOpenFood();
        yield return 0.8f;
        GameSetting.isEffect3star = false;
    }

    /// <summary>Offers an extra shift here.</summary>
    public void ChangeUILevelExtra()
    {
        isLevelExtra = true;
        UpdateLevelStatus();
    }

    /// <summary>Falls onto the path and lands with a squash.</summary>
    public void DropIn()
    {
        var place = Position;
        Position = place + new Vector2(0, 110);
        this.FadeTo(1, 0.15f);
        this.MoveTo(place, 0.3f).Ease(Ease.InQuad).Then(() =>
        {
            AudioManage.instance.PlayButtonNormalClick();
            this.PunchScale(new Vector2(1.08f, 0.86f), 0.5f);
        });
    }

    private void Look()
    {
        var isHard = isLevelExtra || HardLevels.Contains(World, idLevel, numberStar);
        icon.Source = !unlock ? "map/level-locked" : IsNext ? "map/level-open" : isHard ? "map/level-hard" : "map/level-done";
        number.Look = looks[IsNext ? 2 : isHard ? 1 : 0];
        icon.StopMotion();
        icon.Zoom = 1;
        if (IsNext && unlock) icon.ScaleTo(1.15f, 0.6f).Ease(Ease.InOutQuad).Loop();
    }
}
