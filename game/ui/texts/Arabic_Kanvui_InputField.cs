namespace Velvet.Ui;

/// <summary>While the game is in Arabic, the field beside it is read from the right, also as long as it is empty: caret and hint wait there.</summary>
public sealed class Arabic_Kanvui_InputField : Component
{
    /// <summary>What stands in the field before anything is typed.</summary>
    public Label? Hint { get; set; }

    protected override void OnCreate()
    {
        Follow();
        EventManager.RegisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, Follow);
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, Follow);

    private void Follow()
    {
        var isArabic = LangConfig.Current.IsArabic();
        var side = isArabic ? Alignment.MiddleRight : Alignment.MiddleLeft;
        if (Hint != null) Hint.Align = side;
        if (Get<InputField>() is not { Label: { } typed }) return;
        // An Arabic name in a game of another language stands on the right too.
        (typed.Align, typed.FollowsReading) = (side, !isArabic);
    }
}
