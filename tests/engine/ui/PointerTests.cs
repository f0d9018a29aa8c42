/*
 * Checks which object hears of a touch and in what order the events come. Touches are pushed to
 * the Pointer in pixels from the lower left, and a step of the world hands them on to listeners,
 * buttons and colliders. Down, Move, Up and Click of UiTest take a step after each touch. Most
 * tests write what they hear into a list or a counter and compare it at the end.
 */
namespace Velvet.Tests;

public sealed class PointerTests : UiTest
{
    [Fact]
    public void APressAndReleaseBetweenTwoStepsIsOneClick()
    {
        var clicks = 0;
        Box("Button", 540, 960, 200, 100).Add(new Button { Clicked = { () => clicks++ } });

        // Both touches are pushed before any step is taken; Click would put a step between them.
        Pointer.Push(new(InputKind.Down, new(540, 960)));
        Pointer.Push(new(InputKind.Up, new(540, 960)));
        Steps(4);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void ThePopupHidesTheBoardAndAGapInItDoesNot()
    {
        var told = new List<string>();
        // The board is no child of the canvas but a collider in the world, seen by the camera at
        // 100 pixels to the unit. It reaches 500 pixels from the middle of the screen, the popup
        // only 200, so a touch at 1300 meets the board alone.
        var board = new SceneObject("Board") { new BoxCollider { Size = new(10, 10) } };
        PointerListener.Of(board).Pressed.Add(_ => told.Add("board"));
        var popup = Box("Popup", 540, 960, 400, 400);
        PointerListener.Of(popup).Clicked.Add(_ => told.Add("popup"));

        Click(540, 960);
        Click(540, 1300);
        Assert.Equal(["popup", "board"], told);

        popup.Transform.LocalScale = Vector3.Zero;
        Click(540, 960);
        popup.Transform.LocalScale = Vector3.One;
        popup.Add(new FadeGroup { BlocksTouches = false });
        Click(540, 960);
        // A popup of zero size and one that does not block touches both let the click through to
        // the board.
        Assert.Equal(["popup", "board", "board", "board"], told);
    }

    [Fact]
    public void OnlyTheNearestColliderIsTold()
    {
        var told = new List<string>();
        // The camera stands at z -50, so the piece at -1 is the nearest. It is made neither first
        // nor last, so the order of making cannot give the right answer by chance.
        foreach (var (name, z) in new[] { ("panel", 1f), ("piece", -1f), ("back", 2f) })
        {
            var item = new SceneObject(name) { new BoxCollider { Size = new(2, 2) } };
            item.Transform.Position = new(0, 0, z);
            PointerListener.Of(item).Pressed.Add(e => told.Add(e.Target.Name));
        }
        Click(540, 960);
        Assert.Equal(["piece"], told);
    }

    [Fact]
    public void AnotherObjectThanThePressedOneGetsNoClickButTheReleaseComesHome()
    {
        var told = new List<string>();
        foreach (var (name, x) in new[] { ("left", 300f), ("right", 700f) })
        {
            var listener = PointerListener.Of(Box(name, x, 960, 200, 200));
            listener.Pressed.Add(e => told.Add($"press {e.Target}"));
            listener.Released.Add(e => told.Add($"release {e.Target}"));
            listener.Clicked.Add(e => told.Add($"click {e.Target}"));
            listener.Entered.Add(e => told.Add($"enter {e.Target}"));
            listener.Exited.Add(e => told.Add($"exit {e.Target}"));
        }
        Down(300, 960);
        Move(700, 960);
        Up(700, 960);
        // The release goes to the object that was pressed, although the finger is over the other
        // one by then. The last exit comes because a lifted finger is over nothing.
        Assert.Equal(["enter left", "press left", "exit left", "enter right", "release left", "exit right"], told);
    }

    [Fact]
    public void ADragBeginsBeyondTheThresholdAndEndsInADrop()
    {
        var told = new List<string>();
        var piece = PointerListener.Of(Box("piece", 300, 960, 200, 200));
        piece.DragBegan.Add(_ => told.Add("begin"));
        piece.Moved.Add(e => told.Add($"drag {e.Delta.X}"));
        piece.DragEnded.Add(_ => told.Add("end"));
        piece.Clicked.Add(_ => told.Add("click"));
        PointerListener.Of(Box("slot", 700, 960, 200, 200)).Dropped.Add(e => told.Add($"drop {e.Dragged}"));

        Down(300, 960);
        Move(320, 960);
        Move(350, 960);
        Move(700, 960);
        Up(700, 960);
        // The first move of 20 pixels stays below the threshold. The second begins the drag and
        // tells 350 - 320 = 30, the way since the last move and not since the press. The drop is
        // told before the end, and no click follows.
        Assert.Equal(["begin", "drag 30", "drag 350", "drop piece", "end"], told);
    }

    [Fact]
    public void LaterSiblingsAndHigherCanvasesAreTouchedFirst()
    {
        Box("below", 540, 960, 200, 200);
        Box("above", 540, 960, 200, 200);
        var lifted = Box("lifted", 540, 960, 200, 200);
        // The first sibling is drawn below the others and is therefore touched last.
        lifted.Transform.MoveFirst();
        Assert.Equal(["above", "below", "lifted"], Names());

        lifted.Add(new Canvas { OverridesSorting = true, SortingOrder = 5 });
        // An object with a canvas of its own is no longer reached through the touches of the
        // canvas above it. It needs its own CanvasTouches, and then its sorting order puts it in
        // front.
        Assert.Equal(["above", "below"], Names());
        lifted.Add<CanvasTouches>();
        Assert.Equal(["lifted", "above", "below"], Names());

        Screen.Get<Canvas>()!.SortsByDepth = true;
        // With sorting by depth the greater depth wins over the order of the siblings.
        Screen.Find("below")!.Get<Image>()!.Depth = 1001;
        Assert.Equal(["lifted", "below", "above"], Names());

        static List<string> Names() => EventSystem.GraphicsAt(new(540, 960)).ConvertAll(graphic => graphic.Owner.Name);
    }

    /// <summary>Tutorials lift real buttons above their dark layer this way.</summary>
    [Fact]
    public void AnyHitSwitchOnALiftedObjectCountsAtOnce()
    {
        var lifted = Box("lifted", 540, 960, 200, 200);
        Box("dark", 540, 960, 2000, 2000);
        var clicks = 0;
        PointerListener.Of(lifted).Clicked.Add(_ => clicks++);
        Click(540, 960);
        // The switched off CanvasTouches comes first on purpose: a search that stops at the first
        // one would find the object untouchable. The click follows without a step between, so the
        // change has to count at once.
        lifted.Add(new CanvasTouches { Enabled = false });
        lifted.Add(new Canvas { OverridesSorting = true, SortingOrder = 5 });
        lifted.Add(new CanvasTouches());
        Click(540, 960);
        Assert.Equal(1, clicks);
    }

    [Theory]
    [InlineData(true, false, 1)]
    [InlineData(false, false, 0)]
    [InlineData(true, true, 0)]
    public void OnlyWhatIsSeenOnTheScreenIsTouched(bool isOn, bool drawsIntoTexture, int expected)
    {
        Screen.Get<Canvas>()!.Place = CanvasPlace.BeforeCamera;
        View.Enabled = isOn;
        // A camera that draws into a texture shows nothing on the screen, so its canvas must not
        // be touched either.
        if (drawsIntoTexture) View.Target = new("picture", 270, 480);
        var clicks = 0;
        PointerListener.Of(Box("all", 540, 960, 5000, 5000)).Clicked.Add(_ => clicks++);
        Click(540, 960);
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void APressInTheBarsReachesNobody()
    {
        var presses = 0;
        PointerListener.Of(Box("all", 540, 960, 5000, 5000)).Pressed.Add(_ => presses++);
        // The box reaches far beyond the left edge, to -1960, so only the place outside the screen
        // keeps the press away.
        Click(-20, 960);
        Assert.Equal(0, presses);
    }

    [Fact]
    public void TheSecondPressOnTheSameObjectIsADoubleClick()
    {
        var counts = new List<int>();
        PointerListener.Of(Box("item", 540, 960, 200, 200)).Pressed.Add(e => counts.Add(e.ClickCount));
        Click(540, 960);
        Click(540, 960);
        // This wait is long enough for the next press to count as a first one again.
        Steps(20);
        Click(540, 960);
        Assert.Equal([1, 2, 1], counts);
    }

    [Fact]
    public void ASecondEventSystemRemovesItself()
    {
        var first = EventSystem.Current;
        var second = new SceneObject("Events") { new EventSystem() };
        // Only the component goes; its object stays and can still be asked.
        Steps(1);
        Assert.Null(second.Get<EventSystem>());
        Assert.Same(first, EventSystem.Current);
    }

    [Fact]
    public void DebugButtonsLiveOnlyWhileTheyAreAskedFor()
    {
        var clicks = 0;
        var probe = NewProbe("tool");
        probe.Framed = () => clicks += DebugButtons.Show(new(100, 100, 200, 50), "Click") ? 1 : 0;
        Steps(1);
        // The button is placed from the top: its middle is 100 + 25 = 125 below the upper edge,
        // while touches count from the lower one. The step before has to show it once, or there
        // would be nothing to press.
        Click(150, 1920 - 125);
        Steps(1);
        Assert.Equal(1, clicks);
        probe.Enabled = false;
        Steps(1);
        // Nothing removes the button by name; it goes because the probe no longer calls Show.
        Assert.Empty(EventSystem.GraphicsAt(new(150, 1920 - 125)));
    }
}
