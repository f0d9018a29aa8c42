using System.Reflection;
using System.Runtime.CompilerServices;

namespace VelvetEngine;

/// <summary>A private field that copies of a template take over.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A public member that starts in each copy as the constructor leaves it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Event)]
public sealed class FreshAttribute : Attribute;

/// <summary>A class whose objects belong to the component that holds them: they are copied with it, private state included.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CopiedAttribute : Attribute;

/// <summary>A class whose objects are assets: copies of a template share them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SharedAttribute : Attribute;

/// <summary>
/// Says which fields a copy takes over: public ones, those behind public events and public properties that can be set
/// (of the same name but for its first letter), lists and handlers behind read-only properties, and authored ones.
/// </summary>
internal static class CopyRules
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly Dictionary<Type, bool> PlainData = [];

    /// <summary>The fields that a class of components adds to its base class and that copies take over.</summary>
    public static IEnumerable<FieldInfo> Authored(Type type)
    {
        var shown = ShownNames(type);
        foreach (var field in type.GetFields(Declared))
        {
            if (field.IsDefined(typeof(FreshAttribute))) continue;
            if (field.IsPublic || field.IsDefined(typeof(AuthoredAttribute)) || shown.Contains(field.Name)) yield return field;
        }
    }

    public static IEnumerable<FieldInfo> All(Type type)
    {
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
            foreach (var field in at.GetFields(Declared)) yield return field;
    }

    /// <summary>
    /// A plain class is copied with the component that holds it: a closure, or a class of the game whose fields are all seen from outside.
    /// The engine's own classes are shared unless they name objects or components.
    /// </summary>
    public static bool IsCopied(Type type)
    {
        if (PlainData.TryGetValue(type, out var known)) return known;
        PlainData[type] = true;
        return PlainData[type] = Judge(type);
    }

    private static bool Judge(Type type)
    {
        if (type.IsDefined(typeof(CompilerGeneratedAttribute)) || type.IsDefined(typeof(CopiedAttribute), inherit: true)) return true;
        if (type.Assembly == typeof(object).Assembly || type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true) return false;
        if (type.IsAbstract || type.IsDefined(typeof(SharedAttribute), inherit: true)) return false;
        foreach (var field in All(type))
            if (!field.IsPublic && !ShownNames(field.DeclaringType!).Contains(field.Name)) return false;
        return type.Assembly != typeof(Component).Assembly || NamesItems(type, []);
    }

    private static bool NamesItems(Type type, HashSet<Type> seen)
    {
        if (typeof(WorldItem).IsAssignableFrom(type)) return true;
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || !seen.Add(type)) return false;
        if (type.IsArray) return NamesItems(type.GetElementType()!, seen);
        if (IsList(type)) return NamesItems(type.GenericTypeArguments[0], seen);
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true) return false;
        foreach (var field in All(type))
            if (NamesItems(field.FieldType, seen)) return true;
        return false;
    }

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    private static HashSet<string> ShownNames(Type type)
    {
        var names = new HashSet<string>();
        foreach (var property in type.GetProperties(Declared))
        {
            if (property.GetMethod is not { IsPublic: true } || property.IsDefined(typeof(FreshAttribute))) continue;
            if (property.SetMethod is { IsPublic: true }) AddNames(names, property.Name);
            else if (property.SetMethod is null && IsFilled(property.PropertyType)) AddNames(names, property.Name);
        }
        foreach (var shown in type.GetEvents(Declared))
            if (shown.AddMethod is { IsPublic: true } && !shown.IsDefined(typeof(FreshAttribute))) names.Add(shown.Name);
        return names;
    }

    /// <summary>It is authored by being filled, not by being set.</summary>
    private static bool IsFilled(Type type) => IsList(type) || typeof(HandlerList).IsAssignableFrom(type);

    private static void AddNames(HashSet<string> names, string property)
    {
        names.Add($"<{property}>k__BackingField");
        var lower = char.ToLowerInvariant(property[0]) + property[1..];
        names.Add(lower);
        names.Add("_" + lower);
    }
}
