namespace VelvetEngine;

/// <summary>Finds the graphics under the pointer, the topmost first.</summary>
internal static class CanvasHits
{
    private static readonly List<Canvas> Order = [];

    /// <summary>Appends the graphics that take touches at a point of the virtual screen; all of them, or only the topmost.</summary>
    public static void Find(Vector2 screenPoint, List<Graphic> found, bool all)
    {
        Order.Clear();
        for (var i = 0; i < Canvas.All.Count; i++) if (Canvas.All[i].IsSortedAlone) Order.Add(Canvas.All[i]);
        Order.Sort(static (a, b) => PointerRank.Of(b).CompareTo(PointerRank.Of(a)));
        foreach (var canvas in Order)
        {
            if (canvas.Viewer is not { IsOnScreen: true } viewer) continue;
            var ray = Ray.Through(viewer, screenPoint);
            if (ray.DistanceTo(canvas.Transform) is not { } distance) continue;
            var first = found.Count;
            var search = new Search(canvas, found, all || canvas.SortsByDepth);
            search.Visit(canvas.Transform, new(ray.At(distance), false, FadeGroup.LetsTouch(canvas.Transform.Parent)));
            if (canvas.SortsByDepth) SortByDepth(found, first);
            if (found.Count > 0 && !all) return;
        }
    }

    private static void SortByDepth(List<Graphic> found, int first)
    {
        for (var i = first + 1; i < found.Count; i++)
            for (var j = i; j > first && found[j].Depth > found[j - 1].Depth; j--) (found[j], found[j - 1]) = (found[j - 1], found[j]);
    }

    /// <summary>A canvas can have several switches for touches, of which one that is on is enough: to lift a canvas, game code adds its own.</summary>
    private static bool Hears(SceneObject canvas)
    {
        foreach (var component in canvas.Components)
            if (component is CanvasTouches { IsOn: true }) return true;
        return false;
    }

    private readonly record struct Reach(Vector3 Point, bool CanvasHears, bool GroupsBlock);

    private readonly struct Search(Canvas canvas, List<Graphic> found, bool all)
    {
        /// <summary>Looks below an object, last child first; true when the search is over.</summary>
        public bool Visit(Transform at, Reach reach)
        {
            var owner = at.Owner;
            // What has shrunk to nothing would be met everywhere: no point can be told from another in it.
            if (!owner.ActiveInScene || owner.Gone || at.LocalScale is { X: 0 } or { Y: 0 }) return false;
            Graphic? graphic = null;
            var components = owner.Components;
            for (var i = 0; i < components.Count; i++)
            {
                var component = components[i];
                if (component is Canvas inner)
                {
                    if (!ReferenceEquals(inner, canvas) && (inner.IsSortedAlone || !inner.IsOn)) return false;
                    reach = reach with { CanvasHears = Hears(owner) };
                }
                if (!component.IsOn) continue;
                if (component is Graphic shown)
                {
                    graphic = shown;
                    if (shown.Squeeze != 1) reach = reach with { Point = at.PointToWorld(at.PointToLocal(reach.Point) * shown.Squeeze) };
                }
                else if (component is FadeGroup group)
                    reach = reach with { GroupsBlock = group.BlocksTouches && (reach.GroupsBlock || group.IgnoresGroupsAbove) };
                else if (component is ClipArea or Mask { IsInverted: false } && !((RectTransform)at).Rect.Contains(at.PointToLocal(reach.Point).XY)) return false;
            }
            for (var i = at.ChildCount - 1; i >= 0; i--) if (Visit(at.GetChild(i), reach)) return true;
            if (graphic is null || !graphic.TakesTouches || !reach.CanvasHears || !reach.GroupsBlock) return false;
            if (!graphic.Contains(at.PointToLocal(reach.Point).XY)) return false;
            found.Add(graphic);
            return !all;
        }
    }
}
