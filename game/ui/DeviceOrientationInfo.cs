namespace Velvet.Ui;

/// <summary>Tells how the screen is held. The virtual screen is always portrait, so nothing ever changes here.</summary>
public sealed class DeviceOrientationInfo : Component
{
    private static DeviceOrientationInfo? _instance;

    static DeviceOrientationInfo() => World.OnReset(() => _instance = null);

    /// <summary>The one service, found or made.</summary>
    public static DeviceOrientationInfo instance
    {
        get
        {
            if (_instance == null) _instance = World.First<DeviceOrientationInfo>();
            if (_instance == null) _instance = new SceneObject(nameof(DeviceOrientationInfo)).Add<DeviceOrientationInfo>();
            return _instance;
        }
    }

    public bool isLandscape => false;

    /// <summary>Would tell whether the screen is now landscape.</summary>
    public Handlers<bool> orientationChanged { get; } = [];

    protected override void OnCreate() => _instance = this;
    protected override void OnDestroyed() => orientationChanged.RemoveAll();
}
