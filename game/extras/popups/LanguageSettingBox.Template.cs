/*
 * Builds the language window: a grid of two columns with one choice for each active language. The
 * choices are made with the box, then bound to OnLangSelect and put into the list.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Extras;

public sealed partial class LanguageSettingBox
{
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<LanguageSettingBox>("Popup/LanguageSettingBox", PopupPanelType.LanguageSettingBox, Build);

    private static SceneObject Build()
    {
        var box = new LanguageSettingBox
        {
            items = Array.ConvertAll(LangConfig.ActiveLang, code => new Choice(code, new()) { Key = GameLanguage.OfHome(code).NameKey }),
        };
        var list = new SceneObject("Languages", new RectTransform()) { new Grid { CellSize = new(424, 126), Spacing = new(24, 18), Columns = 2 } };
        // Pairing by position works because items was made from the same ActiveLang, in its order.
        foreach (var (code, item) in LangConfig.ActiveLang.Zip(box.items))
        {
            // Each handler keeps the code of its own round of the loop.
            item.Clicked.Add(() => box.OnLangSelect(code));
            list.Add(item);
        }
        return new PopupWindow("LanguageSettingBox", width: 980, y: -90)
        {
            Above = { new Globe("Globe") },
            TitleKey = "language.title",
            CloseButton = { Clicked = { box.OnClose } },
            Inside = { box, list },
        };
    }
}
