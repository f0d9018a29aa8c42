/*
 * Registers the ring when the module loads. SimpleChip hangs it below itself when it becomes a
 * chameleon; from then on the ring turns by its own endless tween, one order below the chips.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>The ring of colours that turns around a chameleon.</summary>
internal static class ChameleonTemplates
{
    /// <summary>
    /// Seconds for a full turn: 360 / 9 = 40 degrees a second.
    /// </summary>
    private const float TurnTime = 9;

    [ModuleInitializer]
    internal static void Register() => Templates.Register("Chip/GameEffect/ChameleonChipIdle", static () => new("Ring")
    {
        new SceneObject("Picture")
        {
            new SpriteRenderer
            {
                Sprite = Resources.Picture("chip/chameleon-ring"),
                Height = ChipLooks.PowerShare * BoardManager.slotoffset,
                SortingOrder = ChipLooks.ChipOrder - 1,
            },
            new PresetTween { Make = static ring => Tween.RotateLocal(ring.Transform, -360, TurnTime).FullTurn().Ease(Ease.Linear).Loop() },
        },
    });
}
