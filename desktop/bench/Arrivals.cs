using System.Runtime.CompilerServices;

namespace Velvet.Desktop.Bench;

/// <summary>Tells what has come into the world since it was last asked. It remembers only numbers, and so keeps no object in memory.</summary>
internal sealed class Arrivals
{
    private const int Most = 4;

    private readonly HashSet<int> known = [];
    private readonly List<Transform> fresh = [];

    /// <summary>The largest first, as in "PopupShop 214, Banner 9": a name and its objects.</summary>
    public string Latest { get; private set; } = "nothing";

    public void Look()
    {
        fresh.Clear();
        foreach (var item in World.All<Transform>())
            if (!known.Contains(NumberOf(item))) fresh.Add(item);
        Latest = fresh.Count == 0 ? "nothing" : string.Join(", ", fresh.GroupBy(TopOf).OrderByDescending(static group => group.Count()).Take(Most)
            .Select(static group => $"{group.Key.Owner.Name} {group.Count()}"));
        foreach (var item in fresh) known.Add(NumberOf(item));
        fresh.Clear();
    }

    /// <summary>The highest object above this one that came at the same time, or the object itself.</summary>
    private Transform TopOf(Transform item)
    {
        while (item.Parent is { } parent && !known.Contains(NumberOf(parent))) item = parent;
        return item;
    }

    private static int NumberOf(Transform item) => RuntimeHelpers.GetHashCode(item);
}
