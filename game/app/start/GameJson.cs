/*
 * Hands PlainJson the build-time metadata with which System.Text.Json reads and writes the types
 * listed here. Metadata mode generates no fast-path writers, and IncludeFields makes public fields
 * count beside properties.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;
using Velvet.Adverts;
using Velvet.Assets;

namespace Velvet.App;

/// <summary>Readers made by the compiler for what every start reads. By reflection they would cost it a third of a second.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(PlayerData))]
[JsonSerializable(typeof(PendingFile[]))]
[JsonSerializable(typeof(LanguageStoryDataTable))]
[JsonSerializable(typeof(LanguageFontTable))]
[JsonSerializable(typeof(CharacterDataTable))]
[JsonSerializable(typeof(AudioClipTable))]
[JsonSerializable(typeof(ChapterData))]
[JsonSerializable(typeof(AdConfigTable))]
[JsonSerializable(typeof(WinGameAdConfigTable))]
[JsonSerializable(typeof(MiniGameDataTable))]
[JsonSerializable(typeof(QuestLevelFinish))]
[JsonSerializable(typeof(QuestCoinChange))]
[JsonSerializable(typeof(QuestGemChange))]
[JsonSerializable(typeof(QuestDecor))]
[JsonSerializable(typeof(QuestUseHeadStartBooster))]
[JsonSerializable(typeof(QuestUseInGameBooster))]
internal sealed partial class GameJson : JsonSerializerContext
{
    /// <summary>
    /// The runtime calls this by itself before other code of the module is used, so no start step
    /// has to. It must stay static, without parameters or result.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PlainJson.Know(new GameJson());
}
