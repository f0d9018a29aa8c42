namespace Velvet.Developer;

/// <summary>Puts all texts whose keys begin alike into its label, in every language, and tells which are too high for it.</summary>
public class TextCheck : Component
{
    /// <summary>The longest name that somebody could give.</summary>
    private const string NameMax = "脚脚脚脚脚脚脚脚脚";

    private static readonly string[] Names = ["<P0>", "<C4>", "<C9>"];

    private Label? ownText;

    /// <summary>How the keys begin.</summary>
    public string findKey { get; set; } = "";

    /// <summary>What was too high: language, key and text.</summary>
    public List<string> Found { get; } = [];

    protected Label text => ownText ??= Get<Label>()!;

    public virtual void CheckText() => Check(static value => value);

    /// <summary>With names in their places.</summary>
    public virtual string FormateString(string value) =>
        Names.Aggregate(value, static (filled, place) => filled.Replace(place, NameMax, StringComparison.Ordinal));

    /// <summary>The player's language is the same before and after.</summary>
    protected void Check(Func<string, string> format)
    {
        var language = LangConfig.Current;
        var before = language.CurLangCode;
        Found.Clear();
        try
        {
            foreach (var code in LangConfig.ActiveLang)
            {
                language.Use(code);
                foreach (var key in language.Keys.Where(key => key.StartsWith(findKey, StringComparison.Ordinal))) Try(code, key, format);
            }
        }
        finally
        {
            language.Use(before);
        }
    }

    private void Try(string code, [NamesText] string key, Func<string, string> format)
    {
        text.Text = format(LangConfig.Current.GetDefaultLangByKey(key));
        if (text.PreferredHeight <= ((RectTransform)Transform).Size.Y) return;
        Found.Add($"{code} {key} {text.Text}");
        JxDebug.LogError(Found[^1]);
    }
}
