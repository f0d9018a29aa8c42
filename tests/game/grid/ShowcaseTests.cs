/*
 * Turns each section of the text files in "showcase" into one test case: ShownMove builds the
 * drawn board, does the move, and after settling compares board and goal counts with the drawing.
 */
using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tests.Grid;

/// <summary>The rules of the third board, one prepared move each. Their boards are drawn in "showcase".</summary>
public sealed class ShowcaseTests : GridTest
{
    public static TheoryData<string, string, string> Moves => ReadMoves();

    [Theory, MemberData(nameof(Moves))]
    public void AMoveLeavesTheBoardBesideIt(string file, string rule, string text)
    {
        var move = new ShownMove(text);
        var level = move.CreateLevel();
        Play(level);
        Assert.True(move.Do(Engine), $"{file}, {rule}: the move is refused");
        Settle();
        Assert.True(move.FaultOf(level) is not { } fault, $"{file}, {rule}:\n{move.FaultOf(level)}");
        Assert.Empty(Errors);
    }

    private static TheoryData<string, string, string> ReadMoves([CallerFilePath] string here = "")
    {
        var moves = new TheoryData<string, string, string>();
        foreach (var file in Directory.GetFiles(Path.Combine(Path.GetDirectoryName(here)!, "showcase"), "*.txt").Order())
        {
            // A file must begin with "# ", which is cut off here: "# A\n…\n# B\n…" gives the
            // sections A and B, their first line being the rule.
            foreach (var part in File.ReadAllText(file)[2..].Split("\n# "))
                moves.Add(Path.GetFileNameWithoutExtension(file), part.Split('\n')[0], part[part.IndexOf('\n')..]);
        }
        return moves;
    }
}
