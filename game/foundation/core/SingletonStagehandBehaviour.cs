namespace Velvet.Foundation;

/// <summary>A self-registering manager that also tells whether an instance has been made or destroyed last.</summary>
public abstract class SingletonStagehandBehaviour<T> : StagehandSingleton<T> where T : SingletonStagehandBehaviour<T>, new()
{
    static SingletonStagehandBehaviour() => World.OnReset(() => (IsInstanceDestroyed, IsInstanceExisting) = (false, false));

    /// <summary>True after any component of the type was destroyed, a removed duplicate included.</summary>
    public static bool IsInstanceDestroyed { get; private set; }
    public static bool IsInstanceExisting { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this) (IsInstanceDestroyed, IsInstanceExisting) = (false, true);
    }

    protected override void OnDestroyed() => (IsInstanceDestroyed, IsInstanceExisting) = (true, false);
}
