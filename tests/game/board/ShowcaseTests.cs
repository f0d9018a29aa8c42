/*
 * Plays each drawn move on its own board and compares the outcome with the drawing and its counts.
 */
using Velvet.BoardCore;
using BoardCell = Velvet.BoardCore.Board;

namespace Velvet.Tests.Board;

/// <summary>The rules of the board, one prepared move each. Their boards are drawn in "showcase".</summary>
public sealed class ShowcaseTests : BoardTest
{
    public static TheoryData<string, string> Moves => Showcase.Read("moves");

    [Theory, MemberData(nameof(Moves))]
    public void AMoveLeavesTheBoardBesideIt(string rule, string text)
    {
        var move = new ShownMove(text);
        Play(move.Stage);
        // A goal this high cannot be reached by one move. What is left tells the count: 99 - 96 =
        // 3.
        foreach (var goal in MissionManager.Instance.List_MsInfo_PC) goal.count = ShownMove.Wanted;
        // The list is static and is filled after Play but before the switch, whose falling pieces
        // take their colours from it.
        BoardCell.List_Seed.AddRange(move.New);
        BoardCell.isTutorialSeed = move.New.Count > 0;

        Match.Switching(Match.m_ListBoard[move.Swapped[0]].m_Item!, Match.m_ListBoard[move.Swapped[1]].m_Item!);
        Showcase.EndTurn();
        Assert.True(move.FaultOf(Match.m_ListBoard) is not { } fault, $"{rule}:\n{move.FaultOf(Match.m_ListBoard)}");
        Assert.Equal(move.Counts, move.Counts.Keys.ToDictionary(static kind => kind, static kind => ShownMove.Wanted - MissionManager.Instance.GetMissionLeftCnt(kind)));
        Assert.Empty(Errors);
    }
}
