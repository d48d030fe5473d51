using System.Collections;

namespace Zestova.Game.WorldMap;

/// <summary>What the last shift brought is shown over its level: a key, then a card, then gems for the piggy bank.</summary>
public sealed partial class ManageLevel
{
    private Routine? flare;

    /// <summary>A third star flares up.</summary>
    public bool IsFlaring => flare is { IsOver: false };

    /// <summary>The player has tapped while something was shown.</summary>
    internal bool IsHurried { get; set; }

    /// <summary>Shows what waits to be shown, one after the other.</summary>
    public void ReUpdateUI()
    {
        if (GameSetting.Num_Levels > 0) Run(ShowWon());
        else GameSetting.isShowKey = GameSetting.isShowCard = GameSetting.CollectPiggy = false;
    }

    private IEnumerator ShowWon()
    {
        overlay.IsActive = true;
        if (GameSetting.isShowKey)
        {
            yield return Fly("ui/icons/key", aside: 30, static () => TopBarMap.Instance?.imgKey);
            GameSetting.isShowKey = false;
            TopBarMap.Instance?.PlayAnimationKey();
            // Whoever is in a hurry knows what it is for.
            if (IsHurried) Infokey.Instance?.Refresh();
            else if (Infokey.Instance is { IsActive: true } gate) strip.AddChild(new AddKeyCard(Won, gate));
        }
        if (GameSetting.isShowCard)
        {
            yield return Fly("ui/icons/card", aside: 0, static () => TopBarMap.Instance?.imgCard);
            GameSetting.isShowCard = false;
            TopBarMap.Instance?.PlayAnimationCard();
        }
        if (GameSetting.CollectPiggy)
        {
            yield return FlyGemPiggy();
            GameSetting.CollectPiggy = false;
        }
        overlay.IsActive = false;
    }

    // The mark goes at once. If the player left before the star has flared up, it would otherwise flare up over the next level that he plays.
    private void FlareUp()
    {
        if (GameSetting.isEffect3star && GameSetting.Num_Levels > 0) flare = Run(Drag_Level[GameSetting.Num_Levels - 1].AnimCompleteLevel());
        GameSetting.isEffect3star = false;
    }

    private IEnumerator Fly(string icon, float aside, Func<Node?> target) =>
        strip.AddChild(new KeyEffect(icon, target) { Anchor = Spot.Left, Position = Won + new Vector2(aside, 0) }).Fly(IsHurried);

    /// <summary>A tap meanwhile: whoever has seen it often wants to go on.</summary>
    private void Hurry()
    {
        IsHurried = true;
        strip.FindFirst<KeyEffect>()?.SetOut();
    }

    /// <summary>Over the level that was played.</summary>
    private Vector2 Won => plan.Levels[GameSetting.Num_Levels - 1] + new Vector2(0, 50);

    private IEnumerator FlyGemPiggy()
    {
        yield return Wait.Until(static () => !LoadingNew.IsHiding);
        if (!IsHurried)
        {
            // First it is seen where it was won.
            var gem = strip.AddChild(new Picture("ui/icons/gem", 64, 64) { Anchor = Spot.Left, Position = Won, Zoom = 0 });
            yield return gem.ScaleTo(0.9f, 0.5f).Ease(Ease.Linear);
            gem.Destroy();
        }
        // The buttons come to the map after the road.
        var target = ButtonMap.Instance?.Find("piggy");
        var from = Drag_Level[GameSetting.Num_Levels - 1].StagePosition + new Vector2(0, 50);
        AudioManage.instance.PlayClickGem();
        for (var i = 0; i < 4 && target is not null; i++)
        {
            // They come after nearly every shift: one is enough to hear.
            var isHeard = i == 0;
            EffectController.Instance.MoveEffectDuration(EffectName.GemFly, from, target.StagePosition, 0.25f, () =>
            {
                if (isHeard) AudioManage.instance.PlayRunGem();
                GameSetting.CollectPiggy = false;
                EventDispatcher.Instance.Dispatch(EventName.UpdateTextGembtnPiggy, DataUtils.GetInt(PlayerPrefKey.GEMPIGGYBANK_COLLECT));
            });
            if (!IsHurried) yield return 0.1f;
        }
        // They are counted before the next window covers the button.
        for (var tenth = 0; tenth < 5 && target is not null && !IsHurried; tenth++) yield return 0.1f;
    }
}
