using System.Text.Json;

namespace Velvet.Players;

/// <summary>How far the player has come with the characters, their chapters and their clothes.</summary>
public sealed partial class PlayerDressupData
{
    /// <summary>The character in play.</summary>
    public string currentId = "";

    /// <summary>In the order in which they were reached.</summary>
    public UnlockedCharacterData[] characters = [];

    /// <summary>The finished chapter whose reward has not been taken; empty when there is none.</summary>
    public string owedChapterId = "";

    [KeepsMore] public Dictionary<string, JsonElement>? more;

    /// <summary>The story goes on after what the player has reached.</summary>
    public bool MoreContent =>
        Table.GetData(currentId)?.chapters.Any(chapter => GetChapterData(currentId, chapter.id) is null) is true
        || Table.data.Any(character => GetCharacterData(character.id) is null);

    /// <summary>A show ends the chapter in play once all of it is bought. Only the last chapter stays in play after it.</summary>
    public bool AwaitsShow => MoreContent || GetChapterData() is { wasShown: false };

    private static CharacterDataTable Table => CharacterDataTable.Instance ?? new();

    /// <summary>Begins the story.</summary>
    public void Initialize()
    {
        if (Table.GetData(0) is not { } character || character.GetChapterData(0) is not { } chapter) return;
        currentId = character.id;
        characters = [new() { id = character.id, currentId = chapter.id, chapters = [NewChapter(chapter.id, [])] }];
    }

    public UnlockedCharacterData? GetCharacterData() => GetCharacterData(currentId);
    public UnlockedCharacterData? GetCharacterData(string characterId) => Array.Find(characters, character => character.id == characterId);
    public UnlockedChapterData? GetChapterData() => GetCharacterData() is { } character ? GetChapterData(currentId, character.currentId) : null;

    public UnlockedChapterData? GetChapterData(string characterId, string chapterId) =>
        GetCharacterData(characterId) is { } character ? Array.Find(character.chapters, chapter => chapter.id == chapterId) : null;

    /// <summary>Goes to the next chapter, and after a character's last one to the first of the next character.</summary>
    public void SetupNextStory()
    {
        if (GetCharacterData() is not { } character || Table.GetData(currentId) is not { } data) return;
        var place = Array.FindIndex(data.chapters, chapter => chapter.id == character.currentId);
        if (place < 0) return;
        if (data.GetChapterData(place + 1) is { } next) Begin(character, next);
        else if (Table.GetData(Array.IndexOf(Table.data, data) + 1) is { } following) Open(following);
        else JxDebug.LogError("At the end of story.");
    }

    /// <summary>See <see cref="PlayerData.StrangeParts"/>.</summary>
    internal int StrangeParts => (more?.Count ?? 0) + characters.Sum(static character =>
        (character.more?.Count ?? 0) + (character.chapters.Length == 0 ? 1 : 0) + character.chapters.Sum(chapter =>
            (chapter.more?.Count ?? 0) + (IsKnown(character.id, chapter.id) ? 0 : 1) + chapter.items.Sum(static item => item.more?.Count ?? 0)));

    public static bool IsKnown(string characterId, string chapterId) => Table.GetData(characterId)?.GetChapterData(chapterId) is not null;

    /// <summary>A chapter that this game does not have gives way to the first one that is not finished. Its record stays.</summary>
    public void LeaveUnknownChapter()
    {
        if (GetChapterData() is { } current && IsKnown(currentId, current.id)) return;
        var all = Table.data.SelectMany(static character => character.chapters.Select(chapter => (Character: character, Chapter: chapter))).ToArray();
        if (all.Length == 0) return;
        var (owner, next) = all.FirstOrDefault(one => GetChapterData(one.Character.id, one.Chapter.id) is not { wasClaimed: true }, all[^1]);
        if (GetCharacterData(owner.id) is not { } reached) characters = [.. characters, reached = new() { id = owner.id }];
        Begin(reached, next);
        currentId = owner.id;
    }

    private static void Begin(UnlockedCharacterData character, ChapterDataTable chapter)
    {
        character.currentId = chapter.id;
        if (Array.Exists(character.chapters, known => known.id == chapter.id)) return;
        character.chapters = [.. character.chapters, NewChapter(chapter.id, ChapterData.Load(chapter)?.defaultSkin ?? [])];
    }

    private void Open(CharacterData following)
    {
        if (GetCharacterData(following.id) is null)
        {
            var character = new UnlockedCharacterData { id = following.id };
            characters = [.. characters, character];
            if (following.GetChapterData(0) is { } first) Begin(character, first);
        }
        currentId = following.id;
    }

    private static UnlockedChapterData NewChapter(string id, string[] skins) => new() { id = id, defaultSkin = skins, enterTimeCount = 1 };
}

public sealed class UnlockedCharacterData
{
    public string id = "";

    /// <summary>The chapter in play.</summary>
    public string currentId = "";
    public UnlockedChapterData[] chapters = [];

    /// <summary>What a newer game has noted.</summary>
    [KeepsMore] public Dictionary<string, JsonElement>? more;
}

public sealed class UnlockedChapterData
{
    public string id = "";

    /// <summary>What the character wears before anything is bought.</summary>
    public string[] defaultSkin = [];
    public bool wasClaimed;

    /// <summary>The show at its end has been, and what that brings is given or owed.</summary>
    public bool wasShown;

    /// <summary>How often the game was started in this chapter.</summary>
    public int enterTimeCount;

    /// <summary>What was bought.</summary>
    public UnlockedItemData[] items = [];

    /// <summary>What a newer game has noted.</summary>
    [KeepsMore] public Dictionary<string, JsonElement>? more;
}

public sealed class UnlockedItemData
{
    public string id = "";
    public int variantIndex;

    /// <summary>A bit for each variant that is paid for.</summary>
    public int variantUnlockedBits;

    /// <summary>What a newer game has noted.</summary>
    [KeepsMore] public Dictionary<string, JsonElement>? more;
}
