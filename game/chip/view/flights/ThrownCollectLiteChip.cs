/*
 * Puts the bend's control point 225 straight above the start, before the base class starts the
 * flight, and swells the piece to 1.4 half way.
 */
namespace Velvet.ChipCore;

/// <summary>Up first, then over.</summary>
public sealed class ThrownCollectLiteChip : ThrowCollectItem
{
    public override void SetupAnimation(Vector3 begin, Vector3 target, float duration, float delayTime)
    {
        controlPosition = begin + new Vector3(0, 225, 0);
        base.SetupAnimation(begin, target, duration, delayTime);
    }

    protected override float? SizeAt(float way) => 1 + 0.4f * Arc(way);
}
