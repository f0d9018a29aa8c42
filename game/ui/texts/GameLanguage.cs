using System.Globalization;

namespace Velvet.Ui;

/// <summary>
/// A language that the game speaks. Home map and dress-up know 14 of them each and differ by a few:
/// a language that one side lacks has its nearest relative there.
/// </summary>
/// <param name="Code">Stands before its lines in content/texts.</param>
/// <param name="Name">What it calls itself.</param>
/// <param name="HomeCode">Itself or its nearest relative in <see cref="LangConfig"/>.</param>
/// <param name="Type">Itself or its nearest relative in <see cref="CustomLocalization"/>.</param>
/// <param name="Script">The code by which fonts tell writings apart.</param>
[Shared]
public sealed record GameLanguage(string Code, string Name, string HomeCode, LanguageType Type, string Script)
{
    private static readonly NumberFormatInfo
        Dotted = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," },
        Spaced = new() { NumberGroupSeparator = "\u00A0", NumberDecimalSeparator = "," };

    public static readonly GameLanguage[] All =
    [
        new("en", "English", "en", LanguageType.ENGLISH, "en"),
        new("fr", "Français", "fr", LanguageType.FRENCH, "fr") { Numbers = Spaced },
        new("de", "Deutsch", "de", LanguageType.GERMAN, "de") { Numbers = Dotted },
        new("es", "Español", "es", LanguageType.SPANISH, "es") { Numbers = Dotted },
        new("it", "Italiano", "it", LanguageType.ITALIAN, "it") { Numbers = Dotted },
        new("pt", "Português", "pt", LanguageType.PORTUGUESE, "pt") { Numbers = Dotted },
        new("nl", "Nederlands", "en", LanguageType.DUTCH, "nl") { Numbers = Dotted },
        new("id", "Bahasa Indonesia", "en", LanguageType.INDONESIA, "id") { Numbers = Dotted },
        new("tr", "Türkçe", "tr", LanguageType.ENGLISH, "tr") { Numbers = Dotted },
        new("vn", "Tiếng Việt", "vn", LanguageType.VIETNAMESE, "vi") { Numbers = Dotted },
        new("ru", "Русский", "ru", LanguageType.RUSSIAN, "ru") { Numbers = Spaced },
        new("ar", "العربية", "ar", LanguageType.ARABIC, "ar"),
        new("ja", "日本語", "ja", LanguageType.JAPANESE, "ja"),
        new("ko", "한국어", "ko", LanguageType.KOREAN, "ko"),
        new("cn", "简体中文", "cn", LanguageType.CHINESE, "zh"),
        new("zh", "繁體中文", "zh", LanguageType.CHINESE, "zh-Hant"),
    ];

    /// <summary>The key of its name.</summary>
    [NamesText]
    public string NameKey => "language.name." + Code;

    /// <summary>How it writes numbers: "1,250.5", if nothing else is said.</summary>
    public NumberFormatInfo Numbers { get; private init; } = NumberFormatInfo.InvariantInfo;

    public bool IsReadFromRight => Script == "ar";

    public bool IsKnownAtHome => HomeCode == Code;

    /// <summary>The first with this name at home: the language itself, when home knows it.</summary>
    public static GameLanguage OfHome(string code) => All.FirstOrDefault(language => language.HomeCode == code) ?? All[0];

    /// <summary>The first with this name on the dress-up side.</summary>
    public static GameLanguage OfDressUp(LanguageType type) => All.FirstOrDefault(language => language.Type == type) ?? All[0];
}
