using System.Runtime.InteropServices;

namespace Velvet.Foundation;

/// <summary>Enumerations by name, and shuffles of a part of a list.</summary>
public static class DataUtil
{
    /// <summary>The value of a name in any letter case; another name is an error.</summary>
    public static T ParseEnum<T>(string value) where T : struct, Enum => Enum.Parse<T>(value, ignoreCase: true);

    /// <summary>The value of a name, or none.</summary>
    public static object? GetEnum(Type type, string value, bool ignoreCase)
    {
        var comparison = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        var name = Array.Find(Enum.GetNames(type), name => name.Equals(value, comparison));
        return name == null ? null : Enum.Parse(type, name);
    }

    public static void ShuffleArray<T>(T[]? arr, int begin = 0, int end = int.MaxValue) => Shuffle(arr.AsSpan(), begin, end);
    public static void ShuffleList<T>(List<T>? list, int begin = 0, int end = int.MaxValue) =>
        Shuffle(CollectionsMarshal.AsSpan(list), begin, end);

    /// <summary>
    /// Shuffles a part of a list. The place at its end is never drawn, so that a part of two items always changes its order. Boards are built on these draws.
    /// </summary>
    private static void Shuffle<T>(Span<T> items, int begin, int end)
    {
        if (items.Length < 2) return;
        end = Math.Min(end, items.Length - 1);
        for (var i = begin; i <= end; i++)
        {
            var other = RandomSource.Range(begin, end);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
