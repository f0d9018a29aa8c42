namespace Velvet.Ui;

/// <summary>Which font writes which language of the dress-up side. The first row counts for languages without one.</summary>
public sealed class LanguageFontTable : DataAsset
{
    private readonly Dictionary<LanguageType, Font?> dict = [];
    private readonly Dictionary<LanguageType, TextStyle> dictStyle = [];

    public LanguageWithFont[] data = [];

    public static LanguageFontTable? Instance => Resources.Load<LanguageFontTable>(nameof(LanguageFontTable));

    /// <summary>Reads the rows anew.</summary>
    public Dictionary<LanguageType, Font?> GetDictionary()
    {
        dict.Clear();
        dictStyle.Clear();
        foreach (var row in data) (dict[row.key], dictStyle[row.key]) = (Fonts.Find(row.font), row.style);
        return dict;
    }

    public Font? GetFont(LanguageType languageType) => dict.TryGetValue(languageType, out var font) ? font : dict.Values.FirstOrDefault();
    public TextStyle GetFontStyle(LanguageType languageType) => dictStyle.GetValueOrDefault(languageType);

    protected override void OnEnabled() => GetDictionary();
}
