namespace Velvet.ChipCore;

/// <summary>Compares keys that are whole numbers.</summary>
public sealed class IntKeyComparer : Singleton<IntKeyComparer>, IEqualityComparer<int>
{
    public bool Equals(int x, int y) => x == y;
    public int GetHashCode(int key) => key;
}

/// <summary>Compares keys by their lowest byte.</summary>
public sealed class ByteKeyComparer : Singleton<ByteKeyComparer>, IEqualityComparer<int>
{
    public bool Equals(int x, int y) => (sbyte)x == (sbyte)y;
    public int GetHashCode(int key) => (sbyte)key;
}

/// <summary>A table by the numbers of an enum.</summary>
public sealed class DictEnumKeyGenericVal<T>() : Dictionary<int, T>(IntKeyComparer.Instance);
