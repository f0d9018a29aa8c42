/*
 * Finds the player's language in the environment variables, since the invariant culture tells
 * nothing of it. The setting is parsed at first use and again at each world reset, which also
 * drops a language set by hand.
 */
namespace VelvetEngine;

public enum SystemLanguage
{
    Unknown, Arabic, Chinese, ChineseSimplified, ChineseTraditional, Dutch, English, French, German, Indonesian, Italian, Japanese, Korean,
    Portuguese, Russian, Spanish, Turkish, Vietnamese,
}

/// <summary>The language that the player's system speaks. The process itself always runs in the invariant culture.</summary>
public static class SystemLanguages
{
    static SystemLanguages() => World.OnReset(static () => Current = Parse(Setting));

    /// <summary>Demonstrations and tests may set another one.</summary>
    public static SystemLanguage Current { get; set; } = Parse(Setting);

    private static string Setting
    {
        get
        {
            // The first variable that is not empty wins, even if its language is not listed:
            // LANGUAGE=xx with LANG=de_DE gives Unknown.
            foreach (var name in new[] { "LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG" })
                if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } value) return value;
            return "";
        }
    }

    /// <summary>Reads names such as "pt_BR.UTF-8", "zh-Hant" or the list "de:en".</summary>
    public static SystemLanguage Parse(string name)
    {
        // Only the first entry of a list counts; then encoding and modifier are cut off, so
        // "pt_BR.UTF-8" leaves "pt" and "BR".
        var parts = name.Split(':')[0].Split('.', '@')[0].Split('_', '-');
        // A bare "zh" has to be matched first, because the case after it reads parts[1]. That part
        // alone decides the script: "zh_HK" is traditional, "zh-Hans-HK" simplified.
        return parts[0].ToLowerInvariant() switch
        {
            "ar" => SystemLanguage.Arabic,
            "zh" when parts.Length == 1 => SystemLanguage.Chinese,
            "zh" => parts[1].ToUpperInvariant() is "TW" or "HK" or "MO" or "HANT" ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
            "nl" => SystemLanguage.Dutch,
            "en" => SystemLanguage.English,
            "fr" => SystemLanguage.French,
            "de" => SystemLanguage.German,
            "id" => SystemLanguage.Indonesian,
            "it" => SystemLanguage.Italian,
            "ja" => SystemLanguage.Japanese,
            "ko" => SystemLanguage.Korean,
            "pt" => SystemLanguage.Portuguese,
            "ru" => SystemLanguage.Russian,
            "es" => SystemLanguage.Spanish,
            "tr" => SystemLanguage.Turkish,
            "vi" => SystemLanguage.Vietnamese,
            _ => SystemLanguage.Unknown,
        };
    }
}
