namespace Velvet.Actions;

/// <summary>Moves to a place below the parent or in the world, whatever else moves the target.</summary>
public sealed class JxMoveTo(float duration, Vector3 position, bool isWorld = false) : JxMoveBy(duration, position)
{
    public bool IsWorld { get; set; } = isWorld;

    public override JxActionState? StartAction(SceneObject target) => new JxMoveToState(this, target);
}

public sealed class JxMoveToState : JxTargetState
{
    private readonly Vector3 start;
    private readonly Vector3 way;

    public JxMoveToState(JxMoveTo action, SceneObject target) : base(action, target)
    {
        IsWorld = action.IsWorld;
        start = PreviousPosition = IsWorld ? target.Transform.Position : target.Transform.LocalPosition;
        way = action.Position - start;
    }

    public bool IsWorld { get; }

    /// <summary>The place that this run wrote last, in the world or below the parent as it moves.</summary>
    public Vector3 PreviousPosition { get; private set; }

    protected override void Show(SceneObject item, float t)
    {
        PreviousPosition = start + way * t;
        if (IsWorld) item.Transform.Position = PreviousPosition;
        else item.Transform.LocalPosition = PreviousPosition;
    }
}
