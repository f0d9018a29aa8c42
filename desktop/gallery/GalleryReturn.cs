using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A small button at the edge of the screen that leads from another scene back to the gallery.</summary>
internal sealed class GalleryReturn : Component
{
    /// <summary>Opens a scene with a way back.</summary>
    public static void Visit(GalleryDoor door)
    {
        Scenes.ComeToLife(() => Scenes.Keep(Build()));
        Scenes.Load(door.Card.Name);
    }

    private static SceneObject Build()
    {
        var back = new GalleryReturn();
        var screen = SceneSetup.AddScreen(new() { SortingOrder = 1000 });
        screen.Add(back);
        screen.Add(new PushButton("Back", ButtonLook.Round(Tint.Purple), Pinned(Alignment.MiddleLeft, 8, 0, 84, 84))
        {
            Icon = "kit/glyph-back",
            Clicked = { back.Go },
        });
        return screen;
    }

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) Go();
    }

    protected override void OnSceneLoaded(Scene scene, bool alone) => Resources.FreeUnused();

    public void Go()
    {
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        Scenes.Load(GalleryScene.Name);
        World.Destroy(Owner);
    }
}
