using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>Moves chips between cells: the swap of a player's move, teleports, and a shake for what cannot move.</summary>
public sealed partial class AnimationAssistant : Component
{
    private static readonly Vector3 ShakeAngle = new(0, 0, 10);

    public static AnimationAssistant main { get; private set; } = null!;

    static AnimationAssistant() => World.OnReset(static () => main = null!);

    protected override void OnCreate() => main = this;

    /// <summary>Shows that a chip cannot go where it was dragged.</summary>
    public static void ShakeChip(Chip? chip)
    {
        if (chip == null) return;
        var look = chip.Transform;
        Tween.Sequence()
            .Append(Tween.RotateLocal(look, -ShakeAngle, 0.05f))
            .Append(Tween.RotateLocal(look, ShakeAngle, 0.06f).Loop(7, backAndForth: true))
            .Append(Tween.RotateLocal(look, Vector3.Zero, 0.05f)).On(look);
    }
}
