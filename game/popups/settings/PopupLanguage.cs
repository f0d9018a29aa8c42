using Popup;
using Velvet.Ui;

namespace Velvet.Popups;

/// <summary>The languages of the game. A choice shows everywhere at once; only the close button and the back key end it.</summary>
public sealed partial class PopupLanguage : CardPopup
{
    public required LanguageChoice[] languageButtons { get; init; }

    public override void Show()
    {
        base.Show();
        Mark(CustomLocalization.Language);
    }

    public void SelectLanguage(LanguageType language)
    {
        CustomLocalization.SetLanguage(language);
        Mark(language);
    }

    public void ClosePopup()
    {
        canClose = cancelable = true;
        CloseInternal();
    }

    public override void GoBack() => ClosePopup();

    /// <summary>A touch beside it does not count as a choice.</summary>
    protected override void Arrive() => PostAnimateShowEvent?.Invoke();

    private void Mark(LanguageType language)
    {
        foreach (var (type, button) in languageButtons) button.IsChosen = type == language;
    }
}

/// <summary>A button of the list.</summary>
public sealed record LanguageChoice(LanguageType language, Choice button);
