namespace Velvet.Assets;

public static partial class AssetUtility
{
    /// <summary>The player of a named set of curves.</summary>
    public static CurveTemplate? CreateCurveTemplate([Names<SceneObject>("CurveTemplate/")] string name)
    {
        if (InstantiatePrefab("CurveTemplate/" + name) is not { } curve) return null;
        curve.Name = name;
        return curve.Get<CurveTemplate>();
    }
}
