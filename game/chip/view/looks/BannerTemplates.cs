/*
 * Makes the banners over the board and the burst of the finale known to Templates when the module
 * loads. Each is handed over as a function, so its objects are built only when that is called.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>Big words over the board, and the fireworks behind the last one.</summary>
internal static class BannerTemplates
{
    private const int AboveAll = 40;

    [ModuleInitializer]
    internal static void Register()
    {
        Add("Eff_txt_5move", "board.fiveMoves");
        Add("Eff_txt_shuffle", "board.shuffle");
        Add("Eff_txt_sweet_party", "board.amazing");
        Templates.Register(ContentAssistant.Folder + "Eff_Finale", static () => EffectPictures.Burst("firework", "FFD24A", "effects/star", 2));
    }

    /// <summary>
    /// Puts the folder before the name: Eff_txt_shuffle is registered as
    /// Chip/GameEffect/Eff_txt_shuffle.
    /// </summary>
    private static void Add(string name, [NamesText] string key) => Templates.Register("Chip/GameEffect/" + name, () =>
    {
        var word = new BigWord("Word", key, stay: 0.6f);
        word.Item.Active = true;
        return new(name, new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveAll }, word.Item };
    });
}
