/*
 * Gives PlainJson the generated JSON metadata for Stage, fields included, from a module
 * initializer, so it is known before other code here runs.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Velvet.BoardCore;

/// <summary>The reader of stages, made by the compiler.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(Stage))]
internal sealed partial class StageJson : JsonSerializerContext
{
    [ModuleInitializer]
    internal static void Register() => PlainJson.Know(new StageJson());
}
