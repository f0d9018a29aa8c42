using PoolObjConfig = Velvet.Assets.SceneObjectPoolManager.PoolObjConfig;

namespace Velvet.Assets;

/// <summary>What the tables of all features want to lie ready on the home map, in levels, and everywhere.</summary>
public static class GamePools
{
    /// <summary>The manager that the first scene brings along.</summary>
    public static SceneObjectPoolManager NewManager() => new() { configArray = [ListOf(PoolPlace.Map), ListOf(PoolPlace.Level), ListOf(PoolPlace.Global)] };

    private static SceneObjectPoolManager.ArrayWrapper ListOf(PoolPlace place) => new()
    {
        array =
        [
            .. from row in PooledTemplate.Rows
               where row.Ready > 0 && (row.Place == place || row.Place != PoolPlace.Global && row.Place.HasFlag(place))
               select new PoolObjConfig { path = row.Path, countConfig = row.Ready, countReal = row.Ready },
        ],
    };
}
