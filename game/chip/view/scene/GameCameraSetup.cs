namespace Velvet.ChipCore;

/// <summary>Fits the camera: a wide screen sees less above and below the board than a narrow one.</summary>
public sealed partial class GameCameraSetup : Component
{
    /// <summary>The shape of the narrowest screen, which sees the most, and how much wider the one is that sees the least.</summary>
    private float narrowest = 0.3611738f;
    private float range = 0.43955082f;

    private const float Design = 9 / 16f;

    /// <summary>The picture reaches a little further than the view, which some powers shake.</summary>
    private const float Margin = 1.065f;

    /// <summary>Half the height that is seen on wide and on narrow screens, in world units.</summary>
    public float minSize = 540;
    public float maxSize = 760;

    /// <summary>Fills the view; its picture has the shape of the design.</summary>
    public required SpriteRenderer Backdrop { get; init; }

    protected override void OnCreate() => Fit();
    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var camera = Get<Camera>()!;
        camera.Size = maxSize + MathF.Pow(MathF.Max(0, (camera.Aspect - narrowest) / range), 0.3f) * (minSize - maxSize);
        Backdrop.Height = Margin * 2 * camera.Size * MathF.Max(1, camera.Aspect / Design);
    }
}
