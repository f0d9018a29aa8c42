using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>
/// A move as the files in "showcase" draw it: the board before and, behind the bar, after; <see cref="ChipPicture"/> explains the words.
/// The chip in brackets is drawn to the other one. Nothing new falls in. Lines above the board say more:
/// <code>
/// goals N1:99         what the level asks for
/// counts N1 3         what the move counts towards a goal
/// target Jelly        what the level is about
/// lasts 2             seconds for which something goes on while the player may move again
/// </code>
/// After the move "any" stands for whatever chance draws.
/// </summary>
internal sealed class ShownSwap
{
    private readonly List<string[]> after = [];

    public ShownSwap(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            if (line.Split('|') is [var left, var right])
            {
                Before.Add(WordsOf(left));
                after.Add(WordsOf(right));
            }
            else if (WordsOf(line) is [var name, .. var values])
            {
                Read(name, values);
            }
        }
        for (var row = 0; row < Before.Count; row++)
        {
            for (var x = 0; x < Before[row].Length; x++)
            {
                if (!Before[row][x].StartsWith('(')) continue;
                Before[row][x] = Before[row][x].Trim('(', ')').Replace("):", ":");
                Swapped.Add((x, Before.Count - 1 - row));
            }
        }
    }

    public List<string[]> Before { get; } = [];
    public string Goals { get; private set; } = "N1:99";
    public GoalTarget Target { get; private set; } = GoalTarget.Score;
    public Dictionary<CollectBlockType, int> Counts { get; } = [];

    /// <summary>Steps that the drawn board takes after the move is over.</summary>
    public int Lasts { get; private set; }

    /// <summary>The cells of the two chips that change places, as they stand in the drawing.</summary>
    public List<(int X, int Y)> Swapped { get; } = [];

    /// <summary>None when the board looks as drawn, else how it looks.</summary>
    public string? FaultOf(BoardManager board)
    {
        var now = after.Select((row, i) => row.Select((_, x) => ChipPicture.WordOf(board.GetSlot(x, after.Count - 1 - i))).ToArray()).ToList();
        var isAsDrawn = now.Zip(after).All(static rows => rows.First.Zip(rows.Second).All(static cell => cell.Second == "any" || cell.First == cell.Second));
        return isAsDrawn ? null : string.Join('\n', now.Select(static row => string.Join(' ', row)));
    }

    private void Read(string name, string[] values)
    {
        switch (name)
        {
            case "goals": Goals = values[0]; break;
            case "lasts": Lasts = 60 * int.Parse(values[0]); break;
            case "target": Target = Enum.Parse<GoalTarget>(values[0]); break;
            case "counts": Counts[new MapDataCollectBlock { blockType = values[0] }.GetCollectBlockType()] = int.Parse(values[1]); break;
        }
    }

    private static string[] WordsOf(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
