using System.Threading;

namespace JxCore;

/// <summary>
/// A manager that is one scene component for the whole run: found or created on first use, kept across scene loads.
/// Once any instance has been destroyed the type is quitting and answers none: callers take that as a reason to do nothing.
/// </summary>
public abstract class Singleton_N<T> : Component where T : Singleton_N<T>, new()
{
    private static readonly Lock Gate = new();
    private static T? instance;
    private static bool applicationIsQuitting;

    static Singleton_N() => World.OnReset(() => (instance, applicationIsQuitting) = (null, false));

    public static T? Instance
    {
        get
        {
            if (applicationIsQuitting) return null;
            lock (Gate)
            {
                // Between its destroy call and its last callback an instance is none already, and no second one may take its place.
                if (instance is null) instance = FindOrCreate();
                return instance == null ? null : instance;
            }
        }
    }

    /// <summary>There is an instance; asking never creates one.</summary>
    public static bool IsInstantiated => instance != null;

    protected override void OnDestroyed() => applicationIsQuitting = true;

    private static T? FindOrCreate()
    {
        var found = SceneSearch.First<T>(out var count);
        if (count > 1)
        {
            Log.Error("[Singleton] Something went really wrong - there should never be more than 1 singleton! Reopening the scene might fix it.");
        }
        return found ?? (World.IsQuitting || World.IsEnding<T>() ? null : SceneSearch.CreateLasting<T>("(singleton) " + typeof(T).FullName));
    }
}
