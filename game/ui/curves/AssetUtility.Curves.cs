namespace Velvet.Assets;

public static partial class AssetUtility
{
    /// <summary>A new <see cref="CurveTemplate"/> with a named set of curves; none when there is no such set.</summary>
    public static CurveTemplate? CreateCurveTemplate([Names<SceneObject>("CurveTemplate/")] string name)
    {
        var path = "CurveTemplate/" + name;
        // Some scenes have no pools.
        if ((SceneObjectPoolManager.instance is null ? Templates.Copy(path) : InstantiatePrefab(path)) is not { } curve) return null;
        curve.Name = name;
        return curve.Get<CurveTemplate>();
    }
}
