namespace Velvet.Extras;

/// <summary>The languages of the home map. The player is asked before a touched one is spoken.</summary>
public sealed partial class LanguageSettingBox : PopupPanel
{
    /// <summary>One for each of <see cref="LangConfig.ActiveLang"/>.</summary>
    public required Choice[] items { get; init; }

    public void OnClose() => Close();

    public void OnLangSelect(string code)
    {
        if (code != LangConfig.Current.CurLangCode) PopupPanelManager.Show<LanguageSettingComfirmBox>(code);
    }

    protected override void OnEscape() => OnClose();

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.RegisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventManager.UnregisterEvent(LanguageSettingComfirmBox.ON_SURE, OnClose);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        foreach (var (code, item) in LangConfig.ActiveLang.Zip(items)) item.IsChosen = code == LangConfig.Current.CurLangCode;
    }
}
