namespace Velvet.Assets;

/// <summary>Loads under way by path: all who ask for one path share one load and are told in the order of asking.</summary>
internal sealed class SharedLoads<TCallback> where TCallback : Delegate
{
    private readonly Dictionary<string, List<TCallback>> waiting = [];

    /// <summary>Adds a callback; true when nobody else waits and the load has to be started.</summary>
    public bool Join(string path, TCallback? callback)
    {
        var isFirst = !waiting.TryGetValue(path, out var callbacks);
        if (isFirst) waiting[path] = callbacks = [];
        if (callback is not null && !callbacks!.Contains(callback)) callbacks.Add(callback);
        return isFirst;
    }

    /// <summary>Ends a load. A callback that fails is logged, and the others are still told.</summary>
    public void Finish(string path, Action<TCallback> tell)
    {
        if (!waiting.Remove(path, out var callbacks)) return;
        foreach (var callback in callbacks)
        {
            try
            {
                tell(callback);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
