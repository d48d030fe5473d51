namespace Zestova.Game.Shift;

/// <summary>A customer, from the door to the bar and out again.</summary>
public sealed class CustomerObject : Component
{
}
