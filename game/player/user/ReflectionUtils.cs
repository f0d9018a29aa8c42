namespace Velvet.Players;

public static class ReflectionUtils
{
    /// <summary>The classes behind each interface.</summary>
    internal static Dictionary<Type, Type[]> Classes { get; set; } = [];

    /// <summary>The classes that are listed for an interface, in their order.</summary>
    public static OrderedSet<Type> GetTypesByInterface(Type interfaceType) => [.. Classes.GetValueOrDefault(interfaceType, [])];

    /// <summary>Only those from which no other derives.</summary>
    public static OrderedSet<Type> FilterLeafNodeTypes(OrderedSet<Type> types, Type interfaceType)
    {
        OrderedSet<Type> leaves = [.. types];
        foreach (var type in types)
            for (var above = type.BaseType; above is not null && IsSubType(above, interfaceType); above = above.BaseType) leaves.Remove(above);
        return leaves;
    }

    /// <summary>It derives from the class, or has the interface.</summary>
    public static bool IsSubType(Type source, Type target) =>
        target.IsInterface ? !source.IsInterface && target.IsAssignableFrom(source) : source.IsSubclassOf(target);
}
