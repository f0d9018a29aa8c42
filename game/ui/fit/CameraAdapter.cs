namespace JxCore;

/// <summary>
/// Fits the camera on its object and the main canvas to the screen, or the camera to a board, and tells each time.
/// The last fit holds.
/// </summary>
public sealed class CameraAdapter : Component
{
    /// <summary>Event of the framework's table, with the camera.</summary>
    public const string CAMERA_ADAPTOR_SIZE_CHANGED = "CAMERA_ADAPTOR_SIZE_CHANGED";

    private Camera? mainCamera;
    private DeviceOrientationInfo orientation = null!;

    /// <summary>Pixels of the design for a unit of the world.</summary>
    public float pixelsPerUnit = 100;

    /// <summary>The main canvas.</summary>
    public Canvas? canvasScaler;

    public float designWidth { get; private set; }
    public float designHeight { get; private set; }

    /// <summary>The area seen since the last fit, in units of the world, with its corner at 0.</summary>
    public Rect cameraSize { get; private set; }

    /// <summary>Half the height of the design, in units of the world.</summary>
    public float designCameraSize { get; private set; }

    /// <summary>How much narrower than the design the screen is; 0 when it is not.</summary>
    public float cameraScales
    {
        get
        {
            var design = designWidth / designHeight;
            return Screen.Aspect < design ? design / Screen.Aspect : 0;
        }
    }

    /// <summary>Fits camera and canvas to the screen.</summary>
    public void RefreshCameraAndUI(bool isLandscape)
    {
        if (mainCamera == null) return;
        var (visible, match) = ScreenFit.Of(new(designWidth, designHeight), new(Screen.Width, Screen.Height));
        if (canvasScaler != null) canvasScaler.Match = match;
        Show(visible / pixelsPerUnit);
    }

    /// <summary>Fits the camera to a board, with room for what stands above and below it.</summary>
    public void RefreshCameraAndUI2(int colSpan, int rowSpan)
    {
        const float Taken = 760;
        var halfWidth = colSpan < 10 ? 5.4f : colSpan * 0.6f;
        var halfHeight = rowSpan < 10 ? 6.84f : rowSpan * 0.76f;
        var size = MathF.Max(halfWidth / Screen.Aspect, halfHeight * Screen.Width / (Screen.Height - Taken));
        Show(new(2 * size * Screen.Aspect, 2 * size));
    }

    /// <summary>Puts a thing as far from the lower edge as it would stand at a height in the design.</summary>
    public void SetAdaptedPosBaseScreen(Transform trans, float y)
    {
        if (mainCamera != null) trans.LocalPosition = trans.LocalPosition.WithY(designCameraSize + y - mainCamera.Size);
    }

    /// <summary>The camera size that a screen would get, whatever its aspect.</summary>
    public float CameraSizeBaseScreen(int width, int height)
    {
        var visible = width / designWidth >= height / designHeight ? designWidth * height / width : designHeight;
        return visible / pixelsPerUnit * 0.5f;
    }

    protected override void OnCreate()
    {
        (designWidth, designHeight) = (Screen.Width, Screen.Height);
        designCameraSize = designHeight * 0.5f / pixelsPerUnit;
        mainCamera = Owner.Get<Camera>();
        if (mainCamera == null) Enabled = false;
        if (canvasScaler != null)
        {
            canvasScaler.ReferenceSize = new(designWidth, designHeight);
            canvasScaler.ReferencePixelsPerUnit = pixelsPerUnit;
        }
        orientation = DeviceOrientationInfo.instance;
        orientation.orientationChanged.Add(RefreshCameraAndUI);
        RefreshCameraAndUI(orientation.isLandscape);
    }

    protected override void OnEnabled() => RefreshCameraAndUI(orientation.isLandscape);
    protected override void OnDestroyed() => orientation.orientationChanged.Remove(RefreshCameraAndUI);

    private void Show(Vector2 seen)
    {
        if (mainCamera == null) return;
        mainCamera.Size = seen.Y * 0.5f;
        cameraSize = new(0, 0, seen.X, seen.Y);
        EventManager.ExecuteEvent(CAMERA_ADAPTOR_SIZE_CHANGED, mainCamera);
    }
}
