using Velvet.Actions;

namespace Velvet.GridCore;

/// <summary>A button, tied to its like by threads that move with it.</summary>
public sealed class ElementButton : Element
{
    private const float Height = 0.15f;
    private const float Size = 0.61f;

    public override void ShowJump(bool toLeft, float jumpHeightScale)
    {
        if (IsJumping) return;
        Jump(Owner, Height * jumpHeightScale, new JxScaleBy(HalfJump, 1.1f), new JxScaleTo(HalfJump, Size));
        ShakeButtonLines(toLeft);
    }

    /// <summary>All threads but the one on the side from which the movement came.</summary>
    public void ShakeButtonLines(bool toLeft)
    {
        var from = toLeft ? 1 : -1;
        foreach (var way in Engine.SIDE_DIRECTIONS)
        {
            if (way.X != from) ButtonThread.Play(new(row, col), (int)way.Y, (int)way.X, "move");
        }
    }
}
