namespace Velvet.ChipCore;

/// <summary>From which episode, a group of levels, something may appear.</summary>
public sealed class EpisodeTable<T>(IEnumerable<T> kinds) : Dictionary<T, int>(kinds.Select(static kind => KeyValuePair.Create(kind, 0))) where T : struct, Enum
{
    public bool IsEnable(T kind, int episode) => TryGetValue(kind, out var first) && episode >= first;
}
