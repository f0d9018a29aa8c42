using Popup;

namespace Velvet.Levels;

/// <summary>The languages of the game. A choice shows everywhere at once; only the close button and the back key end it.</summary>
public sealed partial class PopupLanguage : CardPopup
{
    public required LanguageChoice[] languageButtons { get; init; }

    public override void Show()
    {
        base.Show();
        Mark(Texts.Language);
    }

    public void SelectLanguage(GameLanguage language)
    {
        Texts.Choose(language);
        Mark(language);
    }

    public void ClosePopup()
    {
        canClose = cancelable = true;
        CloseInternal();
    }

    public override void GoBack() => ClosePopup();

    /// <summary>A touch beside it does not count as a choice.</summary>
    protected override void Arrive()
    {
        base.Arrive();
        canClose = false;
    }

    private void Mark(GameLanguage language)
    {
        foreach (var (offered, button) in languageButtons) button.IsChosen = offered == language;
    }
}

/// <summary>A button of the list.</summary>
public sealed record LanguageChoice(GameLanguage language, Choice button);
