/*
 * Moves a body of three by three cells over the board and keeps the cells under it held while it
 * passes. Rolling leaves the cell and starts SwellUp, which crushes the nine cells around the
 * start and hands over to RollingProcess. That steps the centre cell by cell, presses the three
 * cells in front and releases the three behind, until Burst lets go of the rest and despawns the
 * piece. The flag isPaintedJelly is shared by all these steps and goes into each blast.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A sweet of three by three cells that rolls to the rim of the board and crushes all in its way.</summary>
public sealed class LargeCandyMixEffect : BombMixEffect
{
    /// <summary>
    /// Seconds for one step. The tween, the shake and the wait share it, so the picture arrives as
    /// the front is crushed.
    /// </summary>
    private const float RollingMoveDelay = 0.2f;

    private static readonly Vector3 Above = new(0, 0, -1);

    /// <summary>The three cells at its front, by where it rolls; those at its back are the front of the opposite way.</summary>
    private static readonly Dictionary<Side, (int X, int Y)[]> Fronts = new()
    {
        [Side.Right] = [(1, 1), (1, 0), (1, -1)],
        [Side.Left] = [(-1, 1), (-1, 0), (-1, -1)],
        [Side.Top] = [(-1, 1), (0, 1), (1, 1)],
        [Side.Bottom] = [(-1, -1), (0, -1), (1, -1)],
    };

    private SceneObject? objRollingCandy;
    private Voice? rollingSound;

    /// <summary>Jelly sticks to it from the first painted cell on.</summary>
    private bool isPaintedJelly;

    /// <summary>Rolls off from its cell. The two cells that made it stay empty until it does.</summary>
    public void Rolling(Side side, Slot holdingSlotA, Slot holdingSlotB)
    {
        if (parentSlot == null)
        {
            SpawnPool.Despawn(Owner);
            return;
        }
        // Kept in a local because the routine needs the cell after ParentRemove has run.
        var start = parentSlot.slot;
        isPaintedJelly = start.IsPaintedJelly;
        Hold(holdingSlotA);
        Hold(holdingSlotB);
        IsRolling = true;
        ParentRemove();
        StartRoutine(SwellUp(start, side));
        SoundSFX.PlayCap(SFXIndex.CandyBombStart);
        rollingSound = SoundSFX.Play(SFXIndex.CandyBombCandyBombMixRollingLoop, false, 0);
    }

    /// <summary>
    /// Stops the loop sound and gives the picture back; both fields are emptied so that a later use
    /// of this pooled piece does not touch them.
    /// </summary>
    public override void OnDespawned()
    {
        base.OnDespawned();
        SpawnPool.Despawn(objRollingCandy);
        objRollingCandy = null;
        rollingSound?.Stop();
        rollingSound = null;
    }

    private protected override void Follow(Slot cell, Slot from, Side swapDirection)
    {
        Transform.Position = cell.Transform.Position;
        Rolling(swapDirection, cell, from);
    }

    private IEnumerator SwellUp(Slot start, Side side)
    {
        SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.LargeCandyMake).ShowAt(Transform.Position + Above, 0.5f);
        yield return Wait.Seconds(0.3f);
        // Lets go of the two cells that made the sweet; the nine below its body are held one by
        // one after the next frame.
        ReleaseCells();
        // Looks at all nine cells before the first is crushed, so that paint under the last one
        // already counts for the first.
        PickUpJelly(Body(start.x, start.y));
        yield return null;
        foreach (var cell in Body(start.x, start.y))
        {
            Crush(cell);
            Hold(cell);
        }
        yield return Wait.Seconds(0.2f);
        objRollingCandy = SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.LargeCandyRolling).ShowAt(Transform.Position + Above);
        yield return RollingProcess(start.x, start.y, side);
    }

    private IEnumerator RollingProcess(int x, int y, Side side)
    {
        // A side without a front, such as Side.Null, skips the roll and bursts on the spot.
        if (Fronts.TryGetValue(side, out var front))
        {
            if (objRollingCandy is not null) objRollingCandy.Transform.LocalAngles = new(0, 0, Utils.SideAngle(side));
            // The margin of 1 keeps the centre off the rim: on a board 9 wide a roll to the right
            // ends at x = 7 at the furthest, with the front on column 8.
            var (toX, toY) = RollingWay.EndOf(x, y, side, margin: 1);
            var (stepX, stepY) = (Utils.SideOffsetX(side), Utils.SideOffsetY(side));
            // A sweet made on the rim it rolls towards starts beyond its end: at x = 8 with toX =
            // 7, (8 - 7) * 1 is above zero. Without this test the loop would step away from the
            // end and never meet it.
            var isPastEnd = (x - toX) * stepX + (y - toY) * stepY > 0;
            Press(x, y, front);
            while (!isPastEnd && (x, y) != (toX, toY))
            {
                // Taken before the centre moves. Rolling right from x = 4 to 5, this is column 3,
                // released once column 6 is pressed, so columns 4 to 6 stay held.
                var behind = At(x, y, Fronts[Utils.MirrorSide(side)]);
                (x, y) = (x + stepX, y + stepY);
                if (objRollingCandy is not null)
                    Tween.Move(objRollingCandy.Transform, BoardManager.main.GetSlotPosition(x, y) + Above, RollingMoveDelay).Ease(Ease.Linear);
                BoardShake.Start(RollingMoveDelay, 0.1f);
                yield return Wait.Seconds(RollingMoveDelay);
                Press(x, y, front);
                foreach (var cell in behind) Release(cell);
            }
            // The whole body strikes once more where it stops, one frame after the last press,
            // with paint from any of its nine cells.
            PickUpJelly(Body(x, y));
            yield return null;
            if (!isPastEnd) foreach (var cell in Body(x, y)) Crush(cell);
        }
        Burst();
    }

    /// <summary>Crushes what its front enters.</summary>
    private void Press(int x, int y, (int, int)[] front)
    {
        var entered = At(x, y, front);
        PickUpJelly(entered);
        foreach (var cell in entered)
        {
            Crush(cell);
            Hold(cell);
        }
    }

    private void Crush(Slot cell) => new Blast(id, Worth: ScoreType.Match3).Crush(cell.x, cell.y, Side.Null, isPaintedJelly);

    private void PickUpJelly(List<Slot> cells)
    {
        // Only ever turns the flag on, so paint lasts for the rest of the roll. With another
        // target the flag keeps what Rolling read from the start cell.
        if (MapData.main.target == GoalTarget.Jelly) isPaintedJelly |= cells.Exists(static cell => cell.IsPaintedJelly);
    }

    private void Burst()
    {
        if (objRollingCandy is not null)
            SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.LargeCandyChipCrush).ShowAt(objRollingCandy.Transform.Position, 0.6f);
        ReleaseCells();
        SlotGravity.Reshading();
        SoundSFX.Play(SFXIndex.CandyBombCandyBombMixRollingEnd, false, 0);
        IsRolling = false;
        GameMain.main.EventCounter();
        SpawnPool.Despawn(Owner);
    }

    /// <summary>The cells below it, column by column from the top.</summary>
    private static List<Slot> Body(int x, int y) => At(x, y, [(-1, 1), (-1, 0), (-1, -1), (0, 1), (0, 0), (0, -1), (1, 1), (1, 0), (1, -1)]);

    /// <summary>
    /// Offsets that meet no slot are left out, so the list can be shorter than the offsets: around
    /// the corner cell (0, 0), Body yields at most 4 of 9.
    /// </summary>
    private static List<Slot> At(int x, int y, (int X, int Y)[] offsets)
    {
        var cells = new List<Slot>();
        foreach (var (right, up) in offsets)
            if (BoardManager.main.GetSlot(x + right, y + up) is { } cell) cells.Add(cell);
        return cells;
    }
}
