using System.IO;
using System.Text.RegularExpressions;
using Velvet.BoardCore;

namespace Velvet.Tools.Stages;

/// <summary>A board that stages are made of: part of a stage's file, with letters to fill in.</summary>
public sealed partial record Layout(string Name, string Text)
{
    private const string Plain = "o";

    /// <summary>Pieces do not fall down here.</summary>
    public bool HasWind => Text.Contains("\nfalls\n", StringComparison.Ordinal);

    public static Layout[] ReadAll()
    {
        var parts = Title().Split(File.ReadAllText(Path.Combine(Repository.Root, "tools/stages/making/layouts.txt")).ReplaceLineEndings("\n"));
        return [.. parts.Skip(1).Chunk(2).Select(static part => new Layout(part[0], part[1].Trim('\n') + "\n"))];
    }

    public bool Has(char letter) => Board().Contains(letter);

    /// <summary>Leaves only jellies where a letter stands.</summary>
    public Layout Without(char letter) => this with { Text = Text.Replace(Board(), Board().Replace($"{letter}", Plain)) };

    /// <summary>Lays plates below every column.</summary>
    public Layout WithPlates(char letter)
    {
        var rows = Board().Split('\n').Select(static row => row.Split(' ')).ToArray();
        for (var x = 0; x < MatchDefine.MaxX; x++)
        {
            if (Array.FindLast(rows, row => row[x] != ".") is { } last) last[x] = $"{letter}";
        }
        return this with { Text = Text.Replace(Board(), string.Join('\n', rows.Select(static row => string.Join(' ', row)))) };
    }

    private string Board() => string.Join('\n', Text.Split('\n')[1..(MatchDefine.MaxY + 1)]);

    [GeneratedRegex(@"^(.+)\n(?=board\n)", RegexOptions.Multiline)]
    private static partial Regex Title();
}
