/*
 * Moves a snail back and forth along its path, frame by frame, in one routine that alternates
 * Creep and Rest. A click only sets hiddenUntil, which both read each frame to choose between
 * hiding and their own animation.
 */
using System.Collections;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Is on its way from one end of its path to the other. Whoever touches it finds only the house.</summary>
public sealed class MapSnail : MapSortingOrderItem, IClickHandler
{
    private const float Speed = 0.07f, HideTime = 2.6f;

    private float hiddenUntil;

    public required MySkeletonAnimation Figure { get; init; }
    public required MapTerrestrialPath Path { get; init; }

    public override Vector3 CheckPositon() => Transform.Position;
    public override void SetOrder(int order) => Figure.Get<MeshRenderer>()!.SortingOrder = order;

    public void OnClick(PointerEvent e)
    {
        // Touches during hiding are ignored and do not prolong it.
        if (Clock.Now < hiddenUntil) return;
        hiddenUntil = Clock.Now + HideTime;
        Sounds.Play("pluck");
    }

    protected override void OnFirstFrame() => StartRoutine(Live());

    private IEnumerator Live()
    {
        Transform.LocalPosition = Path.points[0].pos;
        // The step turns round at either end: three points give 1, 2, 1, 0, 1 and so on. The path
        // needs two points at least.
        for (var (next, step) = (1, 1); ; next += step)
        {
            yield return Creep(Path.points[next].pos);
            if (Path.points[next].canIdel) yield return Rest(RandomSource.Range(3f, 9));
            if (next + step < 0 || next + step == Path.points.Count) step = -step;
        }
    }

    private IEnumerator Creep(Vector3 to)
    {
        // The exact comparison ends because the last step, when no more than one step is left,
        // sets the position to the target itself.
        while (Transform.LocalPosition != to)
        {
            var left = to - Transform.LocalPosition;
            if (Figure.Skeleton is { } skeleton) skeleton.flipX = left.X > 0;
            var step = Speed * Clock.Delta;
            var hides = Clock.Now < hiddenUntil;
            Figure.AnimationName = hides ? "hide" : "walk";
            // While it hides it stays put, and creeps on from there afterwards.
            if (!hides) Transform.LocalPosition = left.Length <= step ? to : Transform.LocalPosition + left.Normalized * step;
            UpdateOrder();
            yield return null;
        }
    }

    private IEnumerator Rest(float seconds)
    {
        // Hiding does not stop this clock, so a touch never lengthens the rest.
        for (var end = Clock.Now + seconds; Clock.Now < end;)
        {
            Figure.AnimationName = Clock.Now < hiddenUntil ? "hide" : "idle";
            yield return null;
        }
    }
}
