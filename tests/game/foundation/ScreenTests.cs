/*
 * Checks how the game fits its picture to a screen and how touches find their target. The
 * constructor builds the camera, the event system and the canvas that the tests share, then runs
 * one step so that they are in place. Input goes through Pointer.Push and is handled in the next
 * World.Step; Tell and Tap bundle the two. Callbacks write into heard, which is compared as a list
 * or taken as one text by Heard.
 */
using JxCore;
using JxCore.UI;
using Velvet.Extras;

namespace Velvet.Tests.Foundation;

public sealed class ScreenTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly Camera view = new();
    private readonly SceneObject canvas;

    public ScreenTests()
    {
        new SceneObject("Camera") { view }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem { Module = new JxStandaloneInputModule() } };
        canvas = new SceneObject("Canvas", new RectTransform()) { new Canvas(), new CanvasTouches() };
        World.Step();
    }

    /// <summary>
    /// The design is 1080 by 1920. A 1080 by 2400 screen keeps the height and sees 1080 * 1920 /
    /// 2400 = 864 across; a 1600 by 1920 screen keeps the width and sees 1920 * 1080 / 1600 = 1296
    /// down.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1080, 1920, 0)]
    [InlineData(1080, 2400, 864, 1920, 1)]
    [InlineData(1600, 1920, 1080, 1296, 0)]
    [InlineData(2400, 1080, 1920, 1080, 0)]
    [InlineData(1600, 1080, 1600, 1080, 1)]
    public void AScreenShowsTheWholeWidthOrTheWholeHeightOfTheDesign(int width, int height, float seenWidth, float seenHeight, int match)
    {
        var fit = ScreenFit.Of(new(1080, 1920), new(width, height));
        Assert.Equal((new Vector2(seenWidth, seenHeight), match), (fit.Visible, fit.Match));
    }

    /// <summary>
    /// The size grows as the screen gets narrower for its height, and stops at 45 on the tall
    /// screen.
    /// </summary>
    [Theory]
    [InlineData(1080, 2400, 45)]
    [InlineData(1536, 2048, 37.3671f)]
    public void CamerasSeeTheWholeWidthUpToAGreatestHeight(int width, int height, float size)
    {
        // The target gives the camera its screen size, so each case can have its own.
        view.Target = new("Screen", width, height);
        new CameraSetup { cameras = [view] }.Execute();
        Assert.Equal(size, view.Size, 3);
    }

    [Fact]
    public void TheCameraFitsScreenAndBoardAndBackgroundsFollow()
    {
        var picture = new Sprite("sky", new Texture("sky", 1000, 1000), new(0, 0, 1000, 1000));
        var sky = new SceneObject("Sky") { new SpriteRenderer { Sprite = picture }, new BackgroundAdapter() };
        var adapter = view.Owner.Add<CameraAdapter>();
        // 1920 pixels at 100 to a unit are 19.2 units, and the camera size is half of that, 9.6.
        Assert.Equal((9.6f, new Rect(0, 0, 10.8f, 19.2f), 0), (view.Size, adapter.cameraSize, adapter.cameraScales));
        // The picture is 10 units wide and high, so it takes a scale of 1.92 to cover the longer
        // side of 19.2.
        Assert.Equal(1.92f, sky.Transform.LocalScale.X, 4);

        adapter.RefreshCameraAndUI2(9, 9);
        Assert.Equal(9.6f, view.Size, 4);
        // A board of 9 still fits the plain size of 9.6; one of 12 enlarges it in proportion, 9.6
        // * 12 / 9 = 12.8, and the sky follows to 25.6 / 10.
        adapter.RefreshCameraAndUI2(12, 9);
        Assert.Equal(12.8f, view.Size, 4);
        Assert.Equal(2.56f, sky.Transform.LocalScale.X, 4);
        adapter.SetAdaptedPosBaseScreen(sky.Transform, 1);
        // The half height has grown by 12.8 - 9.6 = 3.2, and 1 - 3.2 gives -2.2.
        Assert.Equal(-2.2f, sky.Transform.LocalPosition.Y, 4);

        adapter.Enabled = false;
        // Enabling fits the camera to the bare screen again and forgets the board.
        adapter.Enabled = true;
        Assert.Equal(9.6f, view.Size, 4);
    }

    [Fact]
    public void TheOverlayTakesTheClicksOfItsParentAndLeavesWhatWasThere()
    {
        var behind = Box("behind", 100);
        EventTriggerListener.Get(behind).onClick += item => heard.Add(item.Name);
        var cover = Box("cover", 100);
        cover.Get<Image>()!.Color = new(1, 0, 0);
        var overlay = cover.Add<ModalOverlay>();
        overlay.clickHandler = () => heard.Add("overlay");
        World.Step();
        // This point is far outside the cover, which spans 490 to 590 across, but the overlay
        // takes clicks beyond its parent's square.
        Tap(0, 900, 1800);
        // With the overlay off, the click passes through the cover, although its image was added
        // after the box behind.
        overlay.enabled = false;
        Tap(0, 540, 960);
        Assert.Equal(["overlay", "behind"], heard);

        overlay.enabled = true;
        // Destroying the overlay while it is on must also undo what it did to its parent: the red
        // colour is back and no collider remains.
        World.Destroy(overlay);
        World.Step();
        Tap(0, 540, 960);
        Assert.Equal(["overlay", "behind"], heard);
        Assert.Equal(new Color(1, 0, 0), cover.Get<Image>()!.Color);
        Assert.Null(cover.Get<BoxCollider>());
        // Equal colours share one texture, so a caller that changes or destroys it affects the
        // others.
        Assert.Same(AssetManager.GetSmallTexture(new(0, 0, 0, 0.5f)), AssetManager.GetSmallTexture(new(0, 0, 0, 0.5f)));
    }

    /// <summary>
    /// A percent sign in a file name is escaped itself, so %20 becomes %2520 and reads back as %20.
    /// An address that already has a scheme keeps it and is not read back here.
    /// </summary>
    [Theory]
    [InlineData("/data/x y.json", "file:///data/x%20y.json")]
    [InlineData("/a#b?/100%/%20é.txt", "file:///a%23b%3F/100%25/%2520%C3%A9.txt")]
    [InlineData("jar:file:///app/base 1.zip", "jar:file:///app/base%201.zip")]
    public void AFileAddressLeadsBackToTheFile(string file, string address)
    {
        Assert.Equal(address, AssetManager.GetFileURL(file));
        if (file[0] == '/') Assert.Equal(file, new Uri(address).LocalPath);
    }

    [Fact]
    public void WithASingleFingerTheSecondOneAndQuickRepeatsAreDropped()
    {
        foreach (var (name, x) in new[] { ("left", -200), ("right", 200) })
            PointerListener.Of(Box(name, 100, x)).Clicked.Add(_ => heard.Add(name));
        var module = (JxStandaloneInputModule)EventSystem.Current!.Module;
        module._multiTouchEnabled = false;

        // The second tap repeats the first too soon and is dropped; the third hits another box and
        // counts.
        Tap(0, 340, 960);
        Tap(0, 340, 960);
        Tap(0, 740, 960);
        Assert.Equal(["left", "right"], heard);

        Tell(InputKind.Down, 0, 340, 960);
        // Finger 1 is ignored while finger 0 is down, but its next tap, after the lift, is heard.
        Tap(1, 740, 960);
        Tell(InputKind.Up, 0, 340, 960);
        Tap(1, 740, 960);
        Assert.Equal(["left", "right", "left", "right"], heard);

        // The next finger comes down in the step in which the first is lifted.
        Tell(InputKind.Down, 0, 340, 960);
        // Push alone runs no step, so this lift and the press inside Tap are handled together.
        Pointer.Push(new(InputKind.Up, new(340, 960)));
        Tap(1, 740, 960);
        Assert.Equal(["left", "right"], heard[4..]);
        heard.RemoveRange(4, 2);

        module._multiTouchEnabled = true;
        Tap(0, 740, 960);
        // With several fingers allowed, quick repeats count too: 4 entries become 6.
        Tap(0, 740, 960);
        Assert.Equal(6, heard.Count);
    }

    [Fact]
    public void TheBoardHearsTheNewestFingerWhileItIsOnTheBoard()
    {
        var touches = new TouchSimulator();
        _ = new SceneObject("Board") { new BoxCollider { Size = new(4, 4) }, touches };
        touches.RegisterEventHandler(Note("began"), Note("moved"), Note("ended"), Note("long"));

        // Press and release in one step.
        Pointer.Push(new(InputKind.Down, new(540, 960)));
        Pointer.Push(new(InputKind.Up, new(540, 960)));
        // Both halves of a touch must be reported even if no step lies between them.
        Steps(4);
        Assert.Equal("began 0, ended 0", Heard());

        Tell(InputKind.Down, 0, 640, 960);
        // The board ends at 740, so 900 is outside. The touch is over then: coming back to 640
        // begins nothing new and reports no move.
        Tell(InputKind.Move, 0, 900, 960);
        Tell(InputKind.Move, 0, 640, 960);
        Tell(InputKind.Up, 0, 640, 960);
        Assert.Equal("began 1, ended 1", Heard());

        Tell(InputKind.Down, 0, 640, 960);
        // A newer finger ends the touch of the older one and begins its own at (440 - 540) / 100 =
        // -1.
        Tell(InputKind.Down, 1, 440, 960);
        Steps(80);
        Tell(InputKind.Move, 1, 540, 960);
        // The move starts the wait for a long press anew, so a second one comes at the new place.
        Steps(80);
        touches.CancelTouch();
        // The touch was cancelled already, so the lift adds no second end.
        Tell(InputKind.Up, 1, 540, 960);
        Assert.Equal("began 1, ended 1, began -1, long -1, moved 0, long 0, ended 0", Heard());

        // Cancelling without a touch still reports an end, but not once the handlers are null;
        // hence a single entry.
        touches.CancelTouch();
        touches.RegisterEventHandler(null, null, null, null);
        touches.CancelTouch();
        Assert.Equal("ended 0", Heard());
    }

    private Action<Vector2> Note(string what) => at => heard.Add($"{what} {at.X:0}");

    /// <summary>
    /// Empties heard as it reads it, so each check sees only what came since the last one.
    /// </summary>
    private string Heard()
    {
        var all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    /// <summary>A square on the canvas, some pixels beside its middle.</summary>
    private SceneObject Box(string name, float size, float x = 0)
    {
        var box = new SceneObject(name, RectTransform.At(x, 0, size, size)) { new Image() };
        canvas.Add(box);
        return box;
    }

    private static void Tap(int finger, float x, float y)
    {
        Tell(InputKind.Down, finger, x, y);
        Tell(InputKind.Up, finger, x, y);
    }

    /// <summary>
    /// Runs a step for each event, so a press and its lift never share one.
    /// </summary>
    private static void Tell(InputKind kind, int finger, float x, float y)
    {
        Pointer.Push(new(kind, new(x, y), finger));
        World.Step();
    }
}
