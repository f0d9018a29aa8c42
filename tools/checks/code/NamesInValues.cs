using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velvet.Tools.Checks;

/// <summary>Finds the names of content in tables and components: in their marked fields and properties, and in those of all that they hold.</summary>
internal static class NamesInValues
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, Member[]> Known = [];

    /// <summary>Whether a value of this type can hold a marked text.</summary>
    public static bool CanBeIn(Type type) => HeldBy(type) is { } held ? CanBeIn(held) : MembersOf(type).Length > 0;

    /// <summary>Looks for everything that a value names.</summary>
    /// <param name="value">A text, a collection or any object.</param>
    /// <param name="mark">What it names itself.</param>
    public static void Find(object? value, NamesAttribute? mark = null)
    {
        switch (value)
        {
            case null or "":
                break;
            case string text:
                // A table that is named belongs to what names it.
                if (mark?.Find(text) is DataAsset data) Find(data);
                break;
            case ITuple row:
                Find(row[0], mark);
                break;
            case IDictionary table:
                foreach (var item in table.Values) Find(item, mark);
                break;
            case IEnumerable items:
                foreach (var item in items) Find(item, mark);
                break;
            default:
                foreach (var member in MembersOf(value.GetType())) Find(member.Read(value), member.Mark);
                break;
        }
    }

    private static Type? HeldBy(Type type) =>
        type == typeof(string)
            ? null
            : type.GetInterfaces()
                .Append(type)
                .FirstOrDefault(static one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IEnumerable<>))?.GenericTypeArguments[0];

    /// <summary>The members that are marked, and those that lead to others. What belongs to the world is looked at for itself.</summary>
    private static Member[] MembersOf(Type type)
    {
        if (Known.TryGetValue(type, out var members)) return members;
        Known[type] = [];
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) != false && !type.IsGenericType || type.IsEnum) return [];
        return Known[type] =
        [
            .. from field in type.GetFields(Members)
               let mark = Marks.Of(field)
               where mark is not null || !field.FieldType.IsAssignableTo(typeof(WorldItem)) && CanBeIn(field.FieldType)
               select new Member(field.GetValue, mark),
            .. from property in type.GetProperties(Members)
               let mark = Marks.Of(property)
               where mark is not null && property.CanRead
               select new Member(property.GetValue, mark),
        ];
    }

    private sealed record Member(Func<object, object?> Read, NamesAttribute? Mark);
}
