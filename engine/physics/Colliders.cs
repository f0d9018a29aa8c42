namespace VelvetEngine;

/// <summary>Asks which colliders a ray or the pointer meets. Only active objects are met.</summary>
public static class Colliders
{
    private static readonly List<Collider> Boxes = [];

    static Colliders() => World.OnReset(Boxes.Clear);

    internal static IReadOnlyList<Collider> All => Boxes;

    /// <summary>The flat collider that a camera shows at a point of the virtual screen; of several the nearest.</summary>
    public static BoxCollider? Under(Camera camera, Vector2 screenPoint)
    {
        var ray = Ray.Through(camera, screenPoint);
        BoxCollider? nearest = null;
        var least = float.PositiveInfinity;
        for (var i = 0; i < Boxes.Count; i++)
        {
            if (Boxes[i] is not BoxCollider box || !IsSeen(box, camera) || box.Meet(ray) is not { } distance || distance >= least) continue;
            (nearest, least) = (box, distance);
        }
        return nearest;
    }

    /// <summary>All flat colliders that a camera shows at a point of the virtual screen, the nearest first.</summary>
    public static IEnumerable<BoxCollider> AllUnder(Camera camera, Vector2 screenPoint)
    {
        var ray = Ray.Through(camera, screenPoint);
        return Boxes.OfType<BoxCollider>().Where(box => IsSeen(box, camera))
            .Select(box => (Box: box, Distance: box.Meet(ray))).Where(static met => met.Distance is not null)
            .OrderBy(static met => met.Distance).Select(static met => met.Box);
    }

    /// <summary>The flat collider at a point of the world as a camera sees it.</summary>
    public static BoxCollider? At(Camera camera, Vector3 worldPoint) => Under(camera, camera.WorldToScreen(worldPoint).XY);

    /// <summary>Appends all solid colliders that a ray meets within a length, the nearest first.</summary>
    public static void Cast(in Ray ray, float length, List<RayHit> hits, int layers = ~0)
    {
        var first = hits.Count;
        for (var i = 0; i < Boxes.Count; i++)
        {
            if (Boxes[i] is not SolidCollider solid || !IsMet(solid, layers) || solid.Meet(ray) is not { } distance || distance > length) continue;
            hits.Add(new(solid, distance, ray.At(distance)));
        }
        hits.Sort(first, hits.Count - first, NearestFirst);
    }

    internal static void Enter(Collider collider) => Boxes.Add(collider);
    internal static void Leave(Collider collider) => Boxes.Remove(collider);

    /// <summary>Whether a camera shows a collider. What stands on a canvas is met only through the camera that shows the canvas.</summary>
    private static bool IsSeen(Collider collider, Camera camera)
    {
        if (collider.Transform.Area is not null && collider.GetAbove<ISurface>()?.IsShownBy(camera) is { } isShown) return isShown && !collider.Gone;
        return camera != Camera.Overlay && IsMet(collider, camera.Layers);
    }

    private static bool IsMet(Collider collider, int layers) => !collider.Gone && (layers & 1 << collider.Owner.RenderLayer) != 0;

    private static readonly IComparer<RayHit> NearestFirst =
        Comparer<RayHit>.Create(static (a, b) => (a.Distance, a.Collider.Id).CompareTo((b.Distance, b.Collider.Id)));
}
