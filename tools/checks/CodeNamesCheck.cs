using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using Velvet.Assets;
using VelvetEngine;

namespace Velvet.Tools.Checks;

/// <summary>Every name of content in the code must lead to something: those handed to a marked parameter, property or field, and those in marked tables.</summary>
public sealed class CodeNamesCheck(Assembly code) : ICheck
{
    private const BindingFlags Members = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<ICustomAttributeProvider, NamesAttribute?> marks = [];

    public CodeNamesCheck() : this(typeof(AssetUtility).Assembly) { }

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        return
        [
            .. from type in code.GetTypes()
               where !type.IsAssignableTo(typeof(NamesAttribute))
               from method in type.GetMethods(Members).Concat<MethodBase>(type.GetConstructors(Members))
               from given in MethodCode.GivenBy(method)
               let mark = MarkOf(given.Taker)
               where mark is not null
               from fault in FaultsOf(NameOf(type, method), mark, given.Value)
               select fault,
            .. from type in code.GetTypes()
               where !type.ContainsGenericParameters
               from field in type.GetFields(Members)
               where field.IsStatic && (MarkOf(field) is not null || NamesInValues.CanBeIn(field.FieldType))
               from fault in Watched.Run($"{type.Name}.{field.Name}", () => NamesInValues.Find(field.GetValue(null), MarkOf(field)))
               select fault,
        ];
    }

    private IEnumerable<Fault> FaultsOf(string place, NamesAttribute mark, object value) => value switch
    {
        "" => [],
        string text => Watched.Run(place, () => NamesInValues.Find(text, mark)),
        ICustomAttributeProvider source when MarkOf(source) is null && IsText(source) => [new(place, $"hands on \"{Marks.NameOf(source)}\", which needs the mark {Marks.Written(mark)}")],
        _ => [],
    };

    private NamesAttribute? MarkOf(ICustomAttributeProvider place)
    {
        if (!marks.TryGetValue(place, out var mark)) marks[place] = mark = Marks.Of(place);
        return mark;
    }

    /// <summary>Fields that the compiler makes for lambdas and routines cannot be marked.</summary>
    private static bool IsText(ICustomAttributeProvider source) => source switch
    {
        ParameterInfo parameter => HoldsText(parameter.ParameterType),
        PropertyInfo property => HoldsText(property.PropertyType),
        FieldInfo field => HoldsText(field.FieldType) && field.Name[0] != '<' && !field.DeclaringType!.IsDefined(typeof(CompilerGeneratedAttribute)),
        _ => false,
    };

    private static bool HoldsText(Type type) => type.IsAssignableTo(typeof(IEnumerable<string>)) || type == typeof(string);

    /// <summary>What the compiler made of a lambda or a routine belongs to the class that it stands in.</summary>
    private static string NameOf(Type type, MethodBase method)
    {
        while (type.Name.StartsWith('<')) type = type.DeclaringType!;
        return $"{type.Name}.{method.Name}";
    }
}
