namespace Velvet.Extras;

public static class EnumUtil
{
    /// <summary>In their order; negative ones come last.</summary>
    public static IEnumerable<T> GetValues<T>() where T : struct, Enum => Enum.GetValues<T>();
}
