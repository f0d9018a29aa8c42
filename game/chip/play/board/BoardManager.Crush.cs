/*
 * Carries a hit on one cell upwards from the floor. SlotCrush is the full path: it informs the
 * moving and rotating areas, then lets CrushFloor, CrushChip and finally BlockCrush do their share
 * and returns what BlockCrush reports. BlockCrush is also open to callers that want no floor or
 * chip touched. A cell whose canBeCrush is false stops both.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Every crush on the board: it reaches what lies under the chip, the chip, the block, and from a cell without a block those beside it.</summary>
public sealed partial class BoardManager
{
    /// <summary>True when a block was hit that was not on its way out already.</summary>
    public bool SlotCrush(int x, int y, Crush crush)
    {
        // Areas are told before the canBeCrush test, so a hit on a locked or missing cell still
        // reaches them.
        foreach (var area in boardData.listMovingSlot) area.CheckTriggerCrushSlot(x, y);
        foreach (var area in boardData.listRotationSlot) area.CheckTriggerCrushSlot(x, y);
        var cell = GetSlot(x, y);
        if (cell is { canBeCrush: false }) return false;
        // A block that includes a chip clears this before CrushChip runs. BlockCrush looks the
        // block up again, and should it be gone by then, the neighbours still stay unhit.
        var radius = crush.Radius;
        if (cell is not null && cell.GetBlock() == null) CrushFloor(cell, crush.DoPaintJelly);
        else if (cell?.GetBlock() is { } block && MapData.IsBlockTypeIncludingChip(block.blockType)) radius = false;
        if (crush.IncludeCrushChip && cell?.GetChip() is { IsMuteki: false } chip && chip != null) CrushChip(cell, chip, crush);
        return BlockCrush(x, y, radius, crush.FromCrushId, crush.SubId);
    }

    public IEnumerator DelaySlotCrush(float delay, int x, int y, Crush crush)
    {
        yield return Wait.Seconds(delay);
        SlotCrush(x, y, crush);
    }

    public bool BlockCrush(int x, int y, bool radius, int fromCrushId, int subId)
    {
        var cell = GetSlot(x, y);
        if (cell is { canBeCrush: false }) return false;
        // A missing cell counts as one without a block, so a hit on a hole can still reach its
        // neighbours. Their hits do not change the result, which stays false.
        if (cell?.GetBlock() is not { } block || block == null)
        {
            if (radius) CrushAround(x, y, fromCrushId, subId);
            return false;
        }
        // Read before the hit, so a block that this very hit finishes still counts as hit.
        var wasLeaving = block.destroying;
        block.BlockCrush(fromCrushId, subId);
        return !wasLeaving;
    }

    public void SetScore(int x, int y, ScoreType scoreType, int colorId, int addScoreBlockCount)
    {
        var level = GameMain.main;
        if (Target == GoalTarget.RescueVS && level.currentTurn == VSTurn.CPU || scoreType == ScoreType.None || GetSlot(x, y) is not { } cell) return;
        var score = ScoreManager.GetScoreUnit(scoreType) + int.Max(addScoreBlockCount, 0) * ScoreManager.baseBlockScore;
        // With two added blocks and a combo of 3, the score is three times the unit plus two base
        // block scores. A combo below 2 or bonus time leaves it unmultiplied.
        if (!level.isBonusTime && level.ComboCount >= 2) score *= level.ComboCount;
        level.Score += score;
        ScoreEffect.SetScoreEffect(score, cell.Transform.Position, colorId);
    }

    private static void CrushFloor(Slot cell, bool doPaintJelly)
    {
        if (Target == GoalTarget.Jelly)
        {
            if (doPaintJelly) cell.PaintJelly(true);
        }
        else if (Target != GoalTarget.RescueVS || GameMain.main.currentTurn == VSTurn.Player)
        {
            cell.CrushRockCandy();
        }
    }

    /// <summary>A line bomb that is hit along its own line fires across it.</summary>
    private void CrushChip(Slot cell, Chip chip, Crush crush)
    {
        SetScore(cell.x, cell.y, crush.ScoreType, chip.id, crush.AddScoreBlockCount);
        if (!chip.Owner.ActiveInScene) return;
        var turned = (chip.chipType, crush.CrushDir) switch
        {
            (ChipType.HBomb, Side.Right or Side.Left) => Powerup.ColorVBomb,
            (ChipType.VBomb, Side.Top or Side.Bottom) => Powerup.ColorHBomb,
            _ => Powerup.None,
        };
        // When AddPowerup gives nothing back, the old chip is destroyed in its place.
        if (turned != Powerup.None && !chip.destroying) chip = AddPowerup(cell.x, cell.y, turned, -1) ?? chip;
        chip.DestroyChip(crush.FromCrushId, crush.CrushDir, false);
    }

    private void CrushAround(int x, int y, int fromCrushId, int subId)
    {
        foreach (var side in Utils.straightSides)
        {
            // Calls the block itself and not the board's BlockCrush, so a hit beside the cell
            // spreads no further.
            if (GetNearSlot(x, y, side) is { canBeCrush: true } near && near.GetBlock() is { } block && block != null && block.CanBeCrushedByNearSlot())
                block.BlockCrush(fromCrushId, subId);
        }
    }
}
