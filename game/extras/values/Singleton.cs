namespace gemRound;

/// <summary>A component of which a scene needs one: it is found, or made when somebody first asks for it.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static T? instance;

    static Singleton() => World.OnReset(static () => instance = null);

    public static T Instance
    {
        get
        {
            if (instance == null) instance = World.First<T>();
            if (instance == null) _ = new SceneObject(typeof(T).FullName!) { (instance = new()) };
            return instance;
        }
    }
}
