namespace Velvet.ChipCore;

/// <summary>Straight, and slower towards the end.</summary>
public sealed class ThrownCollectBringdown : ThrowCollectItem
{
    protected override Vector3 PlaceAt(float way) => Vector3.Lerp(beginPosition, targetPosition, 1 - (1 - way) * (1 - way));
}
