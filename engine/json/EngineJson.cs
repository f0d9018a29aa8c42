using System.Text.Json.Serialization;

namespace VelvetEngine;

/// <summary>Readers of the engine's own records, made by the compiler.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(ParticleEffect))]
[JsonSerializable(typeof(float[][]))]
[JsonSerializable(typeof(Dictionary<string, Dictionary<string, string>>))]
internal sealed partial class EngineJson : JsonSerializerContext;
