using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A chip shrinks away and grows again in another cell, with a bolt between the two.</summary>
public sealed partial class AnimationAssistant
{
    /// <summary>Change of a chip's scale in a second.</summary>
    private const float ScaleSpeed = 10;
    private const float FirstScale = 0.2f;
    private const int BoltBends = 5;

    public void TeleportChip(Chip chip, Slot target) => StartRoutine(Teleport(chip, target));

    private static IEnumerator Teleport(Chip chip, Slot target)
    {
        var cell = chip.parentSlot;
        // The turn waits for it as it does for what falls.
        chip.IsMatching = true;
        // It may still be growing back from a way that was closed.
        var fullScale = Chip.baseScale.X;
        for (var scale = fullScale; scale > 0 && IsIn(chip, cell); scale -= Clock.Delta * ScaleSpeed)
        {
            SetScale(chip, scale);
            yield return null;
        }
        if (IsIn(chip, cell) && target.GetChip() == null && target.GetBlock() == null)
        {
            var bolt = Lightning.CreateLightning(
                BoltBends, cell!.Transform, target.Transform, BoardManager.IsInvalidChipID(chip.id) ? ChipLooks.ColorOf(chip.id) : Color.White);
            target.SetChip(chip);
            cell = chip.parentSlot;
            chip.Transform.Position = cell!.Transform.Position;
            yield return null;
            bolt.end = null;
        }
        for (var scale = FirstScale; scale < fullScale && IsOnBoard(chip); scale += Clock.Delta * ScaleSpeed)
        {
            SetScale(chip, scale);
            yield return null;
        }
        if (!IsOnBoard(chip)) yield break;
        SetScale(chip, fullScale);
        chip.IsMatching = chip.destroying;
    }

    /// <summary>It may be crushed or fall on meanwhile.</summary>
    private static bool IsIn(Chip chip, SlotForChip? cell) => IsOnBoard(chip) && cell != null && chip.parentSlot == cell;

    private static bool IsOnBoard(Chip chip) => SpawnPool.IsSpawned(chip.Owner);

    private static void SetScale(Chip chip, float scale) => chip.Transform.LocalScale = new(scale, scale, 1);
}
