/*
 * Checks how queued input becomes touches and a pressed button, one step at a time. Push only puts
 * a change in the queue; Step runs one step of the world and then writes down the phase and x of
 * each touch, or an empty text if there is none. A press or release takes a step of its own even
 * if more is waiting.
 */
namespace Velvet.Tests;

public sealed class TouchTests : WorldTest
{
    [Fact]
    public void EveryChangeIsSeenInAStepOfItsOwn()
    {
        Push(InputKind.Down, 100, 100);
        Push(InputKind.Move, 200, 200);
        Push(InputKind.Move, 300, 300);
        Push(InputKind.Up, 300, 300);
        Push(InputKind.Down, 400, 400);
        // The two moves share one step and only the last place is seen. The fifth step finds
        // nothing in the queue, so the finger rests.
        Assert.Equal(["Began 100", "Moved 300", "Ended 300", "Began 400", "Stationary 400"], Enumerable.Range(0, 5).Select(_ => Step()));
    }

    [Fact]
    public void MouseAndTouchChangeTogether()
    {
        Push(InputKind.Down, 100, 100);
        Push(InputKind.Up, 100, 100);
        Steps(1);
        Assert.Equal((true, true, false), (Pointer.WentDown, Pointer.IsDown, Pointer.WentUp));
        Steps(1);
        Assert.Equal((false, false, true), (Pointer.WentDown, Pointer.IsDown, Pointer.WentUp));
        Steps(1);
        Assert.Equal((false, false, false), (Pointer.WentDown, Pointer.IsDown, Pointer.WentUp));
    }

    [Fact]
    public void APressInTheBarsIsNoTouchAndADragMayLeaveTheView()
    {
        // The press lies left of the view, so the move and release that follow are ignored too,
        // though they are inside.
        Push(InputKind.Down, -5, 100);
        Push(InputKind.Move, 200, 100);
        Push(InputKind.Up, 200, 100);
        Assert.Equal(["", "", ""], Enumerable.Range(0, 3).Select(_ => Step()));

        Push(InputKind.Down, 200, 100);
        Push(InputKind.Move, -300, 100);
        Push(InputKind.Up, -400, 100);
        Assert.Equal(["Began 200", "Moved -300", "Ended -400"], Enumerable.Range(0, 3).Select(_ => Step()));
    }

    [Fact]
    public void WithOneFingerAtATimeTheFirstIsServedUntilItLifts()
    {
        Pointer.MultiTouch = false;
        Push(InputKind.Down, 100, 100);
        Push(InputKind.Down, 500, 500, finger: 1);
        Steps(1);
        Assert.Equal(100, Assert.Single(Pointer.Touches).Position.X);
        // The second finger was down all along, but does not take over when the first lifts. The
        // first step shows the end of the touch, the second clears it.
        Push(InputKind.Up, 100, 100);
        Push(InputKind.Move, 600, 500, finger: 1);
        Steps(2);
        Assert.Empty(Pointer.Touches);
    }

    [Fact]
    public void ALostReleaseDoesNotHoldTheButtonForEver()
    {
        var released = 0;
        Pointer.Released += () => released++;
        Push(InputKind.Down, 100, 100);
        Steps(3);
        // The same finger goes down again without having been lifted, so its old touch is first
        // cancelled, at the new place, and the new one begins a step later.
        Push(InputKind.Down, 200, 200);
        Assert.Equal(["Canceled 200", "Began 200"], Enumerable.Range(0, 2).Select(_ => Step()));
        Pointer.CancelTouches();
        Steps(2);
        // One release comes from the cancelled first touch, the other from CancelTouches.
        Assert.Equal((2, false), (released, Pointer.IsDown));
    }

    private static void Push(InputKind kind, float x, float y, int finger = 0) => Pointer.Push(new(kind, new(x, y), finger));

    private static string Step()
    {
        Steps(1);
        return string.Join(' ', Pointer.Touches.Select(touch => $"{touch.Phase} {touch.Position.X}"));
    }
}
