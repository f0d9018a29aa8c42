/*
 * Hands PlainJson ready-made metadata for three kinds of table row, in which public fields count
 * as well as properties.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Velvet.ChipCore;

/// <summary>Readers of the rows of tables, made by the compiler.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(PacketDataOption))]
[JsonSerializable(typeof(PacketGameLevelData))]
[JsonSerializable(typeof(PacketGameMapData))]
internal sealed partial class TableJson : JsonSerializerContext
{
    /// <summary>
    /// The runtime calls this before other code of the module runs.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PlainJson.Know(new TableJson());
}
