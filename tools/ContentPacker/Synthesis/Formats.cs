using System.Text.Json.Serialization;

namespace Zestova.ContentPacker.Synthesis;

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(Effect))]
[JsonSerializable(typeof(Score))]
internal sealed partial class Formats : JsonSerializerContext;
