namespace Zestova.Game.Kitchen;

/// <summary>How far the food has come. The game asks <see cref="ClockBase.Phase"/>.</summary>
public static class ClockBaseNames
{
    extension(ClockBase clock)
    {
        /// <summary>It can be taken.</summary>
        public bool isComplete => clock.Phase == ClockPhase.Done || (clock.Phase == ClockPhase.Empty && clock.Ready is not null);

        public bool Burn => clock.Phase == ClockPhase.Burnt;

        /// <summary>Busy: from the start until the food is gone.</summary>
        public bool isNull => clock.Phase != ClockPhase.Empty;
    }
}
