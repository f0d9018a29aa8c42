namespace Velvet.Ui;

/// <summary>What every scene begins with.</summary>
public static class SceneSetup
{
    /// <summary>A camera that looks at the middle of the world, and touches for what it shows.</summary>
    public static SceneObject AddCamera(Camera camera, PointerModule? touches = null) => new("Camera", new Transform { LocalPosition = new(0, 0, -50) })
    {
        camera,
        new EventSystem { Module = touches ?? new() },
    };

    /// <summary>Lies over the scene, under the name by which the game knows its interface; what is added to it can be touched.</summary>
    public static SceneObject AddScreen(Canvas canvas) => new("UI", new RectTransform()) { canvas, new CanvasTouches() };
}
