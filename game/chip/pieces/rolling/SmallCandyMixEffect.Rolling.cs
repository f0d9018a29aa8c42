using System.Collections;

namespace Velvet.ChipCore;

/// <summary>The way of a sweet, cell by cell.</summary>
public partial class SmallCandyMixEffect
{
    /// <summary>The side from which chips fall into a cell.</summary>
    private static readonly Dictionary<DropDirection, Side> AgainstFlow = new()
    {
        [DropDirection.Down] = Side.Top,
        [DropDirection.Right] = Side.Left,
        [DropDirection.Left] = Side.Right,
        [DropDirection.Up] = Side.Bottom,
    };

    /// <summary>On the opponent's turn the sweet leaves its own cell as it is.</summary>
    private void LeaveStart(Slot start, Side side)
    {
        if (side == Side.Top) Hold(start);
        else start.PauseGravity(SlotDropLockTime);
        isPaintedJelly = start.IsPaintedJelly;
        var isOpponents = MapData.main.target == GoalTarget.RescueVS && GameMain.main.currentTurn != VSTurn.Player;
        if (start.block == null && !isOpponents) Crush(start);
    }

    private IEnumerator RollingProcess(Slot at, Side side)
    {
        if (!Utils.straightSides.Contains(side))
        {
            EndRollAt(at);
            yield break;
        }
        if (objRollingCandy is not null) objRollingCandy.Transform.LocalAngles = new(0, 0, Utils.SideAngle(side));
        var end = RollingWay.EndOf(at.x, at.y, side);
        while ((at.x, at.y) != end && BoardManager.main.GetNearSlot(at.x, at.y, side) is { canBeCrush: true } next)
        {
            if (next.block == null && next.GetChip() is CandyChip other)
            {
                Merge(other, at, next, side);
                yield break;
            }
            if (next.block is Pocket pocket && pocket != null)
            {
                pocket.GoalIn(side);
                EndRollAt(next);
                yield break;
            }
            if (objRollingCandy is not null) Tween.Move(objRollingCandy.Transform, next.Transform.Position + Above, RollingMoveDelay).Ease(Ease.Linear);
            yield return Wait.Seconds(RollingMoveDelay);
            Enter(next, side);
            at = next;
        }
        SoundSFX.Play(SFXIndex.CandyBombRemove, false, 0);
        EndRollAt(at);
    }

    /// <summary>What falls against the roll would fall into its way: the cell stays closed until the end.</summary>
    private void Enter(Slot cell, Side side)
    {
        isPaintedJelly |= cell.IsPaintedJelly;
        Crush(cell);
        if (AgainstFlow[cell.DropDir] == side) Hold(cell);
        else cell.PauseGravity(SlotDropLockTime);
    }

    private void Crush(Slot cell) => new Blast(id).Crush(cell.x, cell.y, Side.Null, isPaintedJelly);

    private void EndRollAt(Slot cell)
    {
        lastPositionSlot = cell;
        IsRolling = false;
        GameMain.main.EventCounter();
        RemoveEffect();
        EndRolling();
    }

    /// <summary>Two sweets become a large one, which rolls on from the cell before the other.</summary>
    private void Merge(CandyChip other, Slot at, Slot next, Side side)
    {
        other.CrushCandyChip();
        BoardShake.Start(RollingMoveDelay, 3);
        StartRoutine(ChangeLargeCandy(side, at, next));
    }

    private IEnumerator ChangeLargeCandy(Side side, Slot toSlot, Slot fromSlot)
    {
        yield return null;
        EndRollAt(toSlot);
        if (SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.LargeCandyMixEffect)?.Get<LargeCandyMixEffect>() is not { } large) yield break;
        // What survived the roll over its cell stays there.
        var survivor = toSlot.GetChip() is { destroying: false } chip && chip != null ? chip : null;
        toSlot.SetChip(large);
        large.Transform.LocalPosition = Vector3.Zero;
        large.Rolling(side, toSlot, fromSlot);
        if (survivor is not null) toSlot.SetChip(survivor);
    }
}
