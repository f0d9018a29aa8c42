namespace Velvet.Ui;

/// <summary>Tells how the screen is held. The virtual screen is always portrait, so nothing ever changes here.</summary>
public sealed class DeviceOrientationInfo : Component
{
    private static DeviceOrientationInfo? known;

    static DeviceOrientationInfo() => World.OnReset(() => known = null);

    /// <summary>The one service, found or made.</summary>
    public static DeviceOrientationInfo instance
    {
        get
        {
            if (known == null) known = World.First<DeviceOrientationInfo>();
            if (known == null) known = new SceneObject(nameof(DeviceOrientationInfo)).Add<DeviceOrientationInfo>();
            return known;
        }
    }

    public bool isLandscape => false;

    /// <summary>Would tell whether the screen is now landscape.</summary>
    public Handlers<bool> orientationChanged { get; } = [];

    protected override void OnCreate() => known = this;
    protected override void OnDestroyed() => orientationChanged.RemoveAll();
}
