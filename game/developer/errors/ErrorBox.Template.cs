/*
 * Builds the error window in code and registers it under Path when the module loads, so that
 * VantorPerformanceHelper can copy it by that name. Build hands the box the list's view and label,
 * which Show then fills.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

public sealed partial class ErrorBox
{
    public const string Path = "ErrorBox";

    private const int OverAll = 220;

    [ModuleInitializer]
    internal static void Register() => Templates.Register(Path, Build);

    private static SceneObject Build()
    {
        var words = TextLook.Words with { Size = 32, Color = Palette.Plum };
        var text = new Caption("Text", words, At(0, 0, 760, 0), align: Alignment.UpperLeft) { Inside = { new FitContent { Width = false } } };
        var list = new ScrollList("Error", At(0, -20, 860, 660)) { text };
        var box = new ErrorBox { eventSystem = new("Touches") { new EventSystem { Module = new() } }, scrollText = list.View, textError = text.Label };
        // Off at first; OnFirstFrame turns it on only where the scene has no EventSystem, so that
        // two don't compete.
        box.eventSystem.Active = false;
        var window = new PopupWindow("Window", At(0, 0, 960, 800)) { Inside = { list } };
        window.CloseButton.Clicked.Add(box.Hide);
        return new(Path, new RectTransform())
        {
            new Canvas { Place = CanvasPlace.OverAll, SortingOrder = OverAll },
            new CanvasTouches(),
            box,
            box.eventSystem,
            window,
        };
    }
}
