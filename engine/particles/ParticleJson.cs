/*
 * Gives PlainJson the generated metadata of ParticleEffect from a module initializer, which the
 * runtime calls before ParticleEffect.FromFile can read a file.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace VelvetEngine;

/// <summary>The reader of effects, made by the compiler.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(ParticleEffect))]
internal sealed partial class ParticleJson : JsonSerializerContext
{
    [ModuleInitializer]
    internal static void Register() => PlainJson.Know(new ParticleJson());
}
