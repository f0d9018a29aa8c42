/*
 * Finds the NamesAttribute that applies to a place in code which holds a text. Of prefers a mark
 * on the place itself and otherwise follows it to a related one, such as the property behind a
 * setter or field, or the constructor parameter behind a record's property. Null means that no
 * mark was found. The class also adds a loader to Resources that finds an animation by name in any
 * skeleton.
 */
using System.Reflection;
using MySkel;
using Velvet.Skeletons;

namespace Velvet.Tools.Checks;

/// <summary>Finds out what kind of content the text in a parameter, field or property names.</summary>
internal static class Marks
{
    /// <summary>All that a class itself declares.</summary>
    public const BindingFlags Members = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Runs before the first method of this class is used. Reading the constant Members does not
    /// set it off.
    /// </summary>
    static Marks() => Resources.AddLoader(AnimationOfAnySkeleton);

    public static NamesAttribute? Of(ICustomAttributeProvider place)
    {
        if (Own(place) is { } own) return own;
        // A parameter with NamesResultAttribute takes its kind from the method's first type
        // argument, so the method must be generic. Fields are matched to properties without
        // leading underscores or regard to case: _icon finds Icon. Only properties that the
        // declaring class itself declares are compared.
        return place switch
        {
            ParameterInfo { Member: MethodInfo method } parameter when parameter.IsDefined(typeof(NamesResultAttribute)) => OfType(method.GetGenericArguments()[0]),
            ParameterInfo { Member: MethodInfo { IsSpecialName: true } setter } =>
                Array.Find(setter.DeclaringType!.GetProperties(Members), property => property.SetMethod == setter) is { } property ? Own(property) : null,
            PropertyInfo property => OfRecord(property),
            FieldInfo field => Array.Find(
                field.DeclaringType!.GetProperties(Members),
                property => property.Name.Equals(field.Name.TrimStart('_'), StringComparison.OrdinalIgnoreCase)) is { } shown
                ? Own(shown)
                : null,
            _ => null,
        };
    }

    public static string? NameOf(ICustomAttributeProvider place) => place is ParameterInfo parameter ? parameter.Name : (place as MemberInfo)?.Name;

    /// <summary>As it is written in code: "[Names&lt;Sprite&gt;]".</summary>
    public static string Written(NamesAttribute mark)
    {
        var type = mark.GetType();
        // Cutting at "Attribute" also drops the count that reflection adds to generic names:
        // "NamesAttribute`1" becomes "Names".
        var name = type.Name[..type.Name.IndexOf("Attribute", StringComparison.Ordinal)];
        return type.IsGenericType ? $"[{name}<{type.GenericTypeArguments[0].Name}>]" : $"[{name}]";
    }

    /// <summary>Which skeleton plays it is only known in play; <see cref="AnimationNamesCheck"/> is exact where a class tells.</summary>
    private static Animation? AnimationOfAnySkeleton(string name) =>
        Resources.LoadAll<SkeletonDataAsset>("").Select(asset => asset.GetSkeletonData(false)?.FindAnimation(name)).FirstOrDefault(static found => found is not null);

    /// <summary>
    /// Asking for the base type also finds NamesAttribute&lt;T&gt;; if there are several marks, the
    /// first one counts.
    /// </summary>
    private static NamesAttribute? Own(ICustomAttributeProvider place) =>
        place.GetCustomAttributes(typeof(NamesAttribute), inherit: false).FirstOrDefault() as NamesAttribute;

    /// <summary>
    /// An open type parameter names no type yet and gives null. For Sprite, a
    /// NamesAttribute&lt;Sprite&gt; is made by reflection, as the type is known only at run time.
    /// </summary>
    private static NamesAttribute? OfType(Type type) =>
        type.IsGenericParameter ? null : (NamesAttribute)Activator.CreateInstance(typeof(NamesAttribute<>).MakeGenericType(type), "", "")!;

    /// <summary>A record marks the parameter that its property stands for.</summary>
    private static NamesAttribute? OfRecord(PropertyInfo property) =>
        property.DeclaringType!.GetConstructors().SelectMany(static made => made.GetParameters())
            .Where(parameter => parameter.Name == property.Name).Select(Own).FirstOrDefault(static mark => mark is not null);
}
