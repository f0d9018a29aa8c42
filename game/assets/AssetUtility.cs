namespace Velvet.Assets;

/// <summary>Makes what is seen from resource paths. Objects come from the pools when one holds their path, and go back there.</summary>
public static partial class AssetUtility
{
    /// <summary>
    /// An object of a path, or only the template when no copy is wanted and no pool holds the path. None when there is neither,
    /// which is an error only with <paramref name="check"/>. Looking into bundles changes nothing.
    /// </summary>
    public static SceneObject? InstantiatePrefab([Names<SceneObject>] string? assetName, bool check = true, bool checkBundle = true, bool instantiate = true)
    {
        if (string.IsNullOrEmpty(assetName))
        {
            if (check) JxDebug.LogError("AssetUtility::InstantiatePrefab: assetName = " + assetName);
            return null;
        }
        if (SceneObjectPoolManager.instance is not { } pools) JxDebug.LogError("AssetUtility::SceneObjectPoolManager is null.");
        else if (pools.Get(assetName) is { } pooled) return pooled.Owner;
        if (LoadAsset(assetName, check, checkBundle) is not { } template) return null;
        if (!instantiate) return template;
        var copy = Templates.Copy(template);
        copy.PlayParticle();
        return copy;
    }

    /// <summary>The packaged template of a path; what follows the last dot does not count.</summary>
    public static SceneObject? LoadAsset([Names<SceneObject>] string assetName, bool check = true, bool checkBundle = true)
    {
        var dot = assetName.LastIndexOf('.');
        var template = Resources.Load<SceneObject>(dot < 0 ? assetName : assetName[..dot]);
        if (template is null && check) JxDebug.LogError("AssetUtility::InstantiatePrefab: there is no " + assetName);
        return template;
    }

    /// <summary>Gives an object back to its pool, or destroys it when it has none.</summary>
    public static void PoolDestroy(SceneObject? obj, float delay = 0, bool checkChildInPool = true)
    {
        if (SceneObjectPoolManager.instance is { } pools) pools.Release(obj, delay, checkChildInPool);
        else World.Destroy(obj, delay);
    }
}
