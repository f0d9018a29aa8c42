namespace Velvet.Foundation;

/// <summary>A plain object of which there is one, made on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static T? s_Instance;

    static Singleton() => World.OnReset(() => s_Instance = null);

    public static T Instance => s_Instance ??= new T();
}
