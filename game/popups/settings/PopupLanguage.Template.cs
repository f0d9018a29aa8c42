/*
 * Builds the list of languages and registers that builder when the module loads. Each pair of text
 * key and language becomes a choice, and the popup and the grid receive the same buttons, so what
 * the popup marks is what the player sees. A touch on a language goes to SelectLanguage and leaves
 * the popup open, while the close button goes to ClosePopup.
 */
using System.Linq;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

public sealed partial class PopupLanguage
{
    /// <summary>
    /// The buttons are added to the grid in this order. A language without an entry here gets no
    /// button.
    /// </summary>
    [NamesText]
    private static readonly (string Name, LanguageType Type)[] Languages =
    [
        ("language.name.en", LanguageType.ENGLISH), ("language.name.fr", LanguageType.FRENCH),
        ("language.name.de", LanguageType.GERMAN), ("language.name.es", LanguageType.SPANISH),
        ("language.name.it", LanguageType.ITALIAN), ("language.name.pt", LanguageType.PORTUGUESE),
        ("language.name.nl", LanguageType.DUTCH), ("language.name.id", LanguageType.INDONESIA),
        ("language.name.vn", LanguageType.VIETNAMESE), ("language.name.ru", LanguageType.RUSSIAN),
        ("language.name.ja", LanguageType.JAPANESE), ("language.name.ko", LanguageType.KOREAN),
        ("language.name.cn", LanguageType.CHINESE), ("language.name.ar", LanguageType.ARABIC),
    ];

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupLanguage, Build);

    private static SceneObject Build()
    {
        // Two cells of 424 and a gap of 24 make 872, which fits the window's width of 980.
        var list = new SceneObject("Languages", new RectTransform()) { new Grid { CellSize = new(424, 138), Spacing = new(24, 26), Columns = 2 } };
        // Collected into an array on purpose: a lazy query would make new buttons on each pass,
        // and the popup would then mark others than those in the grid.
        LanguageChoice[] choices = [.. Languages.Select(language => new LanguageChoice(language.Type, new(language.Type.ToString(), new()) { Key = language.Name }))];
        var popup = new PopupLanguage { Card = new(), languageButtons = choices };
        foreach (var (language, button) in choices)
        {
            // The loop has a fresh language variable in each pass, so every handler keeps its own.
            button.Clicked.Add(() => popup.SelectLanguage(language));
            list.Add(button);
        }
        return new PopupWindow("PopupLanguage", width: 980, y: -90)
        {
            Above =
            {
                new Friend("Heart", "brick1_0", At(-230, 150, 140, 140)),
                new Friend("Star", "brick4_0", At(230, 150, 140, 140)),
                new Icon("Globe", "popups/globe", At(0, 166, 320, 320)),
            },
            TitleKey = "language.title",
            CloseButton = { Clicked = { popup.ClosePopup } },
            Inside = { popup, popup.Card, list },
        };
    }
}
