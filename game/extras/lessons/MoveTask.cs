using Velvet.Tutorials;

namespace Velvet.Extras;

/// <summary>Asks for a drag over a picture, from a place into a direction.</summary>
public class MoveTask : TutorialTask
{
    /// <summary>Degrees on either side of a direction that still count as it.</summary>
    private const float Tolerance = 45;

    private DragListener? listener;

    public MoveTask() { }

    protected MoveTask(ITutorialQueue? queue) : base(queue) { }

    public enum Side { Top, Bottom, Left, Right }

    public Image? touchedPanel { get; init; }

    /// <summary>Where on the screen it has to begin, and how far from there it may.</summary>
    public Vector2 startLocation { get; init; }
    public float maxBeginTouchDistance { get; init; }

    /// <summary>It has to be longer than this.</summary>
    public float mininumDragMagnitude { get; init; }
    public Side side { get; init; }

    public override bool CanBeDone => touchedPanel != null;

    /// <summary>Whether a drag is what the step asks for.</summary>
    public bool Accepts(Vector2 beginTouchLocation, Vector2 position)
    {
        var way = position - beginTouchLocation;
        return Vector2.Distance(beginTouchLocation, startLocation) <= maxBeginTouchDistance && way.Length > mininumDragMagnitude && IsTowardsSide(way);
    }

    public override void Start()
    {
        base.Start();
        if (active) touchedPanel!.Owner.Add(listener = new() { Dragged = Drag });
    }

    public override void Finish()
    {
        base.Finish();
        if (listener != null) World.Destroy(listener);
    }

    private void Drag(PointerEvent e)
    {
        if (active && Accepts(e.PressPosition, e.Position)) Trigger();
    }

    /// <summary>To the right any direction will do.</summary>
    private bool IsTowardsSide(Vector2 way)
    {
        var angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        if (angle < 0) angle += 360;
        return side switch
        {
            Side.Top => MathF.Abs(angle - 90) < Tolerance,
            Side.Left => MathF.Abs(angle - 180) < Tolerance,
            Side.Bottom => MathF.Abs(angle - 270) < Tolerance,
            _ => true,
        };
    }

    private sealed class DragListener : Component, IDragHandler
    {
        public required Action<PointerEvent> Dragged { get; init; }

        public void OnDrag(PointerEvent e) => Dragged(e);
    }
}
