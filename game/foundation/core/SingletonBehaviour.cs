namespace Velvet.Foundation;

/// <summary>A manager that can be disposed of and is then found or created anew.</summary>
public abstract class SingletonBehaviour<T> : DelayBehaviour where T : SingletonBehaviour<T>, new()
{
    private static T? instance;

    static SingletonBehaviour() => World.OnReset(() => instance = null);

    public static T? Get()
    {
        if (instance == null) instance = SceneSearch.First<T>(out _);
        if (instance == null && !World.IsQuitting) instance = SceneSearch.CreateLasting<T>(typeof(T).Name);
        return instance;
    }

    public void Dispose()
    {
        World.Destroy(Owner);
        instance = null;
    }

    protected override void OnDestroyed() => instance = null;
}
