namespace Velvet.Players;

/// <summary>The character in play, between the player's record and the scene.</summary>
public sealed class PlayCharacterData
{
    public string id = "";
    public int unlockedItemCount;
    public PlayChapterData chapterData { get; } = new();

    public void SetCharacterId(string id)
    {
        if (this.id == id) return;
        this.id = id;
        chapterData.boughtItemDict.Clear();
    }

    public void UpdateData(IEnumerable<TaskView> items)
    {
        chapterData.boughtItemDict.Clear();
        foreach (var item in items) chapterData.boughtItemDict.Add(item.primary.id, item);
    }

    public PlayChapterData GetPlayChapterData() => chapterData;
    public OrderedDictionary<string, TaskView> GetDictionary() => chapterData.boughtItemDict;
    public TaskView? GetItemData(string id) => chapterData.boughtItemDict.GetValueOrDefault(id);
}

/// <summary>The chapter in play.</summary>
public sealed class PlayChapterData
{
    public string id = "";

    /// <summary>All that the chapter has to buy, in its order.</summary>
    public OrderedDictionary<string, TaskView> boughtItemDict { get; } = [];

    public void SetChapterId(string id)
    {
        if (this.id == id) return;
        this.id = id;
        boughtItemDict.Clear();
    }
}
