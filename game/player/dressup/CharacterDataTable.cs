namespace Velvet.Players;

/// <summary>The characters of the story in the order in which they come.</summary>
public sealed class CharacterDataTable : DataAsset
{
    private static CharacterDataTable? instance;

    public CharacterData[] data = [];

    static CharacterDataTable() => World.OnReset(static () => instance = null);

    public static CharacterDataTable? Instance => instance ??= Resources.Load<CharacterDataTable>("CharacterDataTable");

    public CharacterData? GetData(string id) => Array.Find(data, character => character.id == id);
    public CharacterData? GetData(int index) => data.ElementAtOrDefault(index);
}

public sealed class CharacterData
{
    public string id = "";

    /// <summary>The key of her name.</summary>
    [NamesText] public string name = "";

    /// <summary>Her portrait on a card; empty for one that moves.</summary>
    [Names<Sprite>] public string charImg = "";

    /// <summary>Where previews show her; empty for wherever the chapter plays.</summary>
    [Names<Sprite>] public string backgroundName = "";
    public ChapterDataTable[] chapters = [];

    /// <summary>The chapter that the player is in; none in the story of somebody else.</summary>
    public ChapterDataTable? GetCurrentChapterData() => PlayerData.current?.dressupData.GetChapterData() is { } chapter ? GetChapterData(chapter.id) : null;

    public ChapterDataTable? GetChapterData(string id) => Array.Find(chapters, chapter => chapter.id == id);
    public ChapterDataTable? GetChapterData(int index) => chapters.ElementAtOrDefault(index);
}

/// <summary>Where the parts of a chapter are.</summary>
public sealed class ChapterDataTable
{
    public string id = "";

    /// <summary>The path of the text that holds its <see cref="ChapterData"/>.</summary>
    [Names<TextAsset>] public string dressupConfig = "";

    /// <summary>The key of its title.</summary>
    [NamesText] public string storyTitleId = "";

    /// <summary>The picture on its card.</summary>
    [Names<Sprite>] public string storyImage = "";
    public string storyAssetBundle = "";

    /// <summary>Empty when the chapter has no story.</summary>
    public StoryItem[] storyItems = [];
}

public sealed class StoryItem
{
    public StoryType type;

    /// <summary>The path of the text that describes the step.</summary>
    [Names<TextAsset>] public string storyConfig = "";
}

public enum StoryType
{
    Dialogue,
    CutScene,
    Animate,
}
