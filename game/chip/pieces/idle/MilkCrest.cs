namespace Velvet.ChipCore;

/// <summary>The upper edge of milk: a wave as wide as its cell. All of them rise and fall together, so that they stay one line.</summary>
public sealed class MilkCrest : Component
{
    private const float Speed = 1.4f, Way = 0.025f;

    /// <summary>From the middle of the cell, in cells.</summary>
    private const float Height = 0.56f;

    protected override void OnFrame() =>
        Transform.LocalPosition = new Vector3(0, Height + MathF.Sin(Clock.Now * Speed) * Way, 0) * BoardManager.slotoffset;
}
