namespace Velvet.Extras;

/// <summary>
/// Fits a board's scene to the shape of the screen when it begins: a slender screen sees more of it. What stood at a height of the screen stays there,
/// and strips over the full width stay as wide as the view.
/// </summary>
public sealed class TreeMatchCameraSetup : Component
{
    /// <summary>The most slender screen, which sees the most; a square one sees the least.</summary>
    private const float Slender = 9f / 23;
    private const float Bend = 0.3f;
    private const float StepAside = 7;

    private readonly List<(Transform Item, Camera Camera, float Height)> places = [];

    /// <summary>The camera of the board.</summary>
    public required Camera math3Cam { get; init; }
    public required Camera uiCam { get; init; }
    public float minSize { get; init; } = 325;
    public float maxSize { get; init; } = 400;

    /// <summary>Strips in front of the board's camera, over its full width.</summary>
    public List<SpriteRenderer> fixObjectsMath3Camera_TopBottom { get; init; } = [];

    /// <summary>What the camera of the interface sees.</summary>
    public List<Transform> fixObjectsUiCamera_TopBottom { get; init; } = [];

    /// <summary>Half the height that a screen sees, by its width over its height.</summary>
    public float SizeFor(float aspect)
    {
        var share = float.IsFinite(aspect) ? MathF.Max(0, (aspect - Slender) / (1 - Slender)) : 0;
        return maxSize + MathF.Pow(share, Bend) * (minSize - maxSize);
    }

    protected override void OnCreate()
    {
        foreach (var strip in fixObjectsMath3Camera_TopBottom) Remember(strip.Transform, math3Cam);
        foreach (var item in fixObjectsUiCamera_TopBottom) Remember(item, uiCam);
    }

    protected override void OnFirstFrame()
    {
        math3Cam.Size = SizeFor(math3Cam.Aspect);
        Transform.LocalPosition -= new Vector3(StepAside, 0);
        foreach (var (item, camera, height) in places)
            item.Position = item.Position.WithY(camera.ViewToWorld(camera.WorldToView(item.Position).WithY(height)).Y);
        foreach (var strip in fixObjectsMath3Camera_TopBottom)
            if (strip.Sprite is { } sprite)
                strip.Transform.LocalScale = new Vector3(1, 1) * (2 * math3Cam.Size * math3Cam.Aspect / sprite.Size.X) + Vector3.Forward;
    }

    private void Remember(Transform item, Camera camera) => places.Add((item, camera, camera.WorldToView(item.Position).Y));
}
