namespace VelvetEngine;

/// <summary>The order of objects in the tree of all scenes, numbered anew when it is asked for after a change.</summary>
internal static class TreeOrder
{
    private static int version = -1;

    static TreeOrder() => World.OnReset(static () => version = -1);

    /// <summary>Which of two components comes first, depth first, then by their age on the same object.</summary>
    public static int Compare(Component a, Component b)
    {
        if (version != World.TreeVersion) Number();
        var (first, second) = (a.Owner.PlaceInTree, b.Owner.PlaceInTree);
        return first != second ? first.CompareTo(second) : a.Order.CompareTo(b.Order);
    }

    private static void Number()
    {
        version = World.TreeVersion;
        var next = 0;
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) Number(root, ref next);
    }

    private static void Number(Transform at, ref int next)
    {
        at.Owner.PlaceInTree = next++;
        for (var i = 0; i < at.ChildCount; i++) Number(at.GetChild(i), ref next);
    }
}
