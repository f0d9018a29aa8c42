using System.Net;
using System.Runtime.CompilerServices;

namespace Velvet.Ui;

/// <summary>
/// The words of the game in the player's language. Both string tables hold every key,
/// so nobody has to know on which side a text is shown.
/// </summary>
public static class Texts
{
    /// <summary>What the player has chosen, on whichever side it is known.</summary>
    public static GameLanguage Language
    {
        get
        {
            var (home, dressUp) = (LangConfig.Current.CurLangCode, CustomLocalization.Language);
            return GameLanguage.All.FirstOrDefault(language => language.HomeCode == home && language.Type == dressUp) ?? GameLanguage.OfHome(home);
        }
    }

    [ModuleInitializer]
    internal static void Register() => NamesTextAttribute.Lookup = Find;

    /// <summary>Reads both tables.</summary>
    public static void Load()
    {
        LangConfig.Current.Init();
        CustomLocalization.Load();
    }

    /// <summary>Makes a language the player's on both sides, as far as these know it.</summary>
    public static void Choose(GameLanguage language)
    {
        if (PlayerData.current is null) CustomLocalization.ChosenFirst = language.Type;
        if (language.IsKnownAtHome) LangConfig.Current.CurLangCode = language.Code;
        else CustomLocalization.SetLanguage(language.Type);
    }

    /// <summary>The text of a key with its numbered places filled; the key when there is none.</summary>
    public static string Of([NamesText] string key, params object[] arguments)
    {
        if (LangConfig.Current.IsLoaded && Language.IsKnownAtHome) return LangConfig.Current.GetLangByKey(key, arguments);
        return GameConfig.FormateString(OfDressUp(key, arguments), null);
    }

    /// <summary>The same from the table of the dress-up side, which keeps signs such as "&amp;amp;" as its document writes them.</summary>
    internal static string OfDressUp([NamesText] string key, params object[] arguments) =>
        Has(key) ? Placeholders.Fill(key, WebUtility.HtmlDecode(CustomLocalization.Get(key)!), arguments) : key;

    private static string? Find([NamesText] string key) => Has(key) ? Of(key) : null;

    public static bool Has([NamesText] string key)
    {
        // The start may need words before anything else is read.
        if (!CustomLocalization.IsLoaded) CustomLocalization.Load();
        return !string.IsNullOrEmpty(CustomLocalization.Get(key));
    }

    /// <summary>Shows a key's text on a label, also when the language changes.</summary>
    public static void Show(this Label label, TextKey key)
    {
        var text = label.Get<KeyedText>();
        if (text == null) label.Owner.Add(text = new());
        text.Show(key);
    }
}
