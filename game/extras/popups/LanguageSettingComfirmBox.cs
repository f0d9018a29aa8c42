/*
 * Asks about the language whose code comes as the popup's data, and switches to it only through
 * OnSure.
 */
namespace Velvet.Extras;

/// <summary>Asks whether a language is to be spoken from now on.</summary>
public sealed partial class LanguageSettingComfirmBox : PopupPanel
{
    public const string ON_SURE = "LanguageSettingComfirmBox_SURE";

    public required Label question { get; init; }

    private string Code => (string)Info.data!;

    public void OnClose() => Close();

    public void OnSure()
    {
        // Set before the event goes out, so that listeners of ON_SURE already find the new
        // language.
        LangConfig.Current.CurLangCode = Code;
        Close(PopupPanelCloseType.OK);
        EventManager.ExecuteEvent(ON_SURE);
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        question.Show(("language.confirm", Texts.Of(GameLanguage.OfHome(Code).NameKey)));
    }
}
