namespace Velvet.Extras;

/// <summary>Fits cameras to the screen: narrow screens see as much from side to side as the design, up to a greatest height.</summary>
public sealed class CameraSetup : Component
{
    /// <summary>Half the height that is seen at most.</summary>
    public float maxCameraOrthoSize = 45;

    /// <summary>The design, and half the height that is seen on a screen of its shape.</summary>
    public Vector2 maxCameraRatio = new(1768, 2208);
    public float minCameraOrthoSize = 35;

    public required Camera[] cameras { get; init; }

    public void Execute()
    {
        foreach (var camera in cameras)
            camera.Size = MathF.Min(minCameraOrthoSize * maxCameraRatio.X / maxCameraRatio.Y / camera.Aspect, maxCameraOrthoSize);
    }
}
