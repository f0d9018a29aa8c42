/*
 * Queues tutorial tasks and checks the order in which their callbacks run. A task enters the guide
 * by being constructed, which is why the tests throw the new objects away, and Steps then drives
 * it. Callbacks add words to the list heard, so one joined string shows what happened, how often
 * and in which order.
 */
using Velvet.Extras;
using Velvet.Tutorials;

namespace Velvet.Tests.Lessons;

/// <summary>Steps of a guide come in their order, and none can hold up the others.</summary>
public sealed class GuideTests : GameTest
{
    private readonly List<string> heard = [];
    /// <summary>
    /// NewPart is static so that this initializer can call it.
    /// </summary>
    private readonly Button button = NewPart(new Button());

    private string Heard => string.Join(' ', heard);

    [Fact]
    public void StepsComeOneAfterTheOtherAndAButtonKeepsWhatItDoes()
    {
        var mayGoOn = false;
        button.Clicked.Add(() => heard.Add("own"));
        _ = new PressButtonTask { triggerButton = button, exitTime = 0.5f, OnStart = () => heard.Add("first"), OnTrigger = () => heard.Add("pressed") };
        _ = new PressButtonTask
        {
            triggerButton = button,
            Predicate = () => mayGoOn,
            OnPredicateTrue = () => heard.Add("ready"),
            OnStart = () => heard.Add("second"),
        };
        Steps(5);
        button.Clicked.Call();
        Steps(60);
        // 60 steps are past the exit time of 0.5 s, yet "second" is missing because its predicate
        // still says no.
        Assert.Equal("first own pressed", Heard);
        mayGoOn = true;
        Steps(5);
        button.Clicked.Call();
        Steps(5);
        button.Clicked.Call();
        // "ready" comes before "second", so the predicate is settled before the step starts. The
        // last "own" is a click after both steps are over: the button's own handler has outlived
        // them.
        Assert.Equal("first own pressed ready second own own", Heard);
    }

    /// <summary>A touch in the next step would come before the guide.</summary>
    [Fact]
    public void AStepIsReadyAsSoonAsThereIsRoomForIt()
    {
        var (hasRoom, isReady) = (false, false);
        _ = new TutorialTask { Predicate = () => hasRoom, OnPredicateTrue = () => isReady = true };
        TutorialManager.Instance!.CallLater(() => hasRoom = true, 0.1f);
        Until(() => hasRoom);
        // No step is taken after the room appears, so the predicate must have been asked within
        // that same step.
        Assert.True(isReady);
    }

    /// <summary>It was never there, it goes before its step begins, or while the step waits for it.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(30)]
    public void AStepWhoseButtonIsGoneIsPassedOver(int goneAfter)
    {
        // With 0 the button goes before the start time of 0.1 s; with 30, about 0.5 s have passed
        // and the step is already waiting for its press.
        _ = new PressButtonTask { triggerButton = goneAfter < 0 ? null : button, startTime = 0.1f };
        _ = new TutorialTask { OnStart = () => heard.Add("next") };
        if (goneAfter >= 0)
        {
            Steps(goneAfter);
            World.Destroy(button.Owner);
        }
        Steps(30);
        Assert.Equal("next", Heard);
    }

    [Theory]
    [InlineData(MoveTask.Side.Top, 0, 100, true)]
    [InlineData(MoveTask.Side.Top, 100, 100, false)]
    [InlineData(MoveTask.Side.Bottom, 10, -100, true)]
    [InlineData(MoveTask.Side.Left, 100, 0, false)]
    [InlineData(MoveTask.Side.Right, -100, 0, true)]
    [InlineData(MoveTask.Side.Right, 50, 0, false)]
    public void ADragHasToBeLongEnoughAndToTheRightSide(MoveTask.Side side, float x, float y, bool isAccepted)
    {
        var panel = NewPart(new Image());
        var move = new MoveTask { touchedPanel = panel, side = side, startLocation = new(500, 500), maxBeginTouchDistance = 50, mininumDragMagnitude = 50 };
        // The touch begins at 550, exactly 50 from the start location, which is still near enough;
        // at 551 the same drag is refused. Among the rows, 100,100 is no drag to the top, while 10
        // sideways does not spoil one to the bottom.
        Assert.Equal(isAccepted, move.Accepts(new(500, 550), new(500 + x, 550 + y)));
        Assert.False(move.Accepts(new(500, 551), new(500 + x, 551 + y)));
    }

    private static T NewPart<T>(T part) where T : Component
    {
        _ = new SceneObject("Part", new RectTransform()) { part };
        return part;
    }
}
