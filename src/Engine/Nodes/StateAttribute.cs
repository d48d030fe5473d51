namespace Zestova.Engine.Nodes;

/// <summary>
/// Marks a static method of a template or scene that prepares the game for one of its looks, before it is made:
/// <c>[State("three stars")] private static void ThreeStars() => …</c>. The workbench and the tests show every one;
/// the one without a name is what it needs in any case.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class StateAttribute(string name = "") : Attribute
{
    public string Name { get; } = name;
}
