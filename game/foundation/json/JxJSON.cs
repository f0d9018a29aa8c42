using System.Globalization;

namespace Velvet.Foundation;

/// <summary>Reads JSON text into a tree of values and writes values back as JSON text.</summary>
public static partial class JxJSON
{
    /// <summary>Containers nested deeper than this are refused by reader and writer.</summary>
    public const int MaxDepth = 512;

    /// <summary>The one number format of all tables and saves, whatever the language of the device.</summary>
    public static readonly NumberFormatInfo numberFormat = NumberFormatInfo.InvariantInfo;

    /// <summary>
    /// The first value of a text; whatever follows it is not read. With omitError, broken syntax gives what could be read.
    /// Broken numbers fail in any case.
    /// </summary>
    public static JxJSONObject? Deserialize(string? jsonString, bool omitError = false)
    {
        if (!string.IsNullOrEmpty(jsonString)) return new Parser(jsonString, omitError).Parse();
        return omitError ? null : throw Invalid("json string is null or empty.");
    }

    /// <summary>The JSON text of a value, a raw value, list or map, without white space.</summary>
    public static string Serialize(object? obj, bool toUnicodeString = false) => new Serializer(toUnicodeString).Serialize(obj);

    private static FormatException Invalid(string details) => new("Invalid JSON: " + details);
}
