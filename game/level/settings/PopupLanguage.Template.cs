/*
 * Builds the language popup and registers it with PopupSystem. Build makes one button per
 * language, gives the same buttons to the popup, which marks the chosen one, and to the grid that
 * shows them, and connects each to SelectLanguage.
 */
using System.Runtime.CompilerServices;
using Popup;

namespace Velvet.Levels;

public sealed partial class PopupLanguage
{
    /// <summary>
    /// The runtime calls this when the module is loaded, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupLanguage, Build);

    private static SceneObject Build()
    {
        var list = new SceneObject("Languages", new RectTransform()) { new Grid { CellSize = new(424, 126), Spacing = new(24, 18), Columns = 2 } };
        LanguageChoice[] choices = [.. GameLanguage.All.Select(language => new LanguageChoice(language, new(language.Code, new()) { Key = language.NameKey }))];
        var popup = new PopupLanguage { Card = new(), languageButtons = choices };
        foreach (var (language, button) in choices)
        {
            button.Clicked.Add(() => popup.SelectLanguage(language));
            list.Add(button);
        }
        return new PopupWindow("PopupLanguage", width: 980, y: -90)
        {
            Above = { new Globe("Globe") },
            TitleKey = "language.title",
            CloseButton = { Clicked = { popup.ClosePopup } },
            Inside = { popup, popup.Card, list },
        };
    }
}
