namespace Velvet.Extras;

/// <summary>Scales the sprite that it stands beside, once, so that it fills what the main camera sees.</summary>
public sealed class SpriteStretch : Component
{
    /// <summary>The sprite keeps its shape and lies whole inside the view.</summary>
    public bool keepAspect;

    /// <summary>Another camera than the main one.</summary>
    public Camera? targetCamera;

    protected override void OnFirstFrame()
    {
        if ((targetCamera ?? Camera.Main) is not { } camera || Get<SpriteRenderer>()?.Sprite is not { } sprite) return;
        var height = 2 * camera.Size;
        var (across, up) = (height * camera.Aspect / sprite.Size.X, height / sprite.Size.Y);
        if (keepAspect) across = up = MathF.Min(across, up);
        Transform.LocalScale = new(across, up, 1);
    }
}
