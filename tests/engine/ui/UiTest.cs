namespace Velvet.Tests;

/// <summary>A screen with a camera and a canvas over all, touched by a finger at pixels from the lower left.</summary>
public abstract class UiTest : WorldTest
{
    protected UiTest()
    {
        View = new Camera { Size = 9.6f };
        new SceneObject("Camera") { View }.Transform.Position = new(0, 0, -50);
        new SceneObject("Events") { new EventSystem() };
        Screen = new SceneObject("Canvas", new RectTransform()) { new Canvas(), new CanvasTouches() };
        Steps(1);
    }

    protected Camera View { get; }
    protected SceneObject Screen { get; }

    /// <summary>A rectangle on the canvas with its middle at a place of the screen.</summary>
    protected SceneObject Box(string name, float x, float y, float width, float height)
    {
        var box = new SceneObject(name, new RectTransform { Anchor = Vector2.Zero, AnchoredPosition = new(x, y), Size = new(width, height) }) { new Image() };
        Screen.Add(box);
        return box;
    }

    protected static void Down(float x, float y) => Tell(InputKind.Down, x, y);
    protected static void Move(float x, float y) => Tell(InputKind.Move, x, y);
    protected static void Up(float x, float y) => Tell(InputKind.Up, x, y);

    protected static void Click(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }

    private static void Tell(InputKind kind, float x, float y)
    {
        Pointer.Push(new(kind, new(x, y)));
        Steps(1);
    }
}
