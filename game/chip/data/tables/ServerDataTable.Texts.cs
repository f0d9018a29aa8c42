/*
 * Keeps the texts of one language by key and hands them out, plain or with marks such as "[LEVEL]"
 * replaced by values. LoadLangTable has to run first; until then each lookup gives an empty text.
 */
namespace Velvet.ChipCore;

/// <summary>Texts of a language table, whose marks are filled in.</summary>
public sealed partial class ServerDataTable
{
    /// <summary>
    /// The order is tied to the values array in GetLangValueParam, which pairs by index; a new mark
    /// needs a value at the same place there.
    /// </summary>
    public static readonly string[] listLangConvertFormatType =
    [
        "[LEVEL]", "[POINT]", "[STAR]", "[COUNT]", "[EPISODE]", "[STAGE]", "[NAME]", "[USER_NAME]", "[ITEM_NAME]", "[CURRENCY]", "[TIME]", "[SALE]", "[COIN]", "[TOKEN]",
    ];

    public Dictionary<string, PacketDataLanguageData> m_dicTableLang = [];

    /// <summary>
    /// These are not ISO codes: German is "GE" and Japanese "JP". A language without a case falls
    /// back to "EN".
    /// </summary>
    public static string GetLangCode(SystemLanguage language) => language switch
    {
        SystemLanguage.French => "FR",
        SystemLanguage.German => "GE",
        SystemLanguage.Italian => "IT",
        SystemLanguage.Japanese => "JP",
        SystemLanguage.Korean => "KR",
        SystemLanguage.Portuguese => "PO",
        SystemLanguage.Spanish => "SP",
        SystemLanguage.ChineseSimplified => "CH",
        _ => "EN",
    };

    /// <summary>Of texts with the same key the first counts.</summary>
    public void LoadLangTable(IEnumerable<PacketDataLanguageData> texts)
    {
        // Clearing first makes a load replace the former language instead of mixing with it, as
        // TryAdd would keep old texts.
        m_dicTableLang.Clear();
        foreach (var text in texts)
            if (text.lang_key != "") m_dicTableLang.TryAdd(text.lang_key, text);
    }

    /// <summary>Empty for an unknown key.</summary>
    public string GetLangValue(string key) => m_dicTableLang.TryGetValue(key, out var text) ? text.lang_value.Trim().Replace("\\n", "\n") : "";

    public void SetLangValue(Label label, string key) => label.Text = GetLangValue(key);

    /// <summary>A text with its marks filled in; the one for a currency stays.</summary>
    public string GetLangValueParam(
        string key, int level = 0, int point = 0, int star = 0, int count = 0, int episode = 0, int stage = 0,
        string name = "", string userName = "", string itemName = "", string time = "", int sale = 0, int coin = 0, int token = 0)
    {
        // The null at index 9 keeps "[CURRENCY]" in the text. An argument left out still replaces
        // its mark, with 0 or with nothing.
        object?[] values = [level, point, star, count, episode, stage, name, userName, itemName, null, time, sale, coin, token];
        var text = GetLangValue(key);
        for (var i = 0; i < values.Length; i++)
            if (values[i] is { } value) text = text.Replace(listLangConvertFormatType[i], value.ToString());
        return text;
    }
}
