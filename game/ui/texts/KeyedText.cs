namespace Velvet.Ui;

/// <summary>Shows the text of a key on the label beside it, in the player's language.</summary>
public sealed class KeyedText : Component
{
    [NamesText]
    public string Key { get; set; } = "";

    /// <summary>What stands in the numbered places of the text.</summary>
    public object[] Arguments { get; set; } = [];

    public void Show(TextKey key)
    {
        (Key, Arguments) = (key.Name, key.Arguments);
        Refresh();
    }

    protected override void OnCreate()
    {
        CustomLocalization.UpdateLanguageEvent += Follow;
        if (Key.Length > 0) Refresh();
    }

    protected override void OnDestroyed() => CustomLocalization.UpdateLanguageEvent -= Follow;

    /// <summary>Shows the text in a new language. The label may be gone already: a page of the gallery brings back the old language as it closes.</summary>
    private void Follow(LanguageType language)
    {
        if (Get<Label>() is not null) Refresh();
    }

    private void Refresh() => Get<Label>()!.Text = Texts.Of(Key, Arguments);
}
