namespace Velvet.ChipCore;

/// <summary>In a high bend, spinning.</summary>
public sealed class ThrownCollectCandy : ThrowCollectItem
{
    private float rotationSpeed;

    protected override float Spin => rotationSpeed;

    /// <summary>Double turns, as many as there are whole seconds.</summary>
    public override void SetupAnimation(Vector3 begin, Vector3 target, float duration, float delayTime)
    {
        controlPosition = (target + (begin - target) * 0.35f + new Vector3(0, 275, 0)).WithZ(begin.Z);
        rotationSpeed = duration > 0 ? MathF.Round(duration) * 720 / duration : 0;
        base.SetupAnimation(begin, target, duration, delayTime);
    }

    protected override float? SizeAt(float way) => 1 + 0.4f * Arc(way);
}
