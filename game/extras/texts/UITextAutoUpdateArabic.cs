namespace Velvet.Extras;

/// <summary>Lets a label whose words other code sets stand on the right while the game is in Arabic. Letters join by themselves in every label.</summary>
public sealed class UITextAutoUpdateArabic : Component
{
    private Label? text;

    public void UpdateForArabic() => text?.FollowsReading = LangConfig.Current.IsArabic();

    protected override void OnCreate()
    {
        text = Get<Label>();
        if (text is null) JxDebug.LogError("[UITextAutoUpdateArabic] text is null:" + Owner.Name);
        UpdateForArabic();
        EventManager.RegisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, UpdateForArabic);
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, UpdateForArabic);
}
