using JxCore;

namespace Velvet.Extras;

/// <summary>Scales a background picture after each fit of the camera, so that it covers the whole view.</summary>
public sealed class BackgroundAdapter : Component
{
    /// <summary>The picture; none means that of the own object.</summary>
    public SpriteRenderer? _sprite;

    public void Adapt(Camera? camera)
    {
        if (camera == null || _sprite == null || _sprite.Sprite is not { Size: { X: > 0, Y: > 0 } size }) return;
        var height = 2 * camera.Size;
        var scale = MathF.Max(height * Screen.Aspect / size.X, height / size.Y);
        Transform.LocalScale = new(scale, scale, scale);
    }

    protected override void OnCreate()
    {
        if (_sprite == null) _sprite = Owner.Get<SpriteRenderer>();
        JxCore.EventManager.RegisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, Adapt);
    }

    protected override void OnDestroyed() => JxCore.EventManager.UnregisterEvent<Camera>(CameraAdapter.CAMERA_ADAPTOR_SIZE_CHANGED, Adapt);
}
