using System.Globalization;

namespace Velvet.BoardCore;

/// <summary>One line of a table; its columns, parted by bars, are read in their order.</summary>
public sealed class TableRow(string line)
{
    private readonly string[] columns = line.Split('|');
    private int next;

    public string Line => line;

    public int Number() => int.Parse(Text(), NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>Empty where a line has no such column.</summary>
    public string TextIfAny() => next < columns.Length ? columns[next++] : "";

    public string Text() => next < columns.Length ? columns[next++] : throw new FormatException($"\"{line}\" has only {columns.Length} columns");
}
