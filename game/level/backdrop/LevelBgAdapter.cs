namespace Velvet.Levels;

/// <summary>Behind a board lies the place from where the player came, blurred. Where none was seen, the board's painting stays.</summary>
public sealed class LevelBgAdapter : Component
{
    private readonly Material blurMaterial = new("place behind a board", "blur");

    /// <summary>Shows the painting at first.</summary>
    public required SpriteRenderer bgRenderer { get; init; }

    /// <summary>How much light the place keeps: less than the pieces in front of it, so that they stand out.</summary>
    public Color Tint { get; init; } = Color.White;

    /// <summary>How much larger it is than what the camera sees, for a camera that shakes.</summary>
    public float Overhang { get; init; } = 1;

    /// <summary>Something that lies on the painting, and is hidden with it.</summary>
    public SceneObject? OnPainting { get; init; }

    /// <summary>Fills what the camera sees.</summary>
    public void Adapt()
    {
        if (Camera.Main is not { } camera || !DecorBlurImageManager.HasSource) return;
        var seen = DecorBlurImageManager.ApplyBlur(blurMaterial);
        (bgRenderer.Sprite, bgRenderer.Color) = (new("Place", seen, new(0, 0, seen.Width, seen.Height)), Tint);
        bgRenderer.Height = 2 * camera.Size * Overhang;
        bgRenderer.Transform.Position = camera.Transform.Position.WithZ(bgRenderer.Transform.Position.Z);
        OnPainting?.Active = false;
    }

    /// <summary>By then the place that was left is gone, and its camera with it.</summary>
    protected override void OnFirstFrame() => Adapt();
}
