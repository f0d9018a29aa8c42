/*
 * Hands a resting chip to the target cell once that cell has neither chip nor block and its own
 * cell has no block. The target is looked up from targetID on the first frame, and without one the
 * component stays idle.
 */
namespace Velvet.ChipCore;

/// <summary>Sends chips that rest on its cell to another one.</summary>
public sealed class SlotTeleport : Component
{
    /// <summary>Seconds between two chips.</summary>
    private const float Delay = 0.15f;

    /// <summary>Targets are numbered by column, from 1.</summary>
    private const int NumbersAColumn = 12;

    private Slot slot = null!;
    private Slot? target;
    /// <summary>
    /// Lies far enough back that the first chip need not wait: at clock time 0 the gap is already
    /// 10 seconds.
    /// </summary>
    private float lastTime = -10;

    [Fresh] public int targetID { get; init; }

    /// <summary>
    /// Taking 1 off first makes both parts count from 0: 12 gives (0, 11), 13 gives (1, 0).
    /// </summary>
    public static BoardPosition ConvertIDtoPosition(int id) => new((id - 1) / NumbersAColumn, (id - 1) % NumbersAColumn);

    protected override void OnCreate() => slot = Get<Slot>()!;

    protected override void OnFirstFrame()
    {
        var place = ConvertIDtoPosition(targetID);
        target = BoardManager.main.GetSlot(place.x, place.y);
        if (target != null) target.teleportTarget = true;
    }

    protected override void OnFrame()
    {
        if (target == null || !GameMain.main.CanIGravity() || target.GetChip() != null || target.GetBlock() != null || slot.GetBlock() != null) return;
        if (slot.GetChip() is not { canMove: true, IsMatching: false } chip || !chip.IsHome || Clock.Now - lastTime < Delay) return;
        lastTime = Clock.Now;
        AnimationAssistant.main.TeleportChip(chip, target);
    }
}
