namespace Velvet.Extras;

/// <summary>Steps through the values of an enumeration, around its end; negative ones come last.</summary>
public static class Extensions
{
    /// <summary>The value after this one; the first after the last.</summary>
    public static T Next<T>(this T value) where T : struct, Enum => Step(value, 1);

    /// <summary>The value before this one; the last before the first.</summary>
    public static T Before<T>(this T value) where T : struct, Enum => Step(value, -1);

    private static T Step<T>(T value, int by) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        var at = Array.IndexOf(values, value);
        // What is no value of its type stands before them all.
        return at < 0 && by < 0 ? values[^1] : values[(at + by + values.Length) % values.Length];
    }
}
