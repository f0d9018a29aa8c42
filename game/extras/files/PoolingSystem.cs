/*
 * Parks copies for each listed pool below this object on creation, then indexes the pools by name.
 */
namespace Velvet.Extras;

/// <summary>Pools that a scene brings along, by name.</summary>
public sealed class PoolingSystem : Component
{
    public List<PrefabPool> poolData = [];
    public readonly Dictionary<string, PrefabPool> poolDataDict = [];

    protected override void OnCreate()
    {
        foreach (var pool in poolData)
        {
            pool.PreCache(Transform);
            // PreCache fills in an empty name, so it must run first; a later namesake replaces an
            // earlier pool.
            poolDataDict[pool.name] = pool;
        }
    }
}
