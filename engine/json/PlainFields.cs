using System.Reflection;
using System.Text.Json.Serialization.Metadata;

namespace VelvetEngine;

/// <summary>Which members of a plain class stand in its JSON, and what stands there for none.</summary>
internal static class PlainFields
{
    public static void Apply(JsonTypeInfo info, JsonForm form)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        info.Properties.Clear();
        foreach (var field in FieldsOf(info.Type))
        {
            var keepsMore = field.IsDefined(typeof(KeepsMoreAttribute));
            if (!keepsMore && !IsPlain(field.FieldType, form)) continue;
            var property = info.CreateJsonPropertyInfo(field.FieldType, field.Name);
            property.IsExtensionData = keepsMore;
            property.Get = form == JsonForm.Record && !keepsMore && DefaultOf(field.FieldType, info.Type) is { } make
                ? owner => field.GetValue(owner) ?? make()
                : field.GetValue;
            // A none in the text never replaces what construction gave.
            property.Set = form == JsonForm.Record ? (owner, value) => { if (value is not null) field.SetValue(owner, value); } : field.SetValue;
            info.Properties.Add(property);
        }
    }

    /// <summary>Those of base classes first.</summary>
    public static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        var own = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(field => (!field.IsInitOnly || type.IsValueType) && !field.IsDefined(typeof(LeftOutAttribute)))
            .OrderBy(field => field.MetadataToken);
        return type.BaseType is { } parent ? FieldsOf(parent).Concat(own) : own;
    }

    public static bool IsPlain(Type type, JsonForm form)
    {
        if (type.IsPrimitive || type.IsEnum || type == typeof(string)) return true;
        if (ItemOf(type) is { } item) return IsPlain(item, form);
        if (type.IsGenericType && type.IsAssignableTo(typeof(System.Collections.IDictionary)))
            return form == JsonForm.Table && type.GenericTypeArguments is [var key, var value] && key == typeof(string) && IsPlain(value, form);
        return !type.IsInterface && !type.IsAbstract && !IsOfLibrary(type) && FieldsOf(type).Any();
    }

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
