namespace Velvet.Foundation;

/// <summary>A manager that registers itself when it is created: the first one stays across scene loads, later ones remove themselves.</summary>
public abstract class StagehandSingleton<T> : Component where T : StagehandSingleton<T>, new()
{
    private static T? instance;

    static StagehandSingleton() => World.OnReset(() => instance = null);

    /// <summary>The instance, found or created; none while the program is quitting.</summary>
    public static T? Instance
    {
        get
        {
            if (instance == null) instance = SceneSearch.First<T>(out _);
            if (instance == null && !World.IsQuitting) SceneSearch.CreateLasting<T>(typeof(T).Name);
            return instance;
        }
    }

    protected override void OnCreate()
    {
        // Somebody may have asked for it, and found it, before it was created.
        if (instance == null) instance = (T)this;
        if (instance == this) Scenes.Keep(Owner);
        else World.Destroy(Owner);
    }
}
