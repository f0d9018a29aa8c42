namespace Velvet.HomeMap;

/// <summary>Places that chance picks on the ground.</summary>
internal static class MapRandom
{
    /// <summary>Away from a point by a distance between two, which is counted along each side by itself.</summary>
    public static Vector3 Around(Vector3 middle, Vector3 least, Vector3 most)
    {
        var angle = RandomSource.Range(-1f, 1f);
        return middle + new Vector3(MathF.Sin(angle) * RandomSource.Range(least.X, most.X), 0, MathF.Cos(angle) * RandomSource.Range(least.Z, most.Z));
    }
}
