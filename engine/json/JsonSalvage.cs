using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace VelvetEngine;

/// <summary>
/// Reads field by field what is left of a damaged record. A value that cannot be read costs only itself: the next known name shows where to go on.
/// </summary>
internal sealed class JsonSalvage(string text, JsonSerializerOptions options)
{
    /// <summary>A null in the text, which records never hold: what is absent is written in its default form.</summary>
    private static readonly Regex None = new(@"[\[:,]\s*null\b");

    /// <summary>How many values were read.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// Fills the fields of a record from a part of the text. What is not found there keeps its value, and of each list the longer one stays:
    /// another text may have had what this one lacks.
    /// </summary>
    public void Fill(object record, int from, int to)
    {
        var fields = PlainFields.FieldsOf(record.GetType()).Where(static field => PlainFields.IsPlain(field.FieldType, JsonForm.Record)).ToArray();
        for (var name = FindName(fields, from, to); name.Success;)
        {
            var (at, begin) = (Array.FindIndex(fields, field => field.Name == name.Groups[1].Value), name.Index + name.Length);
            var (field, end) = (fields[at], begin);
            // Fields stand in the order of their declaration. An earlier name that comes again belongs to a record within this one.
            fields = fields[(at + 1)..];
            if (TryRead(field.FieldType, begin, to, ref end) is { } value)
            {
                field.SetValue(record, RecordGaps.Fill(value, field.GetValue(record)));
                // The record ends here; what follows belongs to another one.
                if (text[end] == '}') return;
                name = FindName(fields, end, to);
                continue;
            }
            name = FindName(fields, begin, to);
            SalvagePart(record, field, begin, name.Success ? name.Index : to);
        }
    }

    private Match FindName(FieldInfo[] fields, int from, int to) => fields.Length == 0
        ? Match.Empty
        : new Regex($"[{{,]\\s*\"({string.Join('|', fields.Select(static field => field.Name))})\"\\s*:").Match(text, from, to - from);

    private void SalvagePart(object record, FieldInfo field, int from, int to)
    {
        if (PlainFields.ItemOf(field.FieldType) is { } item)
        {
            if (field.FieldType.IsArray && PlainFields.IsRecord(item)) field.SetValue(record, RecordGaps.Fill(Items(item, from, to), field.GetValue(record)));
        }
        else if (PlainFields.IsRecord(field.FieldType) && field.GetValue(record) is { } part)
        {
            Fill(part, from, to);
        }
    }

    /// <summary>All records of a list, each found by its first two names.</summary>
    private Array Items(Type type, int from, int to)
    {
        var names = PlainFields.FieldsOf(type).Select(static field => field.Name).Take(2).ToArray();
        var head = new Regex($"\\{{\\s*\"{names[0]}\"\\s*:[^,{{\\[]*,\\s*\"{names[^1]}\"");
        var starts = head.Matches(text[..to], from).Select(static match => match.Index).Append(to).ToArray();
        var items = Array.CreateInstance(type, starts.Length - 1);
        for (var i = 0; i < items.Length; i++)
        {
            var item = Activator.CreateInstance(type)!;
            Fill(item, starts[i], starts[i + 1]);
            items.SetValue(item, i);
        }
        return items;
    }

    /// <summary>The value that begins at a place, if all of it is sound and ends in this part.</summary>
    private object? TryRead(Type type, int begin, int to, ref int end)
    {
        var rest = Encoding.UTF8.GetBytes(text[begin..to]);
        try
        {
            var reader = new Utf8JsonReader(rest);
            var value = JsonSerializer.Deserialize(ref reader, type, options);
            end = begin + Encoding.UTF8.GetCharCount(rest, 0, (int)reader.BytesConsumed);
            if (end >= text.Length || text[end] is not (',' or '}') || value is null || None.IsMatch(text[begin..end])) return null;
            Count++;
            return value;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
