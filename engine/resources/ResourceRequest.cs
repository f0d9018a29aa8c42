namespace VelvetEngine;

/// <summary>Something that is being loaded; a routine can wait for it. It is always there in the step after the request, so that replays stay equal.</summary>
public sealed class ResourceRequest<T> : IWaitable where T : class
{
    internal ResourceRequest(Func<T?> load) => MainThread.Post(() =>
    {
        Guarded.Call(() => Asset = load());
        IsDone = true;
        Guarded.Call(Done, Asset);
    });

    /// <summary>Tells what was loaded, or none.</summary>
    public event Action<T?>? Done;

    public bool IsDone { get; private set; }
    public float Progress => IsDone ? 1 : 0;
    public T? Asset { get; private set; }
}
