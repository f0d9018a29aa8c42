/*
 * Delivers typed callbacks at once to whatever is bound under a key, in variants for zero to four
 * arguments. Binding joins the callbacks of a key into one delegate; Invoke looks it up through
 * Find and calls it, or does nothing when there is none. The tables are static in a generic class,
 * so each combination of key type and argument types has its own: a callback bound with one
 * argument is not reached by an Invoke without any. Integer keys have a second table beside the
 * one for KeyType.
 */
namespace JxCore;

/// <summary>Tells the developer when an enumeration is used as a key; integers have a table of their own.</summary>
public class EnumChecker<KeyType>
{
    private static readonly bool IsEnum = typeof(KeyType).IsEnum;

    /// <summary>
    /// Logs and returns, so the caller still goes on to use the enumeration key.
    /// </summary>
    public static void LogErrorIfIsEnum(KeyType key)
    {
        if (IsEnum) JxDebug.LogError("Quillon错误：不要使用枚举作为Key，请将其转化为 int：" + key);
    }
}

/// <summary>The two callback tables that every typed binder has: by key and by integer.</summary>
public abstract class TypedBinder<KeyType, TCallback> : EnumChecker<KeyType> where KeyType : notnull where TCallback : Delegate
{
    private static readonly Dictionary<KeyType, Delegate?> Listeners = [];
    private static readonly Dictionary<int, Delegate?> EnumListeners = [];

    /// <summary>
    /// Runs before the first use of a combination. After a reset both of its tables are empty and
    /// callbacks have to be bound again.
    /// </summary>
    static TypedBinder() => World.OnReset(() =>
    {
        Listeners.Clear();
        EnumListeners.Clear();
    });

    public static void Bind(KeyType key, TCallback callback)
    {
        LogErrorIfIsEnum(key);
        Add(Listeners, key, callback);
    }

    /// <summary>
    /// If KeyType is itself int, a caller's int key resolves to this more specific overload, as it
    /// does for Unbind and Invoke, so all three meet in the integer table.
    /// </summary>
    public static void Bind(int key, TCallback callback) => Add(EnumListeners, key, callback);

    public static void Unbind(KeyType key, TCallback callback)
    {
        LogErrorIfIsEnum(key);
        Remove(Listeners, key, callback);
    }

    public static void Unbind(int key, TCallback callback) => Remove(EnumListeners, key, callback);

    protected static TCallback? Find(KeyType key)
    {
        LogErrorIfIsEnum(key);
        return (TCallback?)Listeners.GetValueOrDefault(key);
    }

    protected static TCallback? Find(int key) => (TCallback?)EnumListeners.GetValueOrDefault(key);

    /// <summary>
    /// Appends, so callbacks run in binding order and one bound twice runs twice. Delegates are
    /// immutable: an Invoke under way keeps its list even if a callback binds or unbinds.
    /// </summary>
    private static void Add<TKey>(Dictionary<TKey, Delegate?> table, TKey key, TCallback callback) where TKey : notnull =>
        table[key] = Delegate.Combine(table.GetValueOrDefault(key), callback);

    private static void Remove<TKey>(Dictionary<TKey, Delegate?> table, TKey key, TCallback callback) where TKey : notnull
    {
        if (!table.TryGetValue(key, out var bound)) return;
        var left = Delegate.Remove(bound, callback);
        // Removing the last callback gives null; the key then goes too, so the table keeps no
        // empty entries.
        if (left is null) table.Remove(key);
        else table[key] = left;
    }
}

/// <summary>Callbacks by key, delivered at once, at any time of the program's life.</summary>
public abstract class ModelBinder<KeyType> : TypedBinder<KeyType, Action> where KeyType : notnull
{
    public static void Invoke(KeyType key) => Find(key)?.Invoke();
    public static void Invoke(int key) => Find(key)?.Invoke();
}

public abstract class ModelBinder<KeyType, Msg> : TypedBinder<KeyType, Action<Msg>> where KeyType : notnull
{
    public static void Invoke(KeyType key, Msg msg) => Find(key)?.Invoke(msg);
    public static void Invoke(int key, Msg msg) => Find(key)?.Invoke(msg);
}

public abstract class ModelBinder<KeyType, Msg1, Msg2> : TypedBinder<KeyType, Action<Msg1, Msg2>> where KeyType : notnull
{
    public static void Invoke(KeyType key, Msg1 msg1, Msg2 msg2) => Find(key)?.Invoke(msg1, msg2);
    public static void Invoke(int key, Msg1 msg1, Msg2 msg2) => Find(key)?.Invoke(msg1, msg2);
}

public abstract class ModelBinder<KeyType, Msg1, Msg2, Msg3> : TypedBinder<KeyType, Action<Msg1, Msg2, Msg3>> where KeyType : notnull
{
    public static void Invoke(KeyType key, Msg1 msg1, Msg2 msg2, Msg3 msg3) => Find(key)?.Invoke(msg1, msg2, msg3);
    public static void Invoke(int key, Msg1 msg1, Msg2 msg2, Msg3 msg3) => Find(key)?.Invoke(msg1, msg2, msg3);
}

public abstract class ModelBinder<KeyType, Msg1, Msg2, Msg3, Msg4> : TypedBinder<KeyType, Action<Msg1, Msg2, Msg3, Msg4>> where KeyType : notnull
{
    public static void Invoke(KeyType key, Msg1 msg1, Msg2 msg2, Msg3 msg3, Msg4 msg4) => Find(key)?.Invoke(msg1, msg2, msg3, msg4);
    public static void Invoke(int key, Msg1 msg1, Msg2 msg2, Msg3 msg3, Msg4 msg4) => Find(key)?.Invoke(msg1, msg2, msg3, msg4);
}
