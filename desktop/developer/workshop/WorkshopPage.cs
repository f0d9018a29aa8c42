/*
 * Gives a tool a scene with a window, a line for messages and a stage to build on. Opener returns
 * an action that registers the scene when first called and loads it; Build then makes the
 * GalleryStage, lets the tool fill the window through it, and slides the window in. What the tool
 * puts into stage.Things waits until the window has arrived.
 */
using Velvet.Desktop.Gallery;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>What lies behind a card: it comes from the right, and its cross leads back. Pages are written like those of the gallery.</summary>
internal static class WorkshopPage
{
    private const float Way = 1080, ComingTime = 0.35f;

    /// <summary>Opens a page; its scene is known from then on.</summary>
    public static Action Opener(string name, TextKey title, Func<GalleryStage, SceneObject> build) => () =>
    {
        // The name is the key: a second tool with the same name would get the page of the one
        // opened first.
        if (!Scenes.Names.Contains(name)) Scenes.Register(name, () => Build(title, build));
        Scenes.Load(name);
    };

    private static void Build(TextKey title, Func<GalleryStage, SceneObject> build)
    {
        SceneSetup.AddCamera(new());
        var said = new Caption("Said", TextLook.Small, Pinned(Alignment.LowerCenter, 0, 30, 900, 60));
        var front = new SceneObject("Front", new RectTransform().Fill());
        // The tool's messages land in the caption at the foot of the window, while front lies
        // outside the window and comes after it.
        var stage = new GalleryStage(text => said.Label.Text = text, new("Things"), front);
        var window = new PopupWindow("Tool", At(0, -40, 1000, 1660))
        {
            TitleKey = title,
            Inside = { new SceneObject("Contents", new RectTransform().Fill(40, 90, 40, 110)) { build(stage) }, said },
        };
        window.CloseButton.Clicked.Add(Workshop.Open);
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50, SortingOrder = -1 }).Add(new SceneObject("Backdrop", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("backgrounds/hills"), Color = Workshop.Dusk },
            window,
            front,
        });
        // The window is built at its resting place, put 1080 to the right and brought back to x =
        // 0 in 0.35 seconds. Things is not part of the window and would not travel with it, so it
        // stays inactive until then.
        window.Rect.AnchoredPosition += new Vector2(Way, 0);
        stage.Things.Active = false;
        Tween.MoveAnchoredX(window.Rect, 0, ComingTime).Ease(Ease.OutCubic).Then(() => stage.Things.Active = true);
    }
}
