using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>Shows a text of the home map on the label beside it. Until the tables are read the label is hidden.</summary>
public class UITextLanguage : Component
{
    public const string CHANGE_UI_LANG_CONTENT_EVENT = "UITextLanguage_CHANGE_UI_LANG_CONTENT_EVENT";

    /// <summary>Without one, what the label says is the key.</summary>
    public string langKey = "";

    /// <summary>The smallest size that a text may need to stay in its place; below 1 the label sees to that by itself.</summary>
    public float minFontSize { get; init; } = -1;

    [Authored] private float defaultFontSize;
    [Authored] private string tail = "";
    [Authored] private string argument = "";
    private Label? ownText;

    public Label text => ownText ??= Get<Label>()!;
    public string textStr { get => text.Text; set => text.Text = value; }

    /// <summary>The end of the key, such as the name of a thing.</summary>
    public string langKeyTail
    {
        set
        {
            tail = value;
            if (Owner is not null) Refresh();
        }
    }

    /// <summary>What stands in the numbered place of the text.</summary>
    public string arg
    {
        set
        {
            argument = value;
            if (Owner is not null) Refresh();
        }
    }

    public virtual void Refresh()
    {
        if (langKey.Length == 0) langKey = textStr;
        textStr = GetLangByKey(langKey + tail, argument);
        CheckUseMinSize();
    }

    public void RefreshAfterLangChange() => Refresh();

    /// <summary>Makes a text smaller that is too high: halfway to the smallest size where that is enough, otherwise as small as it may be.</summary>
    public void CheckUseMinSize()
    {
        if (minFontSize < 1) return;
        if (defaultFontSize == 0) defaultFontSize = text.Size;
        text.Size = defaultFontSize;
        if (minFontSize >= defaultFontSize || text.PreferredHeight <= text.Rect.Height) return;
        text.Size = IsNearDefault(minFontSize / defaultFontSize) ? minFontSize : (int)(minFontSize + (defaultFontSize - minFontSize) / 2 + 1);
        if (text.PreferredHeight > text.Rect.Height) text.Size = minFontSize;
    }

    /// <summary>The least size is so near to the usual one that none between them is tried.</summary>
    protected virtual bool IsNearDefault(float share) => share >= 1;

    public string GetLangByKey([NamesText] string key, string argument)
    {
        if (LangConfig.Current.IsLoaded) return argument.Length == 0 ? LangConfig.Current.GetLangByKey(key) : LangConfig.Current.GetLangByKey(key, argument);
        if (text.Enabled) GameManager_N.Instance?.LaunchComplete.Add(OnLangConfigLoaded);
        text.Enabled = false;
        return key;
    }

    protected override void OnCreate()
    {
        Refresh();
        EventManager.RegisterEvent(CHANGE_UI_LANG_CONTENT_EVENT, RefreshAfterLangChange);
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent(CHANGE_UI_LANG_CONTENT_EVENT, RefreshAfterLangChange);

    private void OnLangConfigLoaded()
    {
        GameManager_N.Instance?.LaunchComplete.Remove(OnLangConfigLoaded);
        if (text == null) return;
        text.Enabled = true;
        Refresh();
    }
}
