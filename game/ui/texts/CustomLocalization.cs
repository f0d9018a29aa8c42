namespace Velvet.Ui;

/// <summary>The string table of the dress-up side: one document with a column for each language.</summary>
public static class CustomLocalization
{
    private const string HeaderKey = "KEY";

    /// <summary>The names of the languages in the table's header.</summary>
    private static readonly Dictionary<string, LanguageType> LanguageTypeTable = new()
    {
        ["English"] = LanguageType.ENGLISH,
        ["Vietnamese"] = LanguageType.VIETNAMESE,
        ["French"] = LanguageType.FRENCH,
        ["Japanese"] = LanguageType.JAPANESE,
        ["Korean"] = LanguageType.KOREAN,
        ["Chinese"] = LanguageType.CHINESE,
        ["Dutch"] = LanguageType.DUTCH,
        ["German"] = LanguageType.GERMAN,
        ["Italian"] = LanguageType.ITALIAN,
        ["Portuguese"] = LanguageType.PORTUGUESE,
        ["Russian"] = LanguageType.RUSSIAN,
        ["Spanish"] = LanguageType.SPANISH,
        ["Indonesian"] = LanguageType.INDONESIA,
        ["Arabic"] = LanguageType.ARABIC,
    };

    /// <summary>The cells of each row by its key, and the column of each language.</summary>
    private static readonly Dictionary<string, string?[]> Dictionary = [];
    private static readonly Dictionary<LanguageType, int> Columns = [];

    /// <summary>Below zero while no language is shown.</summary>
    private static int currentColumn = -1;
    private static Font? currentFont;
    private static TextStyle currentFontStyle;

    static CustomLocalization() => World.OnReset(() =>
    {
        Dictionary.Clear();
        Columns.Clear();
        currentColumn = -1;
        currentFont = null;
        currentFontStyle = TextStyle.Normal;
        UpdateLanguageEvent = null;
        Language = LanguageType.UNKNOWN;
        ChosenFirst = null;
    });

    /// <summary>Raised after a language was set, also when it is the same one.</summary>
    public static event Action<LanguageType>? UpdateLanguageEvent;

    public static IReadOnlyDictionary<string, LanguageType> LanguageNames => LanguageTypeTable;

    /// <summary>The language that is shown.</summary>
    public static LanguageType Language { get; private set; }

    /// <summary>Chosen before the player's record was read, so that it holds over what stands there.</summary>
    internal static LanguageType? ChosenFirst { private get; set; }

    /// <summary>Reads the table once. Asked again, it only turns to the language of the player, whose record may have been read since.</summary>
    public static void Load()
    {
        if (IsLoaded) Begin();
        else LoadXML(Resources.Load<TextAsset>("language")?.Text);
    }

    /// <summary>Builds the tables and begins with the player's language; false when the document holds none.</summary>
    public static bool LoadXML(string? xmlString)
    {
        if (string.IsNullOrEmpty(xmlString)) return false;
        var rows = LanguageRows.Read(xmlString);
        if (rows.Count < 2) return false;
        Dictionary.Clear();
        foreach (var (key, cells) in rows)
            if (!Dictionary.TryAdd(key, cells)) JxDebug.LogError($"Node: <text key=\"{key}\">{string.Join(' ', cells)}ex The key stands there twice");
        FindLanguages();
        Begin();
        return true;
    }

    /// <summary>Takes the player's choice; a language without texts changes nothing.</summary>
    public static void SetLanguage(LanguageType languageType)
    {
        if (!Columns.ContainsKey(languageType)) return;
        LangConfig.Current.Use(GameLanguage.OfDressUp(languageType).HomeCode);
        Use(languageType);
    }

    /// <summary>A text of the current language, also one of the story; an empty one when it is missing, none before a language is set.</summary>
    public static string? Get([NamesText] string key)
    {
        if (!IsLoaded) return null;
        return Dictionary.TryGetValue(key, out var cells) ? Cell(cells, currentColumn)?.Replace("\\n", "\n") : CustomStoryLocalization.GetLocalization(key);
    }

    /// <summary>A text as it stands in the table.</summary>
    public static string? Get([NamesText] string key, LanguageType languageType) =>
        Columns.TryGetValue(languageType, out var column) && Dictionary.TryGetValue(key, out var cells) ? Cell(cells, column) : null;

    /// <summary>The first key with this text, and its language.</summary>
    public static string? GetKey(string value, out LanguageType languageType)
    {
        foreach (var (language, column) in Columns)
        {
            languageType = language;
            foreach (var (key, cells) in Dictionary)
                if (Cell(cells, column) == value) return key;
        }
        languageType = LanguageType.ENGLISH;
        return null;
    }

    /// <summary>The font of the current language.</summary>
    public static Font? GetFont() => currentFont;
    public static TextStyle GetFontStyle() => currentFontStyle;
    public static Font? GetFont(LanguageType languageType) => LanguageFontTable.Instance?.GetFont(languageType);
    public static TextStyle GetFontStyle(LanguageType languageType) => LanguageFontTable.Instance?.GetFontStyle(languageType) ?? TextStyle.Normal;

    internal static bool IsLoaded => currentColumn >= 0;

    internal static bool Has(string key) => IsLoaded && Dictionary.TryGetValue(key, out var cells) && Cell(cells, currentColumn) is not null;

    private static string? Cell(string?[] cells, int column) => column < cells.Length ? cells[column] : null;

    private static void FindLanguages()
    {
        Columns.Clear();
        if (!Dictionary.TryGetValue(HeaderKey, out var header))
        {
            JxDebug.LogError("The table of texts has no header");
            return;
        }
        for (var column = 0; column < header.Length; column++)
        {
            if (LanguageTypeTable.TryGetValue(header[column] ?? "", out var language)) Columns[language] = column;
            else JxDebug.LogError($"The table of texts has a column of an unknown language: {header[column]}");
        }
    }

    private static void Begin()
    {
        if (PlayerData.current is not null && ChosenFirst is { } first)
        {
            ChosenFirst = null;
            Use(first);
        }
        else if (PlayerData.current is { language: not LanguageType.UNKNOWN and var stored })
        {
            LangConfig.Current.Correct(stored);
            Use(stored);
        }
        else Use(Language is LanguageType.UNKNOWN ? OfSystem(SystemLanguages.Current) : Language);
    }

    /// <summary>Shows a language on this side only.</summary>
    internal static void Use(LanguageType languageType)
    {
        if (!Columns.TryGetValue(languageType, out var column)) return;
        (currentColumn, Language) = (column, languageType);
        // The story also exists in languages for which this table has only a related one.
        CustomStoryLocalization.LoadDataCurrentStoryLanguage(Texts.Language);
        if (PlayerData.current is { } player) player.language = languageType;
        (currentFont, currentFontStyle) = (GetFont(languageType), GetFontStyle(languageType));
        (Fonts.Language, StringUtil.Numbers) = (Texts.Language.Script, Texts.Language.Numbers);
        UpdateLanguageEvent?.Invoke(languageType);
        EventManager.ExecuteEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT);
    }

    private static LanguageType OfSystem(SystemLanguage language) => language switch
    {
        SystemLanguage.Arabic => LanguageType.ARABIC,
        // One table serves all who read Chinese.
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional => LanguageType.CHINESE,
        SystemLanguage.Dutch => LanguageType.DUTCH,
        SystemLanguage.French => LanguageType.FRENCH,
        SystemLanguage.German => LanguageType.GERMAN,
        SystemLanguage.Indonesian => LanguageType.INDONESIA,
        SystemLanguage.Italian => LanguageType.ITALIAN,
        SystemLanguage.Japanese => LanguageType.JAPANESE,
        SystemLanguage.Korean => LanguageType.KOREAN,
        SystemLanguage.Portuguese => LanguageType.PORTUGUESE,
        SystemLanguage.Russian => LanguageType.RUSSIAN,
        SystemLanguage.Spanish => LanguageType.SPANISH,
        SystemLanguage.Vietnamese => LanguageType.VIETNAMESE,
        _ => LanguageType.ENGLISH,
    };
}
