using System.Text.Json.Serialization;

namespace VelvetEngine;

/// <summary>Readers made by the compiler for what belongs to no room: curves, and tables of texts.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(float[][]))]
[JsonSerializable(typeof(Dictionary<string, Dictionary<string, string>>))]
internal sealed partial class EngineJson : JsonSerializerContext;
