namespace Velvet.Ui;

/// <summary>Tells how the screen is held. It stands upright for players; some tools lay it down.</summary>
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

    public bool isLandscape { get; private set; }

    /// <summary>Told whether the screen is now landscape.</summary>
    public Handlers<bool> orientationChanged { get; } = [];

    protected override void OnCreate() => (known, isLandscape) = (this, Screen.LiesDown);

    protected override void OnFrame()
    {
        if (isLandscape == Screen.LiesDown) return;
        isLandscape = Screen.LiesDown;
        orientationChanged.Call(isLandscape);
    }

    protected override void OnDestroyed() => orientationChanged.RemoveAll();
}
