/*
 * Tests and changes flags after TryRead has turned the value into an int. The tests answer false
 * for a value it refuses, while Add and Remove go through Change, which throws.
 */
namespace JxCore;

/// <summary>Flags in enumerations of 32 bits.</summary>
public static class EnumerationExtensions
{
    /// <summary>All bits of a value are set; false for a value that is not 32 bits wide.</summary>
    public static bool Has<T>(this Enum type, T value) => TryRead(value, out var bits) && (Convert.ToInt32(type) & bits) == bits;

    public static bool Is<T>(this Enum type, T value) => TryRead(value, out var bits) && Convert.ToInt32(type) == bits;

    public static T Add<T>(this Enum type, T value) => Change(type, value, "append value from", (a, b) => a | b);
    /// <summary>
    /// Clears the value's bits and leaves the others: 7 without 2 is 5.
    /// </summary>
    public static T Remove<T>(this Enum type, T value) => Change(type, value, "remove value from", (a, b) => a & ~b);

    private static T Change<T>(Enum type, T value, string what, Func<int, int, int> change)
    {
        try
        {
            if (!TryRead(value, out var bits)) throw new InvalidCastException($"{typeof(T).Name} is not 32 bits wide");
            // The int is boxed because C# has no direct cast from int to an open T; unboxing it as
            // an int-based enumeration works.
            return (T)(object)change(Convert.ToInt32(type), bits);
        }
        catch (Exception error)
        {
            throw new ArgumentException($"Could not {what} enumerated type '{typeof(T).Name}'.", error);
        }
    }

    /// <summary>
    /// Only int and enumerations over int pass, so bits is 0 whenever this returns false.
    /// </summary>
    private static bool TryRead<T>(T value, out int bits)
    {
        var readable = value is int || value is Enum && Enum.GetUnderlyingType(value.GetType()) == typeof(int);
        bits = readable ? Convert.ToInt32(value) : 0;
        return readable;
    }
}
