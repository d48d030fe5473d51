using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zestova.Game.Startup;

/// <summary>
/// A fresh game in the same process: every static value of the game is what it was when the program began.
/// So a static field may begin as a number, a flag, a text, nothing, an array of these, or an empty collection;
/// whatever else it is to hold is created on first use.
/// </summary>
public static class Fresh
{
    private static readonly Assembly[] floors = [typeof(PopupBase).Assembly, typeof(Fresh).Assembly];

    private static readonly Lazy<List<(FieldInfo Field, Func<object?> First)>> fields = new(() => Find(floors.SelectMany(static floor => floor.GetTypes())));

    /// <summary>
    /// Ends the running game and starts anew: see <see cref="App.Start"/>. The first call looks at how everything begins,
    /// so it has to come before anything of the game has run.
    /// </summary>
    public static void Start(string? dataFolder = null, TimeProvider? time = null)
    {
        // What is destroyed may still write to static fields, and what it saves belongs to the old game.
        App.Stage.Clear();
        App.Preferences.Flush();
        HoldUp.Until(LocalTrace.Written);
        foreach (var (field, first) in fields.Value) field.SetValue(null, first());
        foreach (var until in Until.All) until.Comes();
        Templates.Clear();
        Register();
        App.Start(dataFolder, time);
        SaveRepairs.OnThisComputer();
    }

    /// <summary>Takes in all scenes and screens, of the ground and of the features.</summary>
    public static void Register()
    {
        foreach (var floor in floors) Templates.Register(floor);
    }

    /// <summary>The static fields of these types that can change, each with a way to make its first value again.</summary>
    internal static List<(FieldInfo Field, Func<object?> First)> Find(IEnumerable<Type> types)
    {
        var found = new List<(FieldInfo, Func<object?>)>();
        foreach (var type in types.SelectMany(WithBases).Distinct())
        {
            // The compiler's own types only keep delegates that never change; those of open generic types can't be reached.
            if (type.ContainsGenericParameters || type.Name.StartsWith('<') || type == typeof(Fresh)) continue;
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (field.IsLiteral || field.Name.StartsWith("<>", StringComparison.Ordinal)) continue;
                var value = field.GetValue(null);
                var name = $"{type.FullName}.{field.Name}";
                if (!field.IsInitOnly) found.Add((field, Again(value, name)));
                else if (IsEmptyCollection(value))
                    throw new InvalidOperationException($"The static field {name} is an empty collection: it will be filled, so it must not be readonly.");
            }
        }
        return found;
    }

    /// <summary>The type, and the closed generic types it derives from: each has static fields of its own.</summary>
    private static IEnumerable<Type> WithBases(Type type)
    {
        yield return type;
        for (var parent = type.BaseType; parent is { IsConstructedGenericType: true }; parent = parent.BaseType) yield return parent;
    }

    private static bool IsEmptyCollection(object? value) =>
        value is IEnumerable items and not (string or Array) && value.GetType().GetConstructor([]) is not null && !items.Cast<object?>().Any();

    private static Func<object?> Again(object? value, string name)
    {
        switch (value)
        {
            case null or string:
                return () => value;
            case Array array when array.Length == 0 || IsPlain(array.GetType().GetElementType()!):
                return array.Clone;
            case not null when IsEmptyCollection(value):
                return () => Activator.CreateInstance(value.GetType());
            case ValueType when IsPlain(value.GetType()):
                return () => value;
            default:
                throw new InvalidOperationException(
                    $"The static field {name} begins as a "
                    + $"{value.GetType().Name}, which can't be made anew for a fresh game: leave it empty and create it on first use.");
        }
    }

    /// <summary>Holds no reference to anything that could change.</summary>
    private static bool IsPlain(Type type) =>
        type == typeof(string) || type.IsPrimitive || type.IsEnum || (type.IsValueType && type
            .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(field => IsPlain(field.FieldType)));
}
