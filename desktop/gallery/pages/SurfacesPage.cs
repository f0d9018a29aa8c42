/*
 * Lays out the panels, ribbons and the popup window of the interface for comparison. Above is a
 * window whose width follows a slider, with a goal that a button feeds; below, a loop sets out the
 * plain surfaces in a grid, each with its name on it.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What things stand on, at many sizes. A slider changes the width of a card with its ribbon.</summary>
[GalleryPage(PageGroup.Parts, "Surfaces", "icons/love-letter")]
internal static class SurfacesPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var window = new PopupWindow("Window", At(0, 370, 900, 420)) { Title = "A card" };
        var goal = new CollectBlockPlayView("Goal", "pieces/strawberry", At(-140, 0, 160, 186), 24);
        window.Add(new Panel("Row", "kit/row", new RectTransform().Fill(50, 40, 50, 130))
        {
            goal,
            new PushButton("Feed", ButtonLook.Small(Tint.Green), At(100, 0, 220, 112)) { Text = "Feed", Clicked = { () => goal.Feed() } },
        });
        window.CloseButton.Clicked.Add(() => stage.Say("This card stays"));
        // The width runs from 560 at 0 to 900 at 1. The slider starts at 1, which agrees with the
        // 900 the window is made with.
        var width = new SliderBar("Width", At(0, 90, 800, 32), 1) { Changed = { share => window.Rect.Width = 560 + 340 * share } };
        var page = new SceneObject("Surfaces", new RectTransform().Fill())
        {
            window,
            width,
            new Ribbon("Purple", At(-230, -60, 480, Ribbon.Height), "Event", Tint.Purple),
            new Ribbon("Pink", At(270, -60, 420, Ribbon.Height), "Shop"),
        };
        string[] surfaces =
        [
            "kit/card", "kit/row", "kit/board", "kit/pill", "kit/label", "kit/toast", "kit/tile-yellow", "kit/tile-sky", "kit/tile-lilac",
            "kit/tooltip", "kit/input", "kit/cell-a",
        ];
        for (var i = 0; i < surfaces.Length; i++)
        {
            var name = surfaces[i]["kit/".Length..];
            // Four to a row: number 5 comes to x = 245 - 367 = -122 and y = -250 - 175 = -425.
            // White words go by index, to board, pill, label, toast and cell-a, so a change in the
            // order of surfaces must be followed there.
            page.Add(new Panel(name, surfaces[i], At(i % 4 * 245 - 367, -250 - i / 4 * 175, 200, 110))
            {
                new Caption(
                    "Name",
                    (i is 2 or 3 or 4 or 5 or 11 ? TextLook.WhiteWords : TextLook.Words) with { Size = 32 },
                    new RectTransform().Fill(12, 0, 12, 0),
                    name),
            });
        }
        return page;
    }
}
