using System.Reflection;

namespace VelvetEngine;

/// <summary>What is known about a class of components: the callbacks it overrides, the rolls that list it, how it is made and copied.</summary>
internal sealed class ComponentKind
{
    private static readonly Dictionary<Type, ComponentKind> Known = [];
    private static readonly Dictionary<string, Callbacks> CallbackNames =
        Enum.GetValues<Callbacks>().Where(static callback => callback != Callbacks.None).ToDictionary(static callback => "On" + callback);

    private readonly Type type;
    private Action<Component, Component>[]? copyFields;
    private Action<Component, Component>? restore;
    private FieldInfo[]? instances;

    private ComponentKind(Type type)
    {
        this.type = type;
        if (type != typeof(Component)) Overrides = Of(type.BaseType!).Overrides | OverriddenIn(type);
    }

    public static IEnumerable<ComponentKind> All => Known.Values;

    public Callbacks Overrides { get; }
    public List<Roll> Rolls { get; } = [];

    public static ComponentKind Of(Type type)
    {
        if (Known.TryGetValue(type, out var kind)) return kind;
        kind = Known[type] = new(type);
        Roll.Join(kind);
        return kind;
    }

    public bool Is(Type wanted) => wanted.IsAssignableFrom(type);

    public Component New() => (Component)Activator.CreateInstance(type, nonPublic: true)!;

    /// <summary>Writes the authored fields of a component into its copy.</summary>
    public void CopyFields(Component source, Component copy)
    {
        foreach (var copier in copyFields ??= FieldCopier.Of(type)) copier(source, copy);
    }

    /// <summary>Writes what pools restore from a template's component to its copy.</summary>
    public void Restore(Component source, Component copy) => (restore ??= RestoredByPoolsAttribute.Restorer(type))(source, copy);

    /// <summary>
    /// Many classes keep their one instance in a static field. When it has left the world they let go of it:
    /// with it they would hold its whole screen and all pictures on that. A field that is never none keeps it: late callbacks count on that.
    /// </summary>
    public void LetGo(Component component)
    {
        const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        instances ??= [.. type.GetFields(Own).Where(field => field.FieldType == type && !field.IsInitOnly && MayBeNone(field))];
        foreach (var field in instances)
            if (ReferenceEquals(field.GetValue(null), component)) field.SetValue(null, null);
    }

    private static bool MayBeNone(FieldInfo field) => new NullabilityInfoContext().Create(field).ReadState == NullabilityState.Nullable;

    /// <summary>
    /// The callbacks that a class itself overrides; it may have other methods of the same names. One look at all of its methods: a new screen brings
    /// dozens of classes at once.
    /// </summary>
    private static Callbacks OverriddenIn(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = Callbacks.None;
        foreach (var method in type.GetMethods(Own))
        {
            if (method.IsVirtual && CallbackNames.TryGetValue(method.Name, out var callback) && method.GetBaseDefinition().DeclaringType == typeof(Component))
                found |= callback;
        }
        return found;
    }
}
