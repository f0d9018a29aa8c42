using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Milk runs from gate to gate along the cells that the player has cleared.</summary>
public sealed partial class GameMain
{
    private readonly bool[] isChecked = new bool[MapData.MaxWidth * MapData.MaxHeight];

    /// <summary>The road is open: the board ends as soon as everything has come to rest.</summary>
    [Fresh] public bool isConnectedLanternway { get; private set; }

    private IEnumerator LanternwayRoutine()
    {
        yield return Wait.Seconds(0.6f);
        while (true)
        {
            Array.Clear(isChecked);
            if (isConnectedLanternway && isTurnResultEnd) yield return WaitConnectedLanternway();
            var data = Board.boardData;
            if (!isConnectedLanternway) isConnectedLanternway = CheckLanternway(data.gateEnterX, data.gateEnterY) || RemainCheckLanternway();
            CheckRemainSlotHaveToFillMilk();
            yield return null;
        }
    }

    /// <summary>Fills from a cell on and tells whether the milk reaches the other gate. It gets about one cell further each time.</summary>
    private bool CheckLanternway(int x, int y)
    {
        if (!isPlaying || !BoardManager.IsInvalidCoordi(x, y)) return false;
        isChecked[BoardManager.KeyOf(x, y)] = true;
        if (Board.GetSlot(x, y) is not { isRailRoad: false } cell || cell.IsExistRockCandy()) return false;
        cell.FillMilk();
        if (cell.GetBlock() is RescueFriend friend) friend.Rescue();
        else if (cell.GetBlock() is ConnectionObj lantern) lantern.Rescue();
        foreach (var side in Utils.allSides)
        {
            if (cell[side] is not { } near || isChecked[BoardManager.KeyOf(near.x, near.y)] || !IsOpen(cell, side)) continue;
            if (cell.IsEnableContinuousDiagonalFill() && CheckLanternway(near.x, near.y)) return true;
        }
        return Board.boardData.IsExitPosition(x, y) && Board.remainRescueFriendInBoard == 0;
    }

    /// <summary>The same, from milk that the search from the gate has not reached, as on cells that have moved.</summary>
    private bool RemainCheckLanternway()
    {
        foreach (var cell in Board.slots)
            if (cell is { IsFilledSweet: true } && !isChecked[BoardManager.KeyOf(cell.x, cell.y)] && CheckLanternway(cell.x, cell.y)) return true;
        return false;
    }

    /// <summary>Milk turns a corner only round a cell that it is running into.</summary>
    private static bool IsOpen(Slot cell, Side side) =>
        !Utils.IsDiagonalSide(side) || cell.IsFillingAt(Utils.SideVertical(side)) || cell.IsFillingAt(Utils.SideHorizontal(side));

    /// <summary>Lets milk run on by a step everywhere; true when it has nowhere left to go.</summary>
    private static bool CheckRemainSlotHaveToFillMilk()
    {
        var isDone = true;
        foreach (var cell in Board.slots)
        {
            if (cell is not { isRailRoad: false, IsFilledSweet: false } || cell.IsExistRockCandy()) continue;
            foreach (var side in Utils.allSides)
            {
                if (cell[side] is not { IsFilledSweet: true } || !IsOpen(cell, side)) continue;
                cell.FillMilk();
                isDone &= Utils.IsDiagonalSide(side);
                break;
            }
        }
        return isDone;
    }

    private IEnumerator WaitConnectedLanternway()
    {
        yield return WaitForRest();
        yield return Wait.Until(() => CheckRemainSlotHaveToFillMilk() && IsCompletedThrowCollectItem() && completeBombCandyFactory);
        yield return Board.GoNextMapOrClear();
        isConnectedLanternway = false;
    }
}
