using System.Collections;
using System.Reflection;

namespace Zestova.Game.Tests;

/// <summary>All that the running game knows, by name: its static values with what they lead to, its services and the preferences.</summary>
internal sealed class Knowledge
{
    private const int Depth = 4;

    private readonly HashSet<object> known = new(ReferenceEqualityComparer.Instance);

    public Knowledge()
    {
        foreach (var type in new[] { typeof(PopupBase), typeof(Fresh) }.SelectMany(static floor => floor.Assembly.GetTypes()).SelectMany(WithBases).Distinct())
        {
            if (type.ContainsGenericParameters || type.Name.StartsWith('<')) continue;
            Add(type.IsGenericType ? type.GenericTypeArguments[0].Name : type.Name, type, null, 0);
        }
        // In a store the order of the entries only tells which was asked for first.
        foreach (var key in App.Preferences.Keys)
        {
            Facts[$"preference {key}"] = string.Join(',', $"{App.Preferences.Get(key)}".Trim('{', '}').Split(',').Order());
        }
    }

    public Dictionary<string, string> Facts { get; } = [];

    // A singleton's instance is kept in its base.
    private static IEnumerable<Type> WithBases(Type type)
    {
        yield return type;
        for (var parent = type.BaseType; parent is { IsConstructedGenericType: true }; parent = parent.BaseType) yield return parent;
    }

    private void Add(string name, Type type, object? owner, int depth)
    {
        foreach (var field in type.GetFields(
            BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly | (owner is null ? BindingFlags.Static : BindingFlags.Instance)))
        {
            // That of a property is called <Name>k__BackingField.
            if (!field.IsLiteral)
            {
                Add(
                    $"{name}.{(field.Name.Split('<', '>') is [_, { Length: > 0 } property, _] ? property : field.Name)}",
                    field.GetValue(owner),
                    depth);
            }
        }
    }

    private void Add(string name, object? value, int depth)
    {
        switch (value)
        {
            // Times since the program began are doubles.
            case null or "" or 0 or false or double or Type or Assembly or Task or Delegate or Node or Component { IsDestroyed: true }:
                return;
            case string or ValueType when value is string or DateTime or TimeSpan or Vector2 || value.GetType().IsPrimitive || value.GetType().IsEnum:
                Facts[name] = $"{value}";
                return;
        }
        // What has ended stays in it until somebody asks.
        if (value.GetType() is { IsGenericType: true } kept && kept.GetGenericTypeDefinition() == typeof(Known<>))
        {
            Add(name, kept.GetProperty("Now")!.GetValue(value), depth);
            return;
        }
        if (depth == Depth || !known.Add(value)) return;
        if (value is IDictionary entries)
        {
            foreach (DictionaryEntry entry in entries) Add($"{name}[{entry.Key}]", entry.Value, depth + 1);
        }
        else if (value is IEnumerable items and not Component)
        {
            foreach (var (i, item) in items.Cast<object?>().Index()) Add($"{name}[{i}]", item, depth + 1);
        }
        else
        {
            for (var type = value.GetType(); type is not null && type != typeof(Component) && type != typeof(object); type = type.BaseType)
            {
                Add(name, type, value, depth + 1);
            }
        }
    }
}
