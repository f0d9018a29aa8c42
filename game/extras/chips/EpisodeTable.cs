namespace Velvet.ChipCore;

/// <summary>From which episode, a group of levels, something may appear.</summary>
public sealed class EpisodeTable<T>(IEnumerable<T> kinds, bool isOpen = false)
    : Dictionary<T, int>(kinds.Select(static kind => KeyValuePair.Create(kind, 0)))
    where T : struct, Enum
{
    /// <summary>An open table names the episodes, and lets everything appear before them, too.</summary>
    public bool IsEnable(T kind, int episode) => isOpen || TryGetValue(kind, out var first) && episode >= first;
}
