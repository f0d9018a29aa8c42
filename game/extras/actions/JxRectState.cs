using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>A run that changes two numbers of a rectangle evenly; a target without a rectangle stays as it is.</summary>
internal sealed class JxRectState : JxTargetState
{
    private readonly Action<RectTransform, Vector2> set;
    private readonly Vector2 start;
    private readonly Vector2 way;

    public JxRectState(JxFiniteTimeAction action, SceneObject target, Func<RectTransform, Vector2> get, Action<RectTransform, Vector2> set, Vector2 end)
        : base(action, target)
    {
        this.set = set;
        if (target.Transform is RectTransform rect) start = get(rect);
        way = end - start;
    }

    protected override void Show(SceneObject item, float t)
    {
        if (item.Transform is RectTransform rect) set(rect, start + way * t);
    }
}
