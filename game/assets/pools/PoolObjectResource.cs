namespace Velvet.Assets;

/// <summary>Where the template of a pool comes from.</summary>
public enum PoolObjectResource
{
    Resource = 0,
    AssetsBundle = 1,
}
