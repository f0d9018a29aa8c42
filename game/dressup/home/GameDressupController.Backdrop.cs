using Velvet.HomeMap;

namespace Dressup;

public sealed partial class GameDressupController
{
    /// <summary>Comes before each picture of the place.</summary>
    public static Action? PrepareBgTextureEvent { get; set; }

    /// <summary>Keeps the place as it is seen now, without people and buttons: it lies blurred behind the boards until the player has been home again.</summary>
    public static void PrepareBgTexture()
    {
        PrepareBgTextureEvent?.Invoke();
        if (Camera.Main is not { } camera) return;
        FadeGroup[] others = [.. World.First<GameDressupController>()?.Room.Guests ?? [], .. MapScreen.Current is { } map ? [map.Over] : Array.Empty<FadeGroup>()];
        foreach (var group in others) group.IsLeftOutOfStills = true;
        camera.Target = DecorBlurImageManager.GetSourceTexture();
        try
        {
            camera.Render();
        }
        finally
        {
            camera.Target = null;
            foreach (var group in others) group.IsLeftOutOfStills = false;
        }
    }
}
