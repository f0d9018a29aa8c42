using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.HomeMap;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// The house on the hill and the island without people and buttons. Everything can be built task by task, or room by room, and seen in each of its looks.
/// The list at the side hides rooms, and locks them: what is locked keeps its looks.
/// </summary>
[GalleryPage(PageGroup.Screens, "Hill", "icons/house")]
internal static class HillPage
{
    private static readonly string[] Acts = ["next task", "next room", "all", "looks", "island"];

    public static void Build()
    {
        AreaConfig.Current.Init();
        MapObjectConfig.Current.Init();
        TaskConfig.Current.Init();
        SkinConfig.Current.Init();
        TrialPlayer.GiveProps();
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        SceneSetup.AddCamera(new());
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, SortingOrder = 20000 });
        screen.Add(PropertyLayersView.New(Pinned(Alignment.UpperLeft, 16, -16, 330, 100), out var layers));
        var show = new HillShow { Layers = layers };
        _ = new SceneObject("Hill") { show };
        foreach (var (i, act) in Acts.Index())
            screen.Add(new PushButton(act, ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, (i - 2) * 206, 40, 196, 90))
            {
                Text = act,
                Clicked = { () => show.Do(act) },
            });
    }
}
