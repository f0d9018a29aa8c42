/*
 * Answers typed reads of one record from a JsonElement. Named fields are looked up through Find,
 * which treats an absent field and a JSON null alike, so that the caller's default or an empty
 * result applies to both. Nested records become new TextSource objects over the same parsed
 * document. Words turn into their places in a fixed list, and names into indexes through a Names
 * lookup.
 */
using System.Text.Json;

namespace MySkel;

/// <summary>A record of the text form.</summary>
internal sealed class TextSource(JsonElement record) : RecordSource
{
    /// <summary>
    /// The elements read from the parsed document, so it must stay undisposed while a record is in
    /// use.
    /// </summary>
    public static TextSource Parse(string json) => new(JsonDocument.Parse(json).RootElement);

    public override string? Text(string field) => Find(field)?.GetString();
    public override float Real(string field, float missing) => Find(field)?.GetSingle() ?? missing;
    public override int Count(string field, int missing) => Find(field)?.GetInt32() ?? missing;
    public override int Signed(string field, int missing) => Find(field)?.GetInt32() ?? missing;
    public override bool Flag(string field, bool missing) => Find(field)?.GetBoolean() ?? missing;

    /// <summary>
    /// The match is exact, case included: in BlendModes "additive" gives 1 and "Additive" throws.
    /// </summary>
    public override int Word(string field, string[] words, int missing = 0)
    {
        if (Text(field) is not { } word) return missing;
        var place = Array.IndexOf(words, word);
        return place >= 0 ? place : throw Damaged($"\"{word}\" is no {field}");
    }

    /// <summary>
    /// Eight hex digits give four bytes, red first: "ff000080" becomes (1, 0, 0, 0.502). Without
    /// the field the result is opaque white.
    /// </summary>
    public override (float R, float G, float B, float A) Color()
    {
        if (Text("color") is not { } digits) return (1, 1, 1, 1);
        var bytes = Convert.FromHexString(digits);
        return bytes.Length == 4 ? (bytes[0] / 255f, bytes[1] / 255f, bytes[2] / 255f, bytes[3] / 255f) : throw Damaged($"\"{digits}\" is no colour");
    }

    public override float[] Reals(string field) => [.. Items(field).Select(item => item.GetSingle())];
    public override int[] Counts(string field) => [.. Items(field).Select(item => item.GetInt32())];
    public override int Index(string field, Names names) => names.Find(Text(field) ?? throw Damaged($"A record has no {field}"));
    public override int IndexOrNone(string field, Names names) => Text(field) is { } name ? names.Find(name) : -1;

    /// <summary>
    /// Two numbers a corner mean no weights, and Bones is null. Otherwise each corner is a bone
    /// count, then four numbers per bone: 1, 5, 10, 20, 1 becomes bones [1, 5] and vertices [10,
    /// 20, 1].
    /// </summary>
    public override (int[]? Bones, float[] Vertices) Vertices(int corners)
    {
        var numbers = Reals("vertices");
        if (numbers.Length == corners * 2) return (null, numbers);
        var (bones, vertices) = (new List<int>(), new List<float>());
        for (var at = 0; at < numbers.Length;)
        {
            var count = (int)numbers[at++];
            bones.Add(count);
            for (; count > 0; count--, at += 4)
            {
                bones.Add((int)numbers[at]);
                vertices.AddRange(numbers.AsSpan(at + 1, 3));
            }
        }
        return ([.. bones], [.. vertices]);
    }

    public override int Corners(int missing) => Count("vertexCount", missing);
    /// <summary>
    /// An absent field gives a default element, in which Find sees no named field, so optional
    /// reads yield their defaults.
    /// </summary>
    public override RecordSource Inside(string field) => new TextSource(Find(field) ?? default);
    public override RecordSource[] List(string field) => [.. Items(field).Select(item => new TextSource(item))];

    public override IEnumerable<(string Key, RecordSource Record)> Group(string field)
    {
        if (Find(field) is not { } group) yield break;
        foreach (var member in group.EnumerateObject()) yield return (member.Name, new TextSource(member.Value));
    }

    public override IEnumerable<(int Key, RecordSource Record)> Group(string field, Names names) =>
        Group(field).Select(member => (names.Find(member.Key), member.Record));

    /// <summary>
    /// Null means there is no curve; an empty array means there is one, but not as an array of
    /// numbers.
    /// </summary>
    public override float[]? Curve() => Find("curve") switch
    {
        null => null,
        { ValueKind: JsonValueKind.Array } curve => [.. curve.EnumerateArray().Select(number => number.GetSingle())],
        _ => [],
    };

    /// <summary>A field that is there and says something; "" is the record itself.</summary>
    private JsonElement? Find(string field)
    {
        if (field.Length == 0) return record;
        if (record.ValueKind != JsonValueKind.Object || !record.TryGetProperty(field, out var value)) return null;
        return value.ValueKind == JsonValueKind.Null ? null : value;
    }

    private IEnumerable<JsonElement> Items(string field) => Find(field)?.EnumerateArray() ?? Enumerable.Empty<JsonElement>();
}
