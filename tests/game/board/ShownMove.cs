using Velvet.BoardCore;
using BoardCell = Velvet.BoardCore.Board;

namespace Velvet.Tests.Board;

/// <summary>
/// A move as the files in "showcase" draw it: the board before and, behind the bar, after. The two pieces in brackets change places, the first one is
/// pressed. Nothing new falls in unless its colours are named. Lines above the board say more:
/// <code>
/// counts Red 3        what the move counts towards a goal
/// new rgb             colours that fall in
/// deals ry            the colours of the level, in place of all six
/// Bear_MaxExist 1     any other number of a stage
/// </code>
/// After the move, "any" stands for whatever a table draws, and "r-/r!" for one of two.
/// </summary>
internal sealed class ShownMove
{
    public const int Wanted = 99;

    private readonly string[] before = [.. Enumerable.Repeat(".", MatchDefine.Cells)];
    private readonly List<string[]> after = [];
    private readonly int width;

    public ShownMove(string text)
    {
        Array.Fill(Stage.defaultSpawnLine, false);
        Array.Fill(Stage.appearColor, true);
        foreach (var line in text.Split('\n'))
        {
            if (line.Split('|') is [var left, var right])
            {
                var row = WordsOf(left);
                width = row.Length;
                row.CopyTo(before, after.Count * MatchDefine.MaxX);
                after.Add(WordsOf(right));
            }
            else
            {
                Read(WordsOf(line));
            }
        }
        BoardPicture.Draw(Stage, [.. before.Select(static word => word.Replace("(", "").Replace(")", ""))]);
    }

    public Stage Stage { get; } = BoardTest.NewStage();
    public Dictionary<MissionKind, int> Counts { get; } = [];

    /// <summary>Colours of the pieces that fall in, one after another.</summary>
    public List<ColorType> New { get; } = [];

    /// <summary>The indices of the two cells, that of the pressed piece first.</summary>
    public int[] Swapped => [.. Enumerable.Range(0, before.Length).Where(cell => before[cell].StartsWith('('))];

    /// <summary>None when the board looks as drawn, else how it looks.</summary>
    public string? FaultOf(IReadOnlyList<BoardCell> cells)
    {
        var now = after.Select((row, y) => Enumerable.Range(0, width).Select(x => BoardPicture.WordOf(cells[x + y * MatchDefine.MaxX])).ToArray()).ToList();
        var isAsDrawn = now.Zip(after)
            .All(static rows => rows.First.Length == rows.Second.Length
                && rows.First.Zip(rows.Second).All(static cell => cell.Second == "any" || cell.Second.Split('/').Contains(cell.First)));
        return isAsDrawn ? null : string.Join('\n', now.Select(static row => string.Join(' ', row)));
    }

    private void Read(string[] words)
    {
        switch (words)
        {
            case ["counts", var name, var count]:
                var kind = Enum.Parse<MissionKind>(name);
                var type = StageGoals.TypeOf(kind);
                Counts[kind] = int.Parse(count);
                Stage.missionInfo.Add(new() { type = type, kind = kind, count = Wanted });
                typeof(Stage).GetField($"is{type}Mission")?.SetValue(Stage, true);
                break;
            case ["new", var colours]:
                New.AddRange(colours.Select(BoardPicture.ColorOf));
                Array.Fill(Stage.defaultSpawnLine, true);
                break;
            case ["deals", var colours]:
                for (var i = 0; i < MatchDefine.MaxColor; i++) Stage.appearColor[i] = colours.Any(colour => BoardPicture.ColorOf(colour) == (ColorType)(i + 1));
                break;
            case [var field, var value]: typeof(Stage).GetField(field)!.SetValue(Stage, int.Parse(value)); break;
        }
    }

    private static string[] WordsOf(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
