namespace Velvet.Ui;

/// <summary>Where the words of the story are, language by language.</summary>
public sealed class LanguageStoryDataTable : DataAsset
{
    private static LanguageStoryDataTable? instance;

    public LanguageStoryItem[] languageStoryItems = [];

    static LanguageStoryDataTable() => World.OnReset(static () => instance = null);

    public static LanguageStoryDataTable? Instance => instance ??= Resources.Load<LanguageStoryDataTable>("LanguageDataTable");

    /// <summary>English for a language that nobody has translated the story into.</summary>
    public TextAsset? GetDataByLanguage(GameLanguage language) =>
        (Find(language.Code) ?? Find("en")) is { } found ? Resources.Load<TextAsset>(found.data) : null;

    private LanguageStoryItem? Find(string code) => Array.Find(languageStoryItems, item => item.language == code);
}

public sealed class LanguageStoryItem
{
    /// <summary>Its code in <see cref="GameLanguage"/>.</summary>
    public string language = "";

    [Names<TextAsset>] public string data = "";
}
