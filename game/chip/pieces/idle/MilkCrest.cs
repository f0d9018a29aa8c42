namespace Velvet.ChipCore;

/// <summary>The upper edge of milk. All of them swing together, so that they stay one line; milk in the cell above covers it.</summary>
public sealed class MilkCrest : Component
{
    private const float Speed = 1.4f, Way = 0.06f;

    /// <summary>From the middle of the cell, in cells.</summary>
    private const float Height = 0.56f;

    protected override void OnFrame()
    {
        var time = Clock.Now * Speed;
        Transform.LocalPosition = new Vector3(MathF.Sin(time) * Way, Height + MathF.Sin(time * 0.7f) * Way / 4, 0) * BoardManager.slotoffset;
    }
}
