namespace Zestova.Game.Upgrades;

/// <summary>What is new in a kitchen comes in a box.</summary>
internal static class Unboxing
{
    /// <summary>A moment later the lid flies off, and there it is.</summary>
    /// <param name="box">A closed one in front of it.</param>
    public static void Unbox(this Node item, Figure box, Action opened)
    {
        item.Zoom = 0;
        box.Happened += _ =>
        {
            opened();
            item.ScaleTo(1, 0.3f).Ease(Ease.OutBack).RealTime();
            // The stars would burst over the board that quick hands have opened by now, or over what comes next.
            if (InfoUpgrade.Instance is null && !item.IsLeaving) EffectController.Instance.RunEffect(item, EffectName.EffectDefaul);
        };
        box.Ended += _ => box.Destroy();
        box.Play("open");
    }
}
