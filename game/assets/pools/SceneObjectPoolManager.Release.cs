namespace Velvet.Assets;

/// <summary>Giving objects back, now or later. A late return belongs to the taking that it was asked for.</summary>
public partial class SceneObjectPoolManager
{
    /// <summary>Sums of steps miss a time by less than this. What hangs on an object goes back no later than the object itself is gone.</summary>
    private const double Hair = 1e-4;

    private readonly PriorityQueue<DelayedRelease, (double Due, int Number)> delayed = new();

    /// <summary>Lists to collect markers in: giving back may make others give back.</summary>
    private readonly Stack<List<PooledObj>> spareLists = new();
    private int releaseCalls;
    private int delayedCalls;

    /// <summary>
    /// Gives an object back to its pool, or destroys it when it has none, with the pooled objects that belong to it.
    /// With <paramref name="checkChildren"/> those that hang below it go back too.
    /// </summary>
    public void Release(SceneObject? obj, float delay, bool checkChildren)
    {
        if (obj == null)
        {
            JxDebug.LogError("Quillon错误：你想销毁的物体为空：" + delay);
            return;
        }
        var call = ++releaseCalls;
        var marker = obj.Get<PooledObj>();
        if (checkChildren)
        {
            if (!spareLists.TryPop(out var markers)) markers = [];
            obj.GetAllBelow(markers, inactiveToo: true);
            // The innermost first, each before the object that it hangs on.
            for (var i = markers.Count - 1; i >= 0; i--)
                if (markers[i] != marker && !markers[i].isPart) GiveBack(markers[i], delay, call);
            markers.Clear();
            spareLists.Push(markers);
        }
        if (marker is not null) GiveBack(marker, delay, call);
        else if (delay > 0) World.Destroy(obj, delay);
        else World.Destroy(obj);
    }

    /// <summary>Destroys an object with all pooled ones below it, although some may have been asked to go back later.</summary>
    public static void Discard(SceneObject obj)
    {
        foreach (var marker in obj.GetAllBelow<PooledObj>(inactiveToo: true)) marker.CallOffReturns();
        World.Destroy(obj);
    }

    /// <summary>Parks an object in its own pool.</summary>
    public void Release(PooledObj obj)
    {
        if (obj.pool is { } pool) pool.Release(obj);
        else JxDebug.LogError("obj pool is null:" + obj.Owner.Name);
    }

    protected override void OnAfterFrame()
    {
        while (delayed.TryPeek(out _, out var next) && next.Due <= Clock.ExactNow) Finish(delayed.Dequeue());
    }

    /// <summary>Handles one marker with those that belong to it, once a call.</summary>
    private void GiveBack(PooledObj marker, float delay, int call)
    {
        if (marker == null || marker.ReturnedBy == call) return;
        marker.ReturnedBy = call;
        while (marker.childPooledObj.TryPop(out var child)) GiveBack(child, delay, call);
        var release = new DelayedRelease(marker, marker.Takings, marker.pool is not null, delay, sceneChangeCount);
        if (delay > 0) delayed.Enqueue(release, (Clock.ExactNow + delay - Hair, ++delayedCalls));
        else Finish(release);
    }

    /// <summary>Gives back at once what was to go back later: nobody would ask for it again.</summary>
    private void ReleaseAllDelayed()
    {
        while (delayed.TryDequeue(out var release, out _)) Finish(release);
    }

    private void Finish(in DelayedRelease release)
    {
        var marker = release.Marker;
        // The object went back earlier and serves somebody else by now.
        if (marker.Takings != release.Taking) return;
        var sceneHasChanged = release.SceneChanges != sceneChangeCount;
        if (marker.Owner == null)
        {
            if (!sceneHasChanged) LogGone(release);
            return;
        }
        // When its scene went, the object was brought back to its pool already.
        if (sceneHasChanged && marker.isInPool) return;
        if (marker.pool is not null)
        {
            Release(marker);
            return;
        }
        marker.Transform.SetParent(null);
        World.Destroy(marker.Owner);
    }

    private static void LogGone(in DelayedRelease release) => JxDebug.LogError(release.HadPool
        ? "delay release obj,but obj is null!" + release.Delay
        : "[SceneObjectPoolManager],delay destroy obj, but obj is null " + release.Delay);

    private readonly record struct DelayedRelease(PooledObj Marker, int Taking, bool HadPool, float Delay, int SceneChanges);
}
