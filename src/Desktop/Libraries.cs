using System.Reflection;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;

namespace Zestova.Desktop;

/// <summary>The native libraries beside the program. An archive unpacked in part lacks one of them, or a virus scanner has taken it away.</summary>
internal static class Libraries
{
    public static IReadOnlyDictionary<string, Assembly> All { get; } = new Dictionary<string, Assembly>
    {
        ["SDL3"] = typeof(SDL.SDL3).Assembly,
        ["libSkiaSharp"] = typeof(SkiaSharp.SKImageInfo).Assembly,
        ["libHarfBuzzSharp"] = typeof(HarfBuzzSharp.Blob).Assembly,
        ["e_sqlite3"] = typeof(SqliteConnection).Assembly,
    };

    /// <summary>Whether all are there and whole. Otherwise the game would find out when it first needs one, and go on without letters or a server.</summary>
    public static bool AreComplete => All.All(static library => NativeLibrary.TryLoad(library.Key, library.Value, null, out _));
}
