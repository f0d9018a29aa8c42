using System.Reflection;

namespace VelvetEngine;

/// <summary>What is known about a class of components: the callbacks it overrides, the rolls that list it, how it is made and copied.</summary>
internal sealed class ComponentKind
{
    private static readonly Dictionary<Type, ComponentKind> Known = [];
    private readonly Type type;
    private Action<Component, Component>[]? copyFields;
    private Action<Component, Component>? restore;
    private FieldInfo[]? instances;

    private ComponentKind(Type type)
    {
        this.type = type;
        foreach (var callback in Enum.GetValues<Callbacks>())
            if (callback != Callbacks.None && IsOverridden(type, "On" + callback)) Overrides |= callback;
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

    /// <summary>A class may have other methods of the same name.</summary>
    private static bool IsOverridden(Type type, string name)
    {
        const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var parameters = Array.ConvertAll(typeof(Component).GetMethod(name, Members)!.GetParameters(), static parameter => parameter.ParameterType);
        return type.GetMethod(name, Members, parameters)!.DeclaringType != typeof(Component);
    }
}
