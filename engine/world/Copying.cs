using System.Reflection;

namespace VelvetEngine;

/// <summary>Copies one tree of objects. While it runs, each item of the source knows its twin in the copy.</summary>
internal static class Copying
{
    private static readonly Func<object, object> CloneFields =
        typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!.CreateDelegate<Func<object, object>>();

    private static readonly List<(Component Source, Component Copy)> Pairs = [];
    private static readonly List<SceneObject> Sources = [];

    /// <summary>Plain objects that were copied already, for those that are named twice.</summary>
    private static readonly Dictionary<object, object> PlainTwins = new(ReferenceEqualityComparer.Instance);

    /// <summary>Handlers are authored on templates only; those of a living object are its own.</summary>
    private static bool takesHandlers;

    /// <summary>An inert copy of the tree below an object, without a parent.</summary>
    public static SceneObject Copy(SceneObject source)
    {
        takesHandlers = source.IsInert;
        try
        {
            var copy = CopyTree(source);
            foreach (var (from, to) in Pairs) from.Kind.CopyFields(from, to);
            return copy;
        }
        finally
        {
            foreach (var (from, _) in Pairs) from.Twin = null;
            foreach (var from in Sources) from.Twin = null;
            Pairs.Clear();
            Sources.Clear();
            if (PlainTwins.Count > 0) PlainTwins.Clear();
        }
    }

    /// <summary>The same item in the copy, or the item itself when it lies outside of the source.</summary>
    public static T Item<T>(T value) => value is WorldItem { Twin: T twin } ? twin : value;

    public static T Handler<T>(T value) where T : Delegate
    {
        if (!value.HasSingleTarget)
        {
            var parts = value.GetInvocationList();
            for (var i = 0; i < parts.Length; i++) parts[i] = Handler(parts[i]);
            return (T)Delegate.Combine(parts)!;
        }
        if (value.Target is not { } target) return value;
        var twin = target is WorldItem ? Item(target) : CopyRules.IsCopied(target.GetType()) ? Plain(target) : target;
        return ReferenceEquals(twin, target) ? value : (T)Delegate.CreateDelegate(value.GetType(), twin, value.Method);
    }

    /// <summary>A handler in a field of a component; the copy of a living object keeps what its constructor set.</summary>
    public static T? FieldHandler<T>(T? authored, T? own) where T : Delegate =>
        !takesHandlers ? own : authored is null ? null : Handler(authored);

    public static T Plain<T>(T value) where T : class
    {
        if (PlainTwins.TryGetValue(value, out var known)) return (T)known;
        var copy = CloneFields(value);
        PlainTwins[value] = copy;
        FieldCopier.OfPlain(value.GetType())(copy);
        return (T)copy;
    }

    private static SceneObject CopyTree(SceneObject source)
    {
        var transform = (Transform)New(source.Transform);
        var copy = new SceneObject(source.Name, transform, source.Components.Count)
        {
            Tag = source.Tag,
            RenderLayer = source.RenderLayer,
            Active = source.Active,
        };
        source.Twin = copy;
        Sources.Add(source);
        foreach (var component in source.Components)
            if (component is not Transform && !component.Gone) copy.Add(New(component));
        foreach (var child in source.Transform.Children)
            if (!child.Gone) CopyTree(child.Owner).Transform.Link(transform);
        return copy;
    }

    private static Component New(Component source)
    {
        var copy = source.Kind.New();
        source.Twin = copy;
        Pairs.Add((source, copy));
        return copy;
    }
}
