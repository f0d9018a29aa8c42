using System.Linq;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Board;

public sealed class RandomPlayTests : BoardTest
{
    [Fact]
    public void AnyMovesLeaveAFullBoardAtRest()
    {
        Play(NewStage(moves: 1000));
        for (var i = 0; i < 400; i++)
        {
            var moves = Match.m_ListBoard.SelectMany(static cell => Match.GetCanSwitching(cell).Select(to => (cell, to))).ToList();
            Assert.NotEmpty(moves);
            var (from, to) = moves[RandomSource.Range(0, moves.Count)];
            Match.Switching(from.m_Item!, to.m_Item!);
            try { Settle(); } catch (System.Exception e) { throw new System.Exception($"move {i}: {from.m_Item?.m_ItemType} {to.m_Item?.m_ItemType} errors {string.Join('|', Errors)}", e); }
            Assert.All(Match.m_ListBoard, static cell => Assert.True(cell.m_Item is { } item && item.m_Board == cell && item.Owner.ActiveInScene));
            Assert.Equal(81, Match.m_ListBoard.Select(static cell => cell.m_Item).Distinct().Count());
        }
        Assert.Equal(1000 - 400, Match.m_CSD.LimitMove);
        Assert.Empty(Errors);
    }
}
