using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Zestova.Game.Tables;

/// <summary>
/// Reads a table into its rows. A column fills the field or property of its name, upper or lower case alike; others are left
/// out. It is one small reader for all tables, because the game's start has no time to prepare one for each.
/// </summary>
internal static class TableReader
{
    private static Dictionary<Type, Dictionary<string, MemberInfo>> columns = [];

    /// <exception cref="JsonException">The text is no JSON, or has another shape.</exception>
    public static T Read<T>(ReadOnlySpan<byte> text) where T : class
    {
        var json = Open(text);
        json.Read();
        try
        {
            return (T)Value(ref json, typeof(T));
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException or OverflowException)
        {
            throw new JsonException($"Byte {json.TokenStartIndex}: {error.Message}", error);
        }
    }

    /// <summary>Looks whether a text is JSON to its end, whatever it says.</summary>
    /// <exception cref="JsonException">It isn't.</exception>
    public static void Check(ReadOnlySpan<byte> text)
    {
        var json = Open(text);
        while (json.Read()) { }
    }

    private static Utf8JsonReader Open(ReadOnlySpan<byte> text)
    {
        // Files written by other programs may begin with a mark.
        if (text.StartsWith(Encoding.UTF8.Preamble)) text = text[3..];
        return new(text, new JsonReaderOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
    }

    private static object Value(ref Utf8JsonReader json, Type type)
    {
        if (type == typeof(int)) return json.GetInt32();
        if (type == typeof(string)) return json.GetString() ?? "";
        if (type == typeof(float)) return json.GetSingle();
        if (type == typeof(double)) return json.GetDouble();
        if (type == typeof(bool)) return json.GetBoolean();
        if (type.IsArray || type.IsAssignableTo(typeof(IList))) return Items(ref json, type);
        return type.IsAssignableTo(typeof(IDictionary)) ? Rows(ref json, type) : Row(ref json, type);
    }

    private static object Items(ref Utf8JsonReader json, Type type)
    {
        Expect(json, JsonTokenType.StartArray);
        var kind = type.GetElementType() ?? type.GetGenericArguments()[0];
        var items = type.IsArray ? new ArrayList() : (IList)Activator.CreateInstance(type)!;
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) items.Add(Value(ref json, kind));
        return items is ArrayList list ? list.ToArray(kind) : items;
    }

    private static object Rows(ref Utf8JsonReader json, Type type)
    {
        Expect(json, JsonTokenType.StartObject);
        var kinds = (type.IsGenericType ? type : type.BaseType!).GetGenericArguments();
        var rows = (IDictionary)Activator.CreateInstance(type)!;
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            var key = json.GetString()!;
            json.Read();
            rows[kinds[0] == typeof(int) ? int.Parse(key) : key] = Value(ref json, kinds[1]);
        }
        return rows;
    }

    private static object Row(ref Utf8JsonReader json, Type type)
    {
        Expect(json, JsonTokenType.StartObject);
        var row = Activator.CreateInstance(type)!;
        var known = Columns(type);
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            var column = known.GetValueOrDefault(json.GetString()!);
            json.Read();
            if (column is FieldInfo field) field.SetValue(row, Value(ref json, field.FieldType));
            else if (column is PropertyInfo property) property.SetValue(row, Value(ref json, property.PropertyType));
            else json.Skip();
        }
        return row;
    }

    private static Dictionary<string, MemberInfo> Columns(Type type)
    {
        if (columns.TryGetValue(type, out var known)) return known;
        known = new Dictionary<string, MemberInfo>(StringComparer.OrdinalIgnoreCase);
        foreach (var member in type.GetMembers(BindingFlags.Instance | BindingFlags.Public))
        {
            if (member is FieldInfo or PropertyInfo { CanWrite: true }) known[member.Name] = member;
        }
        return columns[type] = known;
    }

    private static void Expect(in Utf8JsonReader json, JsonTokenType start)
    {
        if (json.TokenType != start) throw new JsonException($"Byte {json.TokenStartIndex}: {json.TokenType} instead of {start}");
    }
}
