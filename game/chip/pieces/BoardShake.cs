namespace Velvet.ChipCore;

/// <summary>Shakes the view of the board.</summary>
internal static class BoardShake
{
    private const string Name = "board shake";

    /// <summary>A shake takes over from the one before, which leaves the camera at its place.</summary>
    public static void Start(float seconds, float strength)
    {
        if (Camera.Main is not { } camera) return;
        Tween.KillNamed(Name, camera.Transform, toEnd: true);
        Tween.Shake(camera.Transform, seconds, strength).Named(Name);
    }
}
