namespace Velvet.Extras;

/// <summary>Gives its object one place while the screen stands upright, and another while it lies.</summary>
public sealed class TransformInfo : Component
{
    public TransformProperties propertiesPortrait { get; init; } = new();
    public TransformProperties propertiesLandscape { get; init; } = new();

    public void SetTransformBaseScreen(bool isLand) => (isLand ? propertiesLandscape : propertiesPortrait).SetTransformBaseProperties(Transform);

    protected override void OnEnabled()
    {
        TransformInfoManager.instance.Add(this);
        SetTransformBaseScreen(DeviceOrientationInfo.instance.isLandscape);
    }

    protected override void OnDisabled() => TransformInfoManager.instance.Remove(this);
}
