/*
 * Decodes the binary form from one byte array with a single cursor that only moves forward. Field
 * names serve error texts at most and the given missing values are ignored, so callers must ask
 * for fields exactly in file order, even for those they throw away. Inside, List and Group hand
 * out this same object, so nested records share the cursor and must be read to their end one after
 * the other. Reads come down to Take, which checks what is left and advances.
 */
using System.Buffers.Binary;
using System.Text;

namespace MySkel;

/// <summary>The binary form: every field stands where it is asked for.</summary>
internal sealed class BinarySource(byte[] bytes) : RecordSource
{
    private int at;

    public override string? Text(string field)
    {
        // The stored length is one too high so that 0 can mean null: 1 is an empty text, 6 is five
        // bytes of UTF-8.
        var length = Number();
        return length == 0 ? null : Encoding.UTF8.GetString(Take(length - 1));
    }

    public override float Real(string field, float missing) => BinaryPrimitives.ReadSingleBigEndian(Take(4));
    public override int Count(string field, int missing) => Number();

    public override int Signed(string field, int missing)
    {
        var value = Unsigned();
        // The lowest bit is the sign, which keeps small negative numbers short: 0, 1, 2, 3 become
        // 0, -1, 1, -2.
        return (int)(value >> 1) ^ -(int)(value & 1);
    }

    public override bool Flag(string field, bool missing) => Take(1)[0] != 0;

    public override int Word(string field, string[] words, int missing = 0)
    {
        var place = Number();
        return place < words.Length ? place : throw Damaged($"{place} is no {field}");
    }

    public override (float R, float G, float B, float A) Color()
    {
        var four = Take(4);
        return (four[0] / 255f, four[1] / 255f, four[2] / 255f, four[3] / 255f);
    }

    public override float[] Reals(string field) => Reals(Length(4));

    public override int[] Counts(string field)
    {
        var counts = new int[Length(1)];
        for (var i = 0; i < counts.Length; i++) counts[i] = Number();
        return counts;
    }

    public override int Index(string field, Names names) => names.Checked(Number());
    /// <summary>
    /// Places are stored one higher here, as 0 stands for none: 1 is place 0.
    /// </summary>
    public override int IndexOrNone(string field, Names names) => Number() is > 0 and var place ? names.Checked(place - 1) : -1;

    public override (int[]? Bones, float[] Vertices) Vertices(int corners)
    {
        if (!Flag("weighted", false)) return (null, Reals(corners * 2));
        // Bones get a count and then that many bone places for each corner; vertices get x, y and
        // weight for each of those bones.
        var (bones, vertices) = (new List<int>(), new List<float>());
        for (; corners > 0; corners--)
        {
            var count = Number();
            bones.Add(count);
            for (; count > 0; count--)
            {
                bones.Add(Number());
                vertices.AddRange(Reals(3));
            }
        }
        return ([.. bones], [.. vertices]);
    }

    public override int Corners(int missing) => Number();
    public override RecordSource Inside(string field) => this;

    public override RecordSource[] List(string field)
    {
        var records = new RecordSource[Length(1)];
        Array.Fill(records, this);
        return records;
    }

    public override IEnumerable<(string Key, RecordSource Record)> Group(string field)
    {
        // Runs lazily: the next key is read only after the caller's loop body has used up the
        // record before it. Collecting the pairs first would read keys out of the records.
        for (var left = Number(); left > 0; left--) yield return (Text("") ?? throw Damaged($"One of the {field} has no name"), this);
    }

    public override IEnumerable<(int Key, RecordSource Record)> Group(string field, Names names)
    {
        for (var left = Number(); left > 0; left--) yield return (names.Checked(Number()), this);
    }

    public override float[]? Curve() => Number() switch
    {
        0 => null,
        1 => [],
        _ => Reals(4),
    };

    private float[] Reals(int count)
    {
        var data = Take(count * 4);
        var values = new float[count];
        for (var i = 0; i < count; i++) values[i] = BinaryPrimitives.ReadSingleBigEndian(data[(i * 4)..]);
        return values;
    }

    /// <summary>The length of a list whose items take at least so many bytes: a damaged one must not ask for all memory.</summary>
    private int Length(int itemBytes)
    {
        var length = Number();
        // Dividing what is left, rather than multiplying the length, cannot overflow.
        return length <= (bytes.Length - at) / itemBytes ? length : throw Damaged("It ends too early");
    }

    private int Number() => Unsigned() is <= int.MaxValue and var value ? (int)value : throw Damaged("A count is too large");

    private uint Unsigned()
    {
        var value = 0u;
        // Seven bits a byte, lowest first, in at most five bytes; a set high bit means that more
        // follow. AC 02 is 44 + (2 << 7) = 300.
        for (var shift = 0; shift < 35; shift += 7)
        {
            var next = Take(1)[0];
            value |= (uint)(next & 0x7F) << shift;
            if (next < 0x80) return value;
        }
        throw Damaged("A number has no end");
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > bytes.Length - at) throw Damaged("It ends too early");
        at += count;
        return bytes.AsSpan(at - count, count);
    }
}
