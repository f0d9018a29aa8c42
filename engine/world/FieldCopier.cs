/*
 * Builds small IL methods at run time that fill in copies, and keeps them for each type. CopyRules
 * names the fields, CopiedValue.Way picks from the declared type how each one travels, and
 * CopiedValue.Turn does the work when the code runs. Code for components reads the source and
 * writes the copy, while code for plain objects and records rewrites a clone in place. Turn leads
 * back into Copying for twins, handlers and nested plain objects, so the twins must be set before
 * this code runs: an item without one is kept as it is.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace VelvetEngine;

/// <summary>Code made at run time for each type: a template's copy costs little more than its constructors.</summary>
internal static class FieldCopier
{
    /// <summary>
    /// Base classes come first in each array. A class that adds no fields shares the array of its
    /// base class, so the arrays must not be changed.
    /// </summary>
    private static readonly Dictionary<Type, Action<Component, Component>[]> Copiers = [];
    private static readonly Dictionary<Type, Action<object>> PlainCopiers = [];

    /// <summary>Turns the references in a plain object, already copied bit by bit, to the copied tree.</summary>
    public static Action<object> OfPlain(Type type)
    {
        if (!PlainCopiers.TryGetValue(type, out var copier)) PlainCopiers[type] = copier = CompilePlain(type);
        return copier;
    }

    /// <summary>Code that writes the authored fields of a component into its copy, a piece for each class it is derived from.</summary>
    public static Action<Component, Component>[] Of(Type type)
    {
        if (Copiers.TryGetValue(type, out var known)) return known;
        // The recursion ends at Component, so the type must be Component or derived from it.
        var inherited = type == typeof(Component) ? [] : Of(type.BaseType!);
        List<(FieldInfo, CopyWay)> fields = [];
        // Fields to be left get no code at all, which is how the value from the copy's constructor
        // survives.
        foreach (var field in CopyRules.Authored(type))
            if (CopiedValue.Way(field.FieldType, inComponent: true) is var way and not CopyWay.Leave) fields.Add((field, way));
        return Copiers[type] = fields.Count == 0 ? inherited : [.. inherited, Compile(type, fields)];
    }

    /// <summary>
    /// Argument 0 is the source and argument 1 the copy. No cast is emitted, so both must be
    /// objects of this class or of one derived from it.
    /// </summary>
    private static Action<Component, Component> Compile(Type type, List<(FieldInfo, CopyWay)> fields)
    {
        // Private and backing fields are read and written too, hence skipVisibility.
        var method = new DynamicMethod("Copy" + type.Name, null, [typeof(Component), typeof(Component)], typeof(FieldCopier).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var (field, way) in fields)
        {
            // The copy goes onto the stack first because Stfld wants the object below the value.
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, field);
            if (way is CopyWay.Turn) code.Emit(OpCodes.Call, CopiedValue.Method(nameof(CopiedValue.Turn), field.FieldType));
            if (way is CopyWay.Handler)
            {
                // The handler that the copy already has becomes the second argument, so that
                // FieldHandler can keep it when the source is a living object.
                code.Emit(OpCodes.Ldarg_1);
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Call, typeof(Copying).GetMethod(nameof(Copying.FieldHandler))!.MakeGenericMethod(field.FieldType));
            }
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Component, Component>>();
    }

    private static Action<object> CompilePlain(Type type)
    {
        var method = new DynamicMethod("Turn" + type.Name, null, [typeof(object)], typeof(FieldCopier).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        EmitTurns(code, type);
        return method.CreateDelegate<Action<object>>();
    }

    /// <summary>The same for a record that is a value.</summary>
    public static Turning<T> OfValue<T>()
    {
        var method = new DynamicMethod("Turn" + typeof(T).Name, null, [typeof(T).MakeByRefType()], typeof(FieldCopier).Module, skipVisibility: true);
        EmitTurns(method.GetILGenerator(), typeof(T));
        return method.CreateDelegate<Turning<T>>();
    }

    /// <summary>
    /// Source and target are the same here, so fields to be taken need no code: the clone holds
    /// them already. Ldarg_0 may be an object or a reference to a value; Ldfld and Stfld accept
    /// both.
    /// </summary>
    private static void EmitTurns(ILGenerator code, Type type)
    {
        foreach (var field in CopyRules.All(type))
        {
            if (CopiedValue.Way(field.FieldType, inComponent: false) is not CopyWay.Turn) continue;
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Ldfld, field);
            code.Emit(OpCodes.Call, CopiedValue.Method(nameof(CopiedValue.Turn), field.FieldType));
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
    }

    /// <summary>
    /// By reference, so that the fields change in the caller's variable and not in a passed copy.
    /// </summary>
    public delegate void Turning<T>(ref T value);
}

internal enum CopyWay
{
    /// <summary>As it stands: numbers, texts, assets.</summary>
    Take,

    /// <summary>With all references turned to the copied tree.</summary>
    Turn,
    Handler,

    /// <summary>As the constructor made it: stacks, queues, maps.</summary>
    Leave,
}

/// <summary>How a value of a type gets from a template into its copy.</summary>
internal static class CopiedValue
{
    public static CopyWay Way(Type type, bool inComponent)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string)) return CopyWay.Take;
        // Inside plain objects a handler is turned whether or not the source is a template; only
        // fields of components go through FieldHandler.
        if (typeof(Delegate).IsAssignableFrom(type)) return inComponent ? CopyWay.Handler : CopyWay.Turn;
        if (typeof(WorldItem).IsAssignableFrom(type) || type.IsInterface || type == typeof(object)) return CopyWay.Turn;
        // Lists must be caught before the test for System.Collections below, which would leave
        // them or share them.
        if (type.IsArray || CopyRules.IsList(type) || typeof(HandlerList).IsAssignableFrom(type)) return CopyWay.Turn;
        if (type.IsValueType) return HoldsReferences(type) ? CopyWay.Turn : CopyWay.Take;
        if (type.Namespace?.StartsWith("System.Collections", StringComparison.Ordinal) == true) return inComponent ? CopyWay.Leave : CopyWay.Take;
        // Only a sealed type settles the matter now. A field of an open class may hold a derived
        // object, so TurnObject decides by the actual type.
        return type.IsSealed && !CopyRules.IsCopied(type) ? CopyWay.Take : CopyWay.Turn;
    }

    public static MethodInfo Method(string name, Type type) => typeof(CopiedValue).GetMethod(name)!.MakeGenericMethod(type);

    /// <summary>
    /// Null ends here, so the turning functions below can rely on a value.
    /// </summary>
    public static T Turn<T>(T value) => value is null ? value : Turner<T>.Turn(value);

    /// <summary>
    /// Looks at any depth: a struct of two floats gives false, one with a text in it gives true.
    /// </summary>
    private static bool HoldsReferences(Type type) =>
        (bool)typeof(RuntimeHelpers).GetMethod(nameof(RuntimeHelpers.IsReferenceOrContainsReferences))!.MakeGenericMethod(type).Invoke(null, null)!;

    private static class Turner<T>
    {
        /// <summary>
        /// Chosen once for each declared type, at first use; for a record this is also when its
        /// code is compiled.
        /// </summary>
        public static readonly Func<T, T> Turn = Choose();

        private static Func<T, T> Choose()
        {
            var type = typeof(T);
            if (typeof(WorldItem).IsAssignableFrom(type)) return Copying.Item;
            if (type.IsArray) return Make(nameof(TurnArray), type.GetElementType()!);
            if (CopyRules.IsList(type)) return Make(nameof(TurnList), type.GenericTypeArguments[0]);
            if (type.IsValueType) return TurnValue(FieldCopier.OfValue<T>());
            return TurnObject;
        }

        private static Func<T, T> Make(string name, Type element) =>
            typeof(CopiedValue).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(element).CreateDelegate<Func<T, T>>();

        /// <summary>
        /// The lambda's parameter is already a copy of the record, so changing it leaves the source
        /// alone.
        /// </summary>
        private static Func<T, T> TurnValue(FieldCopier.Turning<T> turn) => value =>
        {
            turn(ref value);
            return value;
        };

        /// <summary>
        /// For fields whose declared type says too little. A handler list comes back with its bound
        /// handlers only, and objects that are not copied stay shared.
        /// </summary>
        private static T TurnObject(T value) => value switch
        {
            WorldItem => Copying.Item(value),
            Delegate handler => (T)(object)Copying.Handler(handler),
            HandlerList handlers => (T)(object)handlers.CopyBound(),
            _ => CopyRules.IsCopied(value!.GetType()) ? (T)Copying.Plain((object)value) : value,
        };
    }

    /// <summary>
    /// The array is new on each call and not remembered as plain objects are: two fields that name
    /// one array get two. With an item of the tree and one from outside, the first becomes its twin
    /// and the second stays.
    /// </summary>
    private static T[] TurnArray<T>(T[] items)
    {
        var copy = (T[])items.Clone();
        if (Way(typeof(T), inComponent: false) is CopyWay.Turn)
            for (var i = 0; i < copy.Length; i++) copy[i] = Turn(copy[i]);
        return copy;
    }

    private static List<T> TurnList<T>(List<T> items)
    {
        var copy = new List<T>(items);
        // Numbers, texts and other taken elements are complete after the constructor above, so the
        // loop is skipped for them.
        if (Way(typeof(T), inComponent: false) is CopyWay.Turn)
            for (var i = 0; i < copy.Count; i++) copy[i] = Turn(copy[i]);
        return copy;
    }
}
