/*
 * Shows three pages of tiles in one scene: eases, actions and more. Build sets up the camera and
 * backdrop first, then has Page lay out each list as a grid under its own object. The pages lie on
 * the same spot, so only the eases start active, and the ActionsPanel gets all three.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>All eases and actions of the game, each on a tile of its own.</summary>
[GalleryPage(PageGroup.Motion, "Actions", "icons/dizzy")]
internal static class ActionsScene
{
    private const int Columns = 3;
    private const float Top = 7.6f;

    public static void Build()
    {
        SceneSetup.AddCamera(new());
        Stage.AddBackdrop("backgrounds/hills");
        var eases = Page("Eases", ActionShow.Eases, 1.27f);
        var actions = Page("Actions", ActionShow.Actions, 1.98f);
        var more = Page("More", ActionShow.More, 1.98f);
        actions.Active = more.Active = false;
        SceneSetup.AddScreen(new() { SortingOrder = 10 }).Add(new ActionsPanel { Pages = [eases, actions, more] });
    }

    private static SceneObject Page(string name, ActionShow[] shows, float height)
    {
        var page = new SceneObject(name);
        var size = new Vector2(3.45f, height);
        for (var i = 0; i < shows.Length; i++)
        {
            var tile = ActionTile.New(shows[i], size);
            // Columns sit at -1, 0 and 1 tile widths, and rows hang down from Top by whole heights
            // plus half a tile. With a height of 1.27, tile 4 lands at x 0 and y 7.6 - 1.5 * 1.27
            // = 5.695.
            tile.Transform.LocalPosition = new((i % Columns - 1) * size.X, Top - (i / Columns + 0.5f) * height);
            page.Add(tile);
        }
        return page;
    }
}
