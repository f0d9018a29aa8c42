namespace Velvet.Ui;

/// <summary>The string table of the home map: the texts of one language, by keys that all languages share.</summary>
public sealed class LangConfig
{
    public const string LangCodeKey = "curLangCode";
    public const string DefaultLangCode = "en";
    public const string LANG_CN = "cn";

    /// <summary>The offered languages, in the order of the language list.</summary>
    public static readonly string[] ActiveLang = ["en", "fr", "es", "ja", "ko", "pt", "ru", "de", "it", "zh", "ar", "tr", "cn", "vn"];

    private static readonly Dictionary<SystemLanguage, string> LangDict = new()
    {
        [SystemLanguage.English] = "en",
        [SystemLanguage.French] = "fr",
        [SystemLanguage.Spanish] = "es",
        [SystemLanguage.Japanese] = "ja",
        [SystemLanguage.Korean] = "ko",
        [SystemLanguage.Portuguese] = "pt",
        [SystemLanguage.Russian] = "ru",
        [SystemLanguage.German] = "de",
        [SystemLanguage.Italian] = "it",
        [SystemLanguage.ChineseTraditional] = "zh",
        [SystemLanguage.Chinese] = "zh",
        [SystemLanguage.ChineseSimplified] = LANG_CN,
        [SystemLanguage.Arabic] = "ar",
        [SystemLanguage.Turkish] = "tr",
        [SystemLanguage.Vietnamese] = "vn",
    };

    /// <summary>Languages with pictures of their own.</summary>
    private static readonly string[] SpecialLocalizationActiveLang = ["en", "ja", "ko", "ar", "tr", LANG_CN];

    private static LangConfig? current;

    private string curLangCode = "";

    /// <summary>Nothing was stored: it is the first start, or the settings are lost.</summary>
    private bool isGuessed;
    private JxJSONDict? langKeys;
    private JxJSONList? langJsonData;

    static LangConfig() => World.OnReset(() => current = null);

    private LangConfig() => InitLangCode();

    public static LangConfig Current => current ??= new();

    /// <summary>The code of the player's language. A new one is stored, and every label follows at once.</summary>
    public string CurLangCode
    {
        get => curLangCode;
        set
        {
            if (string.IsNullOrEmpty(value)) return;
            var dressUp = GameLanguage.OfHome(value).Type;
            if (value == curLangCode && dressUp == CustomLocalization.Language) return;
            Use(value);
            CustomLocalization.Use(dressUp);
        }
    }

    /// <summary>Both tables of the current language are there.</summary>
    public bool IsLoaded { get; private set; }

    public JxJSONDict? LangKeys => langKeys;
    public JxJSONList? LangJsonData => langJsonData;

    public string CurrSpecialLocalizationActiveLang => SpecialLocalizationActiveLang.Contains(curLangCode) ? curLangCode : DefaultLangCode;

    public void Init() => LoadAllLangJson();

    public bool IsArabic() => curLangCode == "ar";
    public bool IsSimplifiedChinese() => curLangCode == LANG_CN;

    /// <summary>The name that notifications show.</summary>
    public string AppNameLocalization() => "Velvet Parade";

    public void SetAndSaveLangCode(string code, bool save)
    {
        curLangCode = code;
        if (save) PlayerPrefsUtils<LangConfig>.Set(LangCodeKey, code);
    }

    /// <summary>All keys of the table, in its order.</summary>
    [NamesText] public IEnumerable<string> Keys => langKeys?.Keys ?? [];

    public bool HasLangByKey(string key) => langKeys?.GetValueOrDefault(key) != null;

    /// <summary>The text of a key, with all its places filled; the key when there is none.</summary>
    public string GetLangByKey([NamesText] string key, params object[] args) => GetLangByKey(key, null, args);

    /// <summary>The same with the names that a certain user has given.</summary>
    public string GetLangByKey([NamesText] string key, UserModel? user, params object[] args) => GameConfig.FormateString(GetDefaultLangByKey(key, args), user);

    /// <summary>A random name for a neighbour.</summary>
    public string GetRandomUserName() => GetLangByKey("visit.generate.name." + RandomSource.Range(0, CommonConfig.VisitingGeneratedRandomNameCount));

    /// <summary>The text without the names that players give. A language that only the dress-up side knows speaks from the table there.</summary>
    public string GetDefaultLangByKey([NamesText] string key, params object[] args)
    {
        if (!IsLoaded || langKeys!.GetValueOrDefault(key) is not { isNull: false } index) return key;
        if (!Texts.Language.IsKnownAtHome) return Texts.OfDressUp(key, args);
        if ((uint)index.i < (uint)langJsonData!.Count) return Placeholders.Fill(key, langJsonData[index.i]?.s ?? "", args);
        Placeholders.Complain(key, $"has no text in \"{curLangCode}\"");
        return key;
    }

    /// <summary>Shows a language on this side only.</summary>
    internal void Use(string code)
    {
        if (code == curLangCode) return;
        SetAndSaveLangCode(code, save: true);
        LoadAllLangJson();
    }

    /// <summary>The player's record knows better than a guess.</summary>
    internal void Correct(LanguageType known)
    {
        if (isGuessed && GameLanguage.OfHome(curLangCode).Type != known) Use(GameLanguage.OfDressUp(known).HomeCode);
    }

    /// <summary>The stored language or, at the first start, that of the player's system.</summary>
    private void InitLangCode()
    {
        if (PlayerPrefsUtils<LangConfig>.Get<string>(LangCodeKey, null) is { Length: > 0 } stored) curLangCode = stored;
        else
        {
            isGuessed = true;
            SetAndSaveLangCode(LangDict.GetValueOrDefault(SystemLanguages.Current, DefaultLangCode), save: true);
        }
    }

    private void LoadAllLangJson()
    {
        IsLoaded = false;
        langKeys ??= LoadLangJson("langConfKeys")?.dict;
        if (langKeys is null) return;
        if (LoadLangJson("langConf_" + curLangCode)?.list is not { } texts) return;
        langJsonData = texts;
        IsLoaded = true;
    }

    private static JxJSONObject? LoadLangJson(string name)
    {
        if (GameConfig.Instance?.GetConfig(name) is not { isDict: true } config)
        {
            JxDebug.LogError("LangConfig::LoadLangJson: Config is null.");
            return null;
        }
        if (config.count != 1) JxDebug.LogError("LangConfig::LoadLangJson: Config should has only one object.");
        return config.dict!.Values.FirstOrDefault();
    }
}
