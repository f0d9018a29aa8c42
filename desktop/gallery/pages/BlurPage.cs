/*
 * Sends five oranges to and fro and, on a press of the button, lays a full-size object with a
 * BlurredView and a card over the stage's front. Each press builds a new one, and Close destroys
 * the outer object, so that view and card go together.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A card over a blurred still of what was there when it came.</summary>
[GalleryPage(PageGroup.Popups, "Blur", "icons/camera")]
internal static class BlurPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var page = new SceneObject("Blur", new RectTransform().Fill());
        for (var i = 0; i < 5; i++)
        {
            var fruit = new Icon("Fruit " + i, "pieces/orange", At(-380, 600 - i * 240, 180, 180));
            page.Add(fruit);
            // Each orange takes 0.2 longer than the one above it, from 1.5 to 2.3, so the five
            // drift out of step.
            Tween.MoveLocal(fruit.Rect, new(380, 600 - i * 240), 1.5f + i * 0.2f).Loop(backAndForth: true);
        }
        page.Add(new PushButton("Open", ButtonLook.Large(Tint.Pink), At(0, -640, 620, 170)) { Text = "Open", Clicked = { () => stage.Front.Add(NewCard()) } });
        return page;
    }

    private static SceneObject NewCard()
    {
        var all = new SceneObject("Blurred", new RectTransform().Fill()) { new BlurredView { Color = new(0.9f, 0.9f, 0.9f) } };
        all.Add(new Panel("Card", "kit/card", At(0, 0, 700, 420))
        {
            new PushButton("Close", ButtonLook.Large(Tint.Green), At(0, 0, 460, 170)) { Text = "Close", Clicked = { () => World.Destroy(all) } },
        });
        return all;
    }
}
