/*
 * Follows names of content through the compiled code and reports those that lead nowhere.
 * FaultsOfMethods takes the values that MethodCode finds handed to parameters, properties and
 * fields, and traces them back through captured fields; FaultsOfTables reads the values of static
 * fields. Both ask MarkOf which NamesAttribute applies, and it remembers the answers for the whole
 * run. The texts themselves are looked up by NamesInValues, which needs the content folder and the
 * world that Run sets up first.
 */
using System.CodeDom.Compiler;
using System.Reflection;
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.Tools.Checks;

/// <summary>Every name of content in the code must lead to something: those handed to a marked parameter, property or field, and those in marked tables.</summary>
public sealed class CodeNamesCheck(Assembly code) : ICheck
{
    /// <summary>
    /// A null here means that the place was looked at and has no mark, so presence of the key
    /// decides, not the value.
    /// </summary>
    private readonly Dictionary<ICustomAttributeProvider, NamesAttribute?> marks = [];

    public CodeNamesCheck() : this(typeof(AssetUtility).Assembly) { }

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        return [.. FaultsOfMethods(), .. FaultsOfTables()];
    }

    private IEnumerable<Fault> FaultsOfMethods()
    {
        // Kept as an array because it is gone through twice: once to learn what was put into
        // captured fields, and once to judge what marked places receive.
        var given = (from type in code.GetTypes()
                     where !type.IsAssignableTo(typeof(NamesAttribute)) && !IsGenerated(type)
                     from method in type.GetMethods(Marks.Members).Concat<MethodBase>(type.GetConstructors(Marks.Members))
                     from one in MethodCode.GivenBy(method)
                     select (Place: NameOf(type, method), one.Taker, one.Value)).ToArray();
        var captured = given.Where(static one => IsCaptured(one.Taker)).ToLookup(static one => one.Taker, static one => one.Value);
        return from one in given
               let mark = MarkOf(one.Taker)
               where mark is not null
               from value in Origins(one.Value, captured, [])
               from fault in FaultsOf(one.Place, mark, value)
               select fault;
    }

    /// <summary>Generated code, such as that which reads records, only hands on what a file holds.</summary>
    private static bool IsGenerated(Type type) =>
        type.IsDefined(typeof(GeneratedCodeAttribute), inherit: false) || type.DeclaringType is { } outer && IsGenerated(outer);

    /// <summary>
    /// A static field without a mark is read too if its type can hold names. Types with open type
    /// parameters are left out, since their static fields have no value to read.
    /// </summary>
    private IEnumerable<Fault> FaultsOfTables() =>
        from type in code.GetTypes()
        where !type.ContainsGenericParameters
        from field in type.GetFields(Marks.Members)
        where field.IsStatic && (MarkOf(field) is not null || NamesInValues.CanBeIn(field.FieldType))
        from fault in Watched.Run($"{type.Name}.{field.Name}", () => NamesInValues.Find(field.GetValue(null), MarkOf(field)))
        select fault;

    /// <summary>
    /// A text is looked up, and an empty one passes. If the value is itself a parameter, property
    /// or field that holds text, it needs a mark of its own: only then are the values given to it
    /// checked in their turn. With a mark it passes here.
    /// </summary>
    private IEnumerable<Fault> FaultsOf(string place, NamesAttribute mark, object value) => value switch
    {
        "" => [],
        string text => Watched.Run(place, () => NamesInValues.Find(text, mark)),
        ICustomAttributeProvider source when MarkOf(source) is null && HoldsText(source) => [
            new(place, $"hands on \"{Marks.NameOf(source)}\", which needs the mark {Marks.Written(mark)}"),
        ],
        _ => [],
    };

    private NamesAttribute? MarkOf(ICustomAttributeProvider place)
    {
        if (!marks.TryGetValue(place, out var mark)) marks[place] = mark = Marks.Of(place);
        return mark;
    }

    /// <summary>What a lambda or a routine takes along stands in a field that the compiler made: what was put there counts.</summary>
    private static IEnumerable<object> Origins(object value, ILookup<ICustomAttributeProvider, object> captured, HashSet<object> seen)
    {
        if (value is not FieldInfo field || !IsCaptured(field)) return [value];
        // Captured fields can be filled from one another, in a circle too; a field met a second
        // time yields nothing, which ends the recursion.
        return seen.Add(field) ? captured[field].SelectMany(origin => Origins(origin, captured, seen)) : [];
    }

    /// <summary>
    /// Either the field's own name starts with '&lt;', or it has an ordinary name but stands in a
    /// class that the compiler made, as captured variables of a lambda do.
    /// </summary>
    private static bool IsCaptured(ICustomAttributeProvider place) =>
        place is FieldInfo { IsStatic: false } field && (field.Name[0] == '<' || field.DeclaringType!.IsDefined(typeof(CompilerGeneratedAttribute)));

    private static bool HoldsText(ICustomAttributeProvider source)
    {
        var type = source switch
        {
            ParameterInfo parameter => parameter.ParameterType,
            PropertyInfo property => property.PropertyType,
            _ => ((FieldInfo)source).FieldType,
        };
        return type == typeof(string) || type.IsAssignableTo(typeof(IEnumerable<string>));
    }

    /// <summary>What the compiler made of a lambda or a routine belongs to the method that it stands in.</summary>
    private static string NameOf(Type type, MethodBase method)
    {
        // A lambda "<Show>b__0" in "<>c__DisplayClass3_0" inside Popup keeps its method name, and
        // a routine's "MoveNext" in "<Show>d__4" takes the name of its class; both end as
        // "Popup.Show".
        var name = method.Name;
        for (; type.Name[0] == '<' && type.DeclaringType is { } outer; type = outer)
            if (type.Name[1] != '>') name = type.Name;
        return $"{type.Name}.{(name[0] == '<' ? name[1..name.IndexOf('>')] : name)}";
    }
}
