namespace Velvet.HomeMap;

/// <summary>Places that chance picks on the ground.</summary>
internal static class MapRandom
{
    /// <summary>A place near a point. Its distance is drawn for each side by itself, between the least and the most.</summary>
    public static Vector3 Around(Vector3 middle, Vector3 least, Vector3 most)
    {
        var angle = RandomSource.Range(-1f, 1f);
        return middle + new Vector3(MathF.Sin(angle) * RandomSource.Range(least.X, most.X), 0, MathF.Cos(angle) * RandomSource.Range(least.Z, most.Z));
    }
}
