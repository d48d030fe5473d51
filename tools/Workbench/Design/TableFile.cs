using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Zestova.Workbench.Design;

/// <summary>Writes content tables for people: one row a line, columns below each other.</summary>
internal static class TableFile
{
    private static readonly JsonSerializerOptions plain = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>{ "1": row, ... }</summary>
    public static string Keyed<T>(IEnumerable<(int Key, T Row)> rows)
    {
        var all = rows.ToList();
        var lines = Align(all.ConvertAll(r => r.Row));
        return "{\n" + string.Join(",\n", all.Select((r, i) => $"  {$"\"{r.Key}\":",-6} {lines[i]}")) + "\n}\n";
    }

    /// <summary>{ "1": [ row, ... ], ... }</summary>
    public static string KeyedLists<T>(IEnumerable<(int Key, List<T> Rows)> lists)
    {
        var all = lists.ToList();
        var lines = Align(all.SelectMany(l => l.Rows).ToList());
        var text = new StringBuilder("{\n");
        var next = 0;
        foreach (var (key, rows) in all)
        {
            text.Append(text.Length > 2 ? ",\n" : "").Append($"  \"{key}\": [\n");
            text.AppendJoin(",\n", rows.Select(_ => "    " + lines[next++])).Append("\n  ]");
        }
        return text.Append("\n}\n").ToString();
    }

    /// <summary>[ row, ... ]</summary>
    public static string List<T>(IEnumerable<T> rows) => "[\n" + string.Join(",\n", Align(rows.ToList()).Select(line => "  " + line)) + "\n]\n";

    // A column that is empty in every row is left out, and so is everything empty at a row's end.
    private static List<string> Align<T>(List<T> rows)
    {
        var columns = Members(typeof(T)).ToList();
        var cells = rows.ConvertAll(row => columns.ConvertAll(column => Get(column, row!)));
        var used = Enumerable.Range(0, columns.Count).Where(c => cells.Exists(row => !IsEmpty(row[c]))).ToList();
        var widths = used.ConvertAll(c => cells.Max(row => Text(row[c]).Length));
        return cells.ConvertAll(row =>
        {
            var last = used.FindLastIndex(c => !IsEmpty(row[c]));
            var texts = used.Take(last + 1).Select((c, i) =>
            {
                var value = Text(row[c]) + (i < last ? "," : "");
                return $"\"{columns[c].Name}\": " + (i == last ? value : value.PadRight(widths[i] + 1));
            });
            return "{ " + string.Join(" ", texts) + " }";
        });
    }

    // What follows from the columns is none itself.
    private static IEnumerable<MemberInfo> Members(Type type) =>
        type.GetMembers(BindingFlags.Instance | BindingFlags.Public).Where(m => m is FieldInfo or PropertyInfo { CanWrite: true });

    private static object? Get(MemberInfo member, object row) => member is FieldInfo field ? field.GetValue(row) : ((PropertyInfo)member).GetValue(row);

    private static bool IsEmpty(object? value) => value is null or 0 or 0f or "" or false;

    private static string Text(object? value) => JsonSerializer.Serialize(value, plain);
}
