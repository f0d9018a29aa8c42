using VelvetEngine;

namespace Velvet.Foundation;

/// <summary>A self-registering manager that also tells whether an instance has been made or destroyed last.</summary>
public abstract class SingletonStagehandBehaviour<T> : Component where T : SingletonStagehandBehaviour<T>, new()
{
    private static T? instance;

    static SingletonStagehandBehaviour() => World.OnReset(() => (instance, IsInstanceDestroyed, IsInstanceExisting) = (null, false, false));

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

    /// <summary>True after any component of the type was destroyed, a removed duplicate included.</summary>
    public static bool IsInstanceDestroyed { get; private set; }

    public static bool IsInstanceExisting { get; private set; }

    protected override void OnCreate()
    {
        if (instance == null)
        {
            instance = (T)this;
            (IsInstanceDestroyed, IsInstanceExisting) = (false, true);
            Scenes.Keep(Owner);
        }
        else if (instance != this)
        {
            World.Destroy(Owner);
        }
    }

    protected override void OnDestroyed() => (IsInstanceDestroyed, IsInstanceExisting) = (true, false);
}
