using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace VelvetEngine;

/// <summary>How absent values are written.</summary>
public enum JsonForm
{
    /// <summary>Absent text as "", absent records and lists in their default form; no maps.</summary>
    Record,

    /// <summary>Absent values as null; maps with text keys as objects.</summary>
    Table,
}

/// <summary>
/// The public fields of plain classes as compact JSON, under their exact names and in order of declaration, enums as whole numbers.
/// Reading keeps what construction gave where a key is missing, ignores unknown keys and replaces lists whole; <see cref="KeepsMoreAttribute"/> keeps them.
/// Only the type that the caller names decides what is created. <see cref="LeftOutAttribute"/> spares a field.
/// </summary>
public static class PlainJson
{
    private static readonly JsonSerializerOptions RecordOptions = NewOptions(JsonForm.Record);
    private static readonly JsonSerializerOptions TableOptions = NewOptions(JsonForm.Table);

    /// <summary>
    /// Takes the readers that the compiler has made for the records of a room. All other records are read by reflection, which takes longer to begin.
    /// </summary>
    public static void Know(IJsonTypeInfoResolver made) => JsonReaders.Made.Add(made);

    public static string Write(object value, JsonForm form = JsonForm.Record) => JsonSerializer.Serialize(value, value.GetType(), Options(form));

    /// <summary>None for an empty text; a malformed one throws a <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string text, JsonForm form = JsonForm.Record) => (T?)Read(typeof(T), text, form);

    public static object? Read(Type type, string text, JsonForm form = JsonForm.Record) =>
        string.IsNullOrWhiteSpace(text) ? null : JsonSerializer.Deserialize(text, type, Options(form));

    /// <summary>Brings into a record whatever can still be read of a damaged text; false when that is nothing.</summary>
    public static bool Salvage(object record, string text)
    {
        var salvage = new JsonSalvage(text, RecordOptions);
        salvage.Fill(record, 0, text.Length);
        return salvage.Count > 0;
    }

    private static JsonSerializerOptions Options(JsonForm form) => form == JsonForm.Record ? RecordOptions : TableOptions;

    /// <summary>Writes absent texts as empty ones, in lists too.</summary>
    private sealed class TextOfRecord : JsonConverter<string?>
    {
        public override bool HandleNull => true;
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString();
        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) => writer.WriteStringValue(value ?? "");
    }

    private static JsonSerializerOptions NewOptions(JsonForm form) => new()
    {
        // Texts of all languages stay readable, and no page of the web ever shows them.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        // A division by zero somewhere must not cost the player a save.
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { form == JsonForm.Record ? new TextOfRecord() : JsonMetadataServices.StringConverter },
        TypeInfoResolver = new JsonReaders(form),
    };
}

/// <summary>Keeps a field out of the JSON of its class.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LeftOutAttribute : Attribute;

/// <summary>Marks the field that holds what a text has and its class does not know, so that it is written again.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeepsMoreAttribute : Attribute;
