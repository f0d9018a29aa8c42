/*
 * Lays a card with three columns over the screen and then loads the real start scene. The labels
 * made here are handed to StartLog, which fills them as steps are done and destroys the screen
 * once the gallery scene is loaded.
 */
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The real start, with a list of its steps that grows as they are done and stays over the home.</summary>
[GalleryPage(PageGroup.Outside, "Start log", "icons/stopwatch")]
internal static class StartLogScene
{
    private const float Width = 980;
    private const float Height = 1040;

    public static void Build()
    {
        var (names, rows, times) = (Column(Alignment.UpperLeft), Column(Alignment.UpperRight), Column(Alignment.UpperRight));
        var screen = SceneSetup.AddScreen(new() { SortingOrder = 900 });
        var card = new Panel("Log", "kit/card", Pinned(Alignment.LowerCenter, 0, 40, Width, Height))
        {
            new SceneObject("Names", new RectTransform().Fill(60, 40, 400, 50)) { names },
            new SceneObject("Rows", new RectTransform().Fill(500, 40, 260, 50)) { rows },
            new SceneObject("Times", new RectTransform().Fill(700, 40, 60, 50)) { times },
        };
        screen.Add(card);
        screen.Add(new StartLog { Card = card, Names = names, Rows = rows, Times = times });
        // Has to come before the load, which would otherwise take the screen away together with
        // the old scene.
        Scenes.Keep(screen);
        Scenes.Load(LoadSceneUtility.StartScene);
    }

    private static Label Column(Alignment align) => TextLook.Small.NewLabel(align: align);
}
