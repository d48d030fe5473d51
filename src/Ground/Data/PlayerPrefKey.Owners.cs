using System.Collections.Frozen;
using System.Reflection;

namespace Zestova.Game.Data;

/// <summary>Whose a saved value is.</summary>
public enum Owner { Computer, Day, Player }

/// <summary>Says it of the keys below.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OfAttribute(Owner owner) : Attribute
{
    public Owner Owner => owner;
}

public static partial class PlayerPrefKey
{
    private static readonly FrozenDictionary<string, Owner>.AlternateLookup<ReadOnlySpan<char>> owners = typeof(PlayerPrefKey).GetFields()
        .Where(static key => key.IsDefined(typeof(OfAttribute)))
        .ToFrozenDictionary(static key => (string)key.GetRawConstantValue()!, static key => key.GetCustomAttribute<OfAttribute>()!.Owner)
        .GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>The owner of a key, or else of the longest one that it goes on behind; null when none is known.</summary>
    public static Owner? OwnerOf(string key)
    {
        for (var end = key.Length; end > 0; end--)
        {
            // "RateApp" has nothing to do with "Rate".
            var cutsWord = end < key.Length && char.IsLetter(key[end - 1]) && char.IsLetter(key[end]);
            if (!cutsWord && owners.TryGetValue(key.AsSpan(0, end), out var owner)) return owner;
        }
        return null;
    }
}
