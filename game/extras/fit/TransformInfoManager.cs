namespace Velvet.Extras;

/// <summary>Moves everything that has a place for each way to hold the screen, in the order in which it was switched on.</summary>
public sealed class TransformInfoManager
{
    private static readonly LinkedList<TransformInfo> AllCachedTransform = [];
    private static TransformInfoManager? known;

    /// <summary>What it hears from. That goes with its scene, and the next scene has another one.</summary>
    private DeviceOrientationInfo? heard;

    static TransformInfoManager() => World.OnReset(static () =>
    {
        known = null;
        AllCachedTransform.Clear();
    });

    public static TransformInfoManager instance => known ??= new();

    public void Add(TransformInfo trans)
    {
        AllCachedTransform.AddLast(trans);
        var orientation = DeviceOrientationInfo.instance;
        if (heard == orientation) return;
        heard = orientation;
        orientation.orientationChanged.Add(OrientationChanged);
    }

    public void Remove(TransformInfo trans) => AllCachedTransform.Remove(trans);

    public void OrientationChanged(bool isLandscape)
    {
        foreach (var trans in AllCachedTransform.ToArray()) trans.SetTransformBaseScreen(isLandscape);
    }
}
