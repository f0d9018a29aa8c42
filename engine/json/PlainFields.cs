using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json.Serialization.Metadata;

namespace VelvetEngine;

/// <summary>Which members of a plain class stand in its JSON, and what is written where a value is absent.</summary>
internal static class PlainFields
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Found = [];

    /// <summary>
    /// Leaves only the plain fields in a reader that the compiler has made, and gives one made by reflection, which has none yet, all of them.
    /// </summary>
    public static void Apply(JsonTypeInfo info, JsonForm form)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        var made = info.Properties.ToDictionary(static property => property.Name);
        info.Properties.Clear();
        foreach (var field in FieldsOf(info.Type))
        {
            var keepsMore = field.IsDefined(typeof(KeepsMoreAttribute));
            if (!keepsMore && !IsPlain(field.FieldType, form)) continue;
            if (!made.TryGetValue(field.Name, out var property) || property.Set is null) property = ByReflection(info, field);
            property.IsExtensionData = keepsMore;
            if (form == JsonForm.Record && !field.FieldType.IsValueType) KeepFromNone(property, keepsMore ? null : DefaultOf(field.FieldType, info.Type));
            info.Properties.Add(property);
        }
    }

    private static JsonPropertyInfo ByReflection(JsonTypeInfo info, FieldInfo field)
    {
        var property = info.CreateJsonPropertyInfo(field.FieldType, field.Name);
        property.Get = field.GetValue;
        property.Set = field.SetValue;
        return property;
    }

    /// <summary>An absent value is written in its default form, and a none in the text never replaces what construction gave.</summary>
    private static void KeepFromNone(JsonPropertyInfo property, Func<object>? makeDefault)
    {
        var (get, set) = (property.Get!, property.Set!);
        if (makeDefault is not null) property.Get = owner => get(owner) ?? makeDefault();
        property.Set = (owner, value) => { if (value is not null) set(owner, value); };
    }

    /// <summary>The plain fields of a class, those of its base classes first.</summary>
    public static FieldInfo[] FieldsOf(Type type) => Found.GetOrAdd(type, static type =>
    {
        var own = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(field => (!field.IsInitOnly || type.IsValueType) && !field.IsDefined(typeof(LeftOutAttribute)))
            .OrderBy(field => field.MetadataToken);
        return type.BaseType is { } parent ? [.. FieldsOf(parent), .. own] : [.. own];
    });

    public static bool IsPlain(Type type, JsonForm form)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string)) return true;
        if (ItemOf(type) is { } item) return IsPlain(item, form);
        if (type.IsGenericType && type.IsAssignableTo(typeof(System.Collections.IDictionary)))
            return form == JsonForm.Table && type.GenericTypeArguments is [var key, var value] && key == typeof(string) && IsPlain(value, form);
        return !type.IsInterface && !type.IsAbstract && !IsOfLibrary(type) && FieldsOf(type).Length > 0;
    }

    public static bool IsRecord(Type type) => type.IsClass && type != typeof(string) && ItemOf(type) is null;

    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType() :
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;

    /// <summary>How the default form of a field's type is made; a record that holds its own kind ends with none instead of going on for ever.</summary>
    private static Func<object>? DefaultOf(Type type, Type owner)
    {
        if (type.IsArray) return () => Array.CreateInstance(type.GetElementType()!, 0);
        if (type.IsValueType || type == typeof(string) || Holds(type, owner, [])) return null;
        return () => Activator.CreateInstance(type)!;
    }

    private static bool Holds(Type type, Type wanted, HashSet<Type> seen) =>
        type == wanted || ItemOf(type) is null && seen.Add(type) && !IsOfLibrary(type)
        && FieldsOf(type).Any(field => Holds(field.FieldType, wanted, seen));

    private static bool IsOfLibrary(Type type) => type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true;
}
