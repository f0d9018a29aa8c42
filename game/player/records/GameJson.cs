/*
 * Supplies System.Text.Json with type metadata generated at build time for the listed types, and
 * hands one instance to PlainJson as the program loads. IncludeFields is needed because the
 * records keep their data in public fields, which the serializer skips by default. Metadata mode
 * generates only type descriptions, no separate fast writing code.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using Dressup;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.BoardCore;
using Velvet.ChipCore;

namespace Velvet.Players;

/// <summary>Readers made by the compiler for all that is read before a player is home: by reflection they cost a third of a second.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(PlayerData))]
[JsonSerializable(typeof(LanguageStoryDataTable))]
[JsonSerializable(typeof(LanguageFontTable))]
[JsonSerializable(typeof(CharacterDataTable))]
[JsonSerializable(typeof(AudioClipTable))]
[JsonSerializable(typeof(ChapterData))]
[JsonSerializable(typeof(Stage))]
[JsonSerializable(typeof(AdConfigTable))]
[JsonSerializable(typeof(MiniGameDataTable))]
[JsonSerializable(typeof(PacketDataOption))]
[JsonSerializable(typeof(PacketGameLevelData))]
[JsonSerializable(typeof(PacketGameMapData))]
[JsonSerializable(typeof(QuestLevelFinish))]
[JsonSerializable(typeof(QuestCoinChange))]
[JsonSerializable(typeof(QuestGemChange))]
[JsonSerializable(typeof(QuestDecor))]
[JsonSerializable(typeof(QuestUseHeadStartBooster))]
[JsonSerializable(typeof(QuestUseInGameBooster))]
internal sealed partial class GameJson : JsonSerializerContext
{
    /// <summary>
    /// The runtime calls this when the module is initialised, so no caller is needed; it has to
    /// stay static, parameterless and without a result.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PlainJson.Know(new GameJson());
}
