namespace Velvet.Extras;

/// <summary>Shows texts that the label's object brings along, for screens that come before the tables of texts are read.</summary>
public sealed class UITextLocalLanguage : Component
{
    private Dictionary<string, UITextLocalLanguageInfo>? infos;

    /// <summary>An unknown key empties the label.</summary>
    public void Refresh(string key)
    {
        if (Get<Label>() is not { } text) return;
        infos ??= Owner.Components.OfType<UITextLocalLanguageInfo>().ToDictionary(static info => info.key);
        text.FollowsReading = LangConfig.Current.IsArabic();
        text.Text = infos.GetValueOrDefault(key)?.GetLocalContent() ?? "";
    }
}
