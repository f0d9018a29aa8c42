/*
 * Lets a collection compare and hash enumeration keys through two delegates, which are made once
 * for each T and both read the value through Number. Equal values thus always get equal hashes.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Extras;

/// <summary>Compares and hashes the values of an enumeration as the 32-bit numbers that they are.</summary>
public sealed class EnumComparer<T> : IEqualityComparer<T> where T : struct, Enum
{
    private static readonly Func<T, int> CasterFunc = sGenerateGetHashCodeMethod();
    private static readonly Func<T, T, bool> ComparerFunc = sGenerateEqualsMethod();

    public static EnumComparer<T> Instance { get; } = new();

    public static Func<T, T, bool> sGenerateEqualsMethod()
    {
        return DynamicEquals;

        static bool DynamicEquals(T x, T y) => Number(x) == Number(y);
    }

    public static Func<T, int> sGenerateGetHashCodeMethod()
    {
        return DynamicGetHashCode;

        static int DynamicGetHashCode(T obj) => Number(obj);
    }

    public bool Equals(T x, T y) => ComparerFunc(x, y);
    public int GetHashCode(T obj) => CasterFunc(obj);

    /// <summary>
    /// BitCast throws NotSupportedException when T is not four bytes wide, so an enumeration over
    /// byte or long fails at its first comparison or hash.
    /// </summary>
    private static int Number(T value) => Unsafe.BitCast<T, int>(value);
}
