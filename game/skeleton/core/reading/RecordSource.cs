using System.IO;

namespace MySkel;

/// <summary>
/// A skeleton file as a row of records. The text form finds fields by name, the binary form reads them one after the other:
/// whoever asks for all fields in the order of the file reads both.
/// </summary>
internal abstract class RecordSource
{
    public abstract string? Text(string field);
    public abstract float Real(string field, float missing);
    public abstract int Count(string field, int missing);

    /// <summary>A whole number that can be negative.</summary>
    public abstract int Signed(string field, int missing);
    public abstract bool Flag(string field, bool missing);

    /// <summary>The place of a word in a fixed list; the missing word is the given one.</summary>
    public abstract int Word(string field, string[] words, int missing = 0);
    public abstract (float R, float G, float B, float A) Color();
    public abstract float[] Reals(string field);
    public abstract int[] Counts(string field);

    /// <summary>Which of the known names a field gives.</summary>
    public abstract int Index(string field, Names names);

    /// <summary>The same where there may be none: -1.</summary>
    public abstract int IndexOrNone(string field, Names names);

    /// <summary>The corners of a mesh or path; the bones are none where the slot's bone holds them all.</summary>
    public abstract (int[]? Bones, float[] Vertices) Vertices(int corners);

    /// <summary>How many corners a record has that does not tell it otherwise.</summary>
    public abstract int Corners(int missing);

    /// <summary>A record inside of this one.</summary>
    public abstract RecordSource Inside(string field);

    /// <summary>A list of records; "" means that this record itself is the list.</summary>
    public abstract RecordSource[] List(string field);

    /// <summary>Records that are found by free names.</summary>
    public abstract IEnumerable<(string Key, RecordSource Record)> Group(string field);

    /// <summary>Records that are found by known names.</summary>
    public abstract IEnumerable<(int Key, RecordSource Record)> Group(string field, Names names);

    /// <summary>What lies between this key and the next: nothing for a straight line, no numbers for a step, four for a curve.</summary>
    public abstract float[]? Curve();

    protected static Exception Damaged(string what) => new InvalidDataException(what);
}

/// <summary>The names of records of one kind, by place.</summary>
internal sealed class Names(string kind)
{
    private readonly Dictionary<string, int> places = new(StringComparer.Ordinal);

    public int Count { get; private set; }

    public void Add(string name) => places.TryAdd(name, Count++);

    public int Find(string name) => places.TryGetValue(name, out var place) ? place : throw new InvalidDataException($"There is no {kind} \"{name}\"");

    public int Checked(int place) => place < Count ? place : throw new InvalidDataException($"There is no {kind} {place}");
}
