namespace Velvet.ChipCore;

/// <summary>Moves chips between cells: the swap of a player's move, teleports, and a shake for what cannot move.</summary>
public sealed partial class AnimationAssistant : Component
{
    private const float KnockTime = 0.09f;
    private static readonly Vector3 ShakeAngle = new(0, 0, 10);

    private Tween shake, knock;

    public static AnimationAssistant main { get; private set; } = null!;

    static AnimationAssistant() => World.OnReset(static () => main = null!);

    protected override void OnCreate() => main = this;

    /// <summary>Shows that a chip cannot go where it was dragged.</summary>
    public static void ShakeChip(Chip? chip)
    {
        if (chip == null || !main.shake.IsDone) return;
        SoundSFX.PlayCap(SFXIndex.BlockMismatch);
        var look = chip.Transform;
        main.shake = Tween.Sequence()
            .Append(Tween.RotateLocal(look, -ShakeAngle, 0.05f))
            .Append(Tween.RotateLocal(look, ShakeAngle, 0.06f).Loop(7, backAndForth: true))
            .Append(Tween.RotateLocal(look, Vector3.Zero, 0.05f)).On(look);
    }

    /// <summary>What nobody can move gives way a little under the finger.</summary>
    public static void Knock(BlockInterface block)
    {
        SoundSFX.PlayCap(SFXIndex.ClickBlock);
        main.knock.Kill(toEnd: true);
        main.knock = Tween.Scale(block.Transform, block.Transform.LocalScale * 0.92f, KnockTime).Loop(2, backAndForth: true);
    }
}
