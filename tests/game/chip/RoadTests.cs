/*
 * Runs milk along the road of a Lanternway level and checks where it gets to, when the next board
 * follows and how the frame goes round a gate. A road such as "00:20" names its two gates by
 * column and row, here (0, 0) and (2, 0). The milk flows without a move, so most tests just step
 * until something has happened, with a limit that makes a stuck road fail in the assertion.
 */
using Popup;
using Velvet.ChipCore;

namespace Velvet.Tests.Chip;

/// <summary>Milk that runs from gate to gate.</summary>
public sealed class RoadTests : ChipTest
{
    [Fact]
    public void TheRoadLeadsToTheNextBoardOnceItsFriendIsFree()
    {
        Play([["r", "_:O5", "g"]], GoalTarget.Lanternway, "O5:2", road: "00:20");
        // Replaces the single board from Play by two, which the level reads only when StartProto
        // runs again.
        MapData.ReceiveServerMapData([Board(1), Board(2)]);
        // Without a move the first game may be lost by now.
        PopupSystem.Instance!.CloseAllPopupsImmediately();
        Level.StartProto(1);
        for (var step = 0; step < 3000 && BoardManager.main.CurrentMapIndex == 0; step++) Steps(1);

        // The goal asks for two friends; the first board frees one, so one is left when the second
        // board comes.
        Assert.Equal((1, 1), (BoardManager.main.CurrentMapIndex, Level.countOfEachTargetCount[(int)CollectBlockType.RescueFriend]));
        Assert.Empty(Errors);

        static PacketGameMapData Board(int number) => new()
        {
            gid = 1,
            mid = number,
            road = "00:20",
            board_data = $"N1,E:O5,N4{string.Concat(Enumerable.Repeat(",0", 78))}",
        };
    }

    [Fact]
    public void MilkTurnsACornerRoundEitherOfItsCells()
    {
        // Rock candy lies on (0, 1) and a wall belongs to (1, 0), the two cells beside the corner.
        // The milk has to reach (1, 1) all the same, without filling (0, 1).
        Play([["r:B1", "b"], ["g", "g:WH"]], GoalTarget.Lanternway, "O5:1", road: "00:11");
        for (var step = 0; step < 600 && !Board.GetSlot(1, 1)!.IsFilledSweet; step++) Steps(1);
        Assert.True(Board.GetSlot(1, 1)!.IsFilledSweet);
        Assert.False(Board.GetSlot(0, 1)!.IsFilledSweet);
    }

    [Fact]
    public void WhoOpensTheRoadWithTheLastMoveSeesWhereItLeads()
    {
        Play(
            [["r:B1", "r", "b", "r"], ["b", "g", "@", "g"]],
            GoalTarget.Lanternway,
            "O5:1",
            moves: 1,
            road: "01:31",
            next: [["r:B2", "_:O5:B2", "g:B2", "b"], ["b", "g", "r", "g"]]);
        // Blue and red change places, which makes three reds from (0, 1) to (2, 1) and breaks the
        // rock candy on the first gate with the only move.
        Swap(Board.GetSlot(2, 1)!, Side.Right);
        for (var step = 0; step < 3000 && World.First<PopupGameOutOfMoves>() is null; step++) Steps(1);
        Assert.NotNull(World.First<PopupGameOutOfMoves>());
        // The notice may come only once the board has changed and stands still.
        Assert.Equal((1, false), (MapData.main.currentBoardDataIndex, Level.IsMovingNextMap));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheFrameRunsAroundAGateAtACorner()
    {
        Play([["r", "b", "g"]], GoalTarget.Lanternway, "O5:1", road: "00:20");
        // Goes down the left side, along below row 0 and up again: the frame takes in a place
        // under the gate.
        BoardOutlineType[] around = [.. new[] { (0, 1), (0, 0), (0, -1), (1, -1), (1, 0) }.Select(corner => Board.GetOutlineType(corner.Item1, corner.Item2))];
        Assert.Equal([BoardOutlineType.RoundLT, BoardOutlineType.VL, BoardOutlineType.RoundLB, BoardOutlineType.RoundRB, BoardOutlineType.LT], around);
    }
}
