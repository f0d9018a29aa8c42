namespace Velvet.Ui;

/// <summary>Names that hold a word which nobody should read are shown as another one.</summary>
public sealed class SwearWordsConfig
{
    /// <summary>The columns of the table, a language each.</summary>
    private static readonly string[] ActiveLang = ["DE", "EN", "ES", "IT", "JP", "KR", "PT", "RU"];

    private static SwearWordsConfig? current;

    private readonly HashSet<string> words = [];

    static SwearWordsConfig() => World.OnReset(() => current = null);

    private SwearWordsConfig() { }

    public static SwearWordsConfig Current => current ??= new();

    public void Init() => ConfigTable.Read("SwearWords", "SwearWordsConfig:Init: Config", (_, row) =>
    {
        foreach (var column in ActiveLang)
            if (row.GetString(column, "") is { Length: > 0 } word) words.Add(word.ToLowerInvariant());
    });

    /// <summary>The name itself, or its replacement when a listed word is anywhere in it.</summary>
    public string SwearWordsFilter(string word)
    {
        if (string.IsNullOrEmpty(word)) return word;
        var small = word.ToLowerInvariant();
        return words.Any(small.Contains) ? LangConfig.Current.GetLangByKey("NameFilter_Replace") : word;
    }
}
