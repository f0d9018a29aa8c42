using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace VelvetEngine;

/// <summary>Finds how a type is read and written: made by the compiler where a room has asked for that, else by reflection.</summary>
internal sealed class JsonReaders(JsonForm form) : IJsonTypeInfoResolver
{
    private static readonly Lazy<DefaultJsonTypeInfoResolver> ByReflection = new();

    public static List<IJsonTypeInfoResolver> Made { get; } = [new EngineJson()];

    public JsonTypeInfo? GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        foreach (var made in Made)
            if (made.GetTypeInfo(type, options) is { } known) return Plain(known);
        return Plain(ByReflection.Value.GetTypeInfo(type, options));
    }

    private JsonTypeInfo Plain(JsonTypeInfo info)
    {
        PlainFields.Apply(info, form);
        return info;
    }
}
