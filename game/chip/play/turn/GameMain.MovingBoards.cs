/*
 * Slides areas of the board and moves loads along closed rails, both as coroutines. DoMoveBoard
 * and DoMoveRailBoard pass their movement to Shift, which waits for rest, holds play and counts
 * the movement in animate while it runs. Slide takes its steps cell by cell from
 * GetMovingPathEachSlot and brings outlines, generators and neighbours up to date afterwards.
 * MoveRails changes the model at once, and tweens then bring the pieces to their new cells on the
 * screen.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Parts of the board slide to and fro, and rails carry everything on them one cell further.</summary>
public sealed partial class GameMain
{
    private const float WaitingTimeMovingBoardByOne = 0.4f;
    private const float MoveRailAnimationDuration = 0.4f;

    private readonly record struct FromToCoordinate(BoardPosition From, BoardPosition To);

    /// <summary>Runs a movement on the board between two moments of rest. Meanwhile nothing falls and nothing matches.</summary>
    private IEnumerator Shift(IEnumerator movement)
    {
        yield return WaitForRest();
        // The level may have ended during the wait; leaving here, before play is held, leaves
        // nothing to release.
        if (isGameResult) yield break;
        HoldPlay(this);
        animate++;
        yield return movement;
        animate--;
        ReleasePlay(this);
        yield return WaitForRest();
    }

    private IEnumerator DoMoveBoard(bool firstMove)
    {
        // The first move takes every area, later ones only those whose isTrigger is set.
        var moving = Board.boardData.listMovingSlot.FindAll(area => firstMove || area.isTrigger);
        // With nothing to move, an empty routine spares the waiting and the hold on play.
        return moving.Count > 0 ? Shift(Slide(moving)) : Enumerable.Empty<object>().GetEnumerator();
    }

    private static IEnumerator Slide(List<MapDataMovingSlot> areas)
    {
        var time = 0f;
        Dictionary<BoardPosition, BoardPosition> moves = [];
        SoundSFX.PlayCap(SFXIndex.GameBoardMove);
        foreach (var step in areas.SelectMany(GetMovingPathEachSlot))
        {
            time = Board.MoveSlot(step.From.x, step.From.y, step.To.x, step.To.y, WaitingTimeMovingBoardByOne, Ease.OutQuad);
            moves[step.From] = step.To;
        }
        Board.OffBoardOutline();
        yield return Wait.Seconds(time);
        Board.DrawBoardOutline();
        Board.FadeBoardOutline(true);
        foreach (var area in areas)
        {
            area.MoveEndGamePlay();
            Board.DrawMovingSlotOutlineEffect(area);
        }
        Board.CarryGenerators(moves);
        Board.RefreshNearSlots();
        CheckAllGingerMen();
    }

    /// <summary>In an order in which every cell has left its place before another one comes.</summary>
    private static IEnumerable<FromToCoordinate> GetMovingPathEachSlot(MapDataMovingSlot area)
    {
        var (from, to) = (new BoardPosition(area.startX, area.startY), new BoardPosition(area.targetX, area.targetY));
        if (area.isMoveReverse) (from, to) = (to, from);
        var (stepX, stepY) = (to.x - from.x, to.y - from.y);
        for (var column = 0; column < area.width; column++)
        {
            for (var row = 0; row < area.height; row++)
            {
                // The leading edge goes first. With from.x 2, width 3 and a step to the right,
                // columns go 4, 3, 2, so 4 is vacated before 3 moves into it.
                var x = stepX <= 0 ? from.x + column : from.x + area.width - 1 - column;
                // from.y is the top row. With from.y 5 and height 3, rows go 5, 4, 3 when moving
                // up and 3, 4, 5 when moving down.
                var y = stepY >= 0 ? from.y - row : from.y - area.height + 1 + row;
                yield return new(new(x, y), new(x + stepX, y + stepY));
            }
        }
    }

    private IEnumerator DoMoveRailBoard() => Shift(MoveRails());

    private static IEnumerator MoveRails()
    {
        foreach (var start in Board.listRailStartSlot) MoveRail(start);
        yield return Wait.Seconds(MoveRailAnimationDuration);
    }

    /// <summary>What was on a cell goes to the next; a rail without an end comes back to its start.</summary>
    private static void MoveRail(Slot start)
    {
        List<Slot> cells = [start];
        while (cells[^1].railNextSlot is { } next && next != start && !cells.Contains(next)) cells.Add(next);
        // A rail that ends, or that loops back to a cell other than its start, stays as it is.
        if (cells[^1].railNextSlot != start) return;
        // All loads are noted and all cells emptied before any is filled, or a load would
        // overwrite the next one.
        var loads = cells.ConvertAll(static cell => (Chip: cell.GetChip(), Block: cell.GetBlock(), cell.gravity));
        foreach (var cell in cells)
        {
            cell.SetChip(null);
            cell.SetBlock(null);
        }
        for (var i = 0; i < cells.Count; i++)
        {
            // The remainder closes the ring: of four cells, the load of cell 3 goes to cell 0.
            var (from, to, load) = (cells[i], cells[(i + 1) % cells.Count], loads[i]);
            var isJump = System.Math.Abs(from.x - to.x) + System.Math.Abs(from.y - to.y) != 1;
            to.gravity = load.gravity;
            if (load.Chip != null)
            {
                load.Chip.parentSlot = null;
                to.SetChip(load.Chip);
                Ride(load.Chip.Transform, to, isJump);
            }
            if (load.Block == null) continue;
            to.SetBlock(load.Block);
            load.Block.slot = to;
            Ride(load.Block.Transform, to, isJump);
        }
    }

    private static void Ride(Transform load, Slot to, bool isJump)
    {
        if (isJump)
        {
            // Cells that don't touch are not crossed in a glide: the load appears beside its
            // target, on the side where the rail enters, and rides in from there.
            var side = RailImage.EntryOf(Board.boardData.railImage[to.x, to.y]);
            load.LocalPosition = BoardManager.slotoffset * new Vector3(Utils.SideOffsetX(side), Utils.SideOffsetY(side));
        }
        Tween.MoveLocal(load, new(0, 0, load.LocalPosition.Z), MoveRailAnimationDuration);
    }

    /// <summary>Cells have moved away from above gingermen.</summary>
    private static void CheckAllGingerMen()
    {
        if (main.countOfEachTargetCount[(int)CollectBlockType.RescueGingerMan] < 1) return;
        foreach (var cell in Board.Cells().ToList()) main.CheckRescueGingerMan(cell.x, cell.y);
    }
}
