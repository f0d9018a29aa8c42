namespace Velvet.Extras;

/// <summary>Shows a text of the dress-up side on the label beside it. A text that is missing leaves the label as it is.</summary>
public abstract class LocalizedText : Component
{
    [NamesText]
    public string key = "";
    public bool autoDisplayOnAwake = true;

    /// <summary>The colour of what stands in round brackets; none shows the brackets.</summary>
    private string? color;

    public void ApplyTextWithKey([NamesText] string newKey)
    {
        (key, color) = (newKey, null);
        CreateValue();
    }

    /// <summary>Colours what stands in round brackets, and drops these.</summary>
    public void ApplyTextColorWithKey([NamesText] string newKey, string colorHex)
    {
        (key, color) = (newKey, colorHex);
        Highlight();
    }

    public virtual void CreateValue() => SetText(CustomLocalization.Get(key));

    public void SetText(string? value)
    {
        if (!string.IsNullOrEmpty(value)) Write(value, isRich: false);
    }

    public abstract string GetText();

    public void OnUpdateLanguage(LanguageType languageType)
    {
        if (color is null) CreateValue();
        else Highlight();
    }

    protected override void OnCreate()
    {
        if (autoDisplayOnAwake) CreateValue();
        CustomLocalization.UpdateLanguageEvent += OnUpdateLanguage;
    }

    protected override void OnDestroyed() => CustomLocalization.UpdateLanguageEvent -= OnUpdateLanguage;

    protected abstract void Write(string value, bool isRich);

    private void Highlight()
    {
        if (CustomLocalization.Get(key) is { } words) Write(words.Replace("(", $"<color=#{color}>").Replace(")", "</color>"), isRich: true);
    }
}
