using gemRound;

namespace Velvet.BoardCore;

/// <summary>The beams of line specials and their combinations. A copy goes back to its pool when its last beam is over.</summary>
public sealed partial class LineEffect : Component
{
    private const float Depth = -1.5f;
    private const float BigDepth = -2.5f;
    private const float BigWidth = 2.6f;

    /// <summary>How far the small cross of bonus time reaches.</summary>
    private const float BonusReach = 1.4f;
    private const float ArmWay = 0.38f;

    public required LineBeam First { get; init; }
    public required LineBeam Second { get; init; }

    /// <summary>Four heads that open like a flower while a big shot gathers its strength.</summary>
    public required SceneObject Charge { get; init; }

    public void LineXEffect(Vector3 pos, ColorType color) => Shoot(pos, color, 0);
    public void LineYEffect(Vector3 pos, ColorType color) => Shoot(pos, color, 90);

    public void LineCEffect(Vector3 pos, ColorType color, bool bonus)
    {
        Reset(pos, Depth);
        First.Shoot(45, color, most: bonus ? BonusReach : float.MaxValue);
        Second.Shoot(-45, color, most: bonus ? BonusReach : float.MaxValue);
    }

    /// <summary>The charge before <see cref="LineShotBigEffect"/> on the same copy.</summary>
    public void CombineBrust_Sprite1(Vector3 pos, ColorType color, bool cross)
    {
        Reset(pos, BigDepth);
        var flower = Charge.Transform;
        Charge.Active = true;
        (flower.LocalScale, flower.LocalAngles) = (Vector3.Zero, new(0, 0, cross ? 45 : 0));
        var opening = Tween.Sequence().Append(Tween.Scale(flower, 2.1f, 0.25f).Ease(Ease.OutBack));
        foreach (var arm in flower.Children)
        {
            var way = Quaternion.AboutZ(arm.LocalAngles.Z) * new Vector3(ArmWay, 0, 0);
            arm.LocalPosition = way / 2;
            opening.Insert(0.15f, Tween.MoveLocal(arm, way, 0.25f).Ease(Ease.OutBack));
        }
        opening.Call(static () => SoundManager.PlayEffect("bigshot_ready", false, 1)).Pause(0.3f)
            .Append(Tween.Scale(flower, 1.6f, 0.2f).Ease(Ease.InOutQuad)).Append(Tween.Scale(flower, 2.6f, 0.2f).Ease(Ease.OutBack)).On(flower);
    }

    /// <summary>One of the two lines of a big shot; three cells wide.</summary>
    public void LineShotBigEffect(Vector3 pos, ColorType color, LineType type)
    {
        Reset(pos, BigDepth);
        if (Charge.Active) Tween.Scale(Charge.Transform, 0, 0.15f).Then(() => Charge.Active = false);
        switch (type)
        {
            case LineType.LineX: First.Shoot(0, color, BigWidth); break;
            case LineType.LineY: Second.Shoot(90, color, BigWidth); break;
            case LineType.CrossRT: First.Shoot(45, color, BigWidth); break;
            case LineType.CrossLT: Second.Shoot(-45, color, BigWidth); break;
        }
    }

    protected override void OnEnabled() => (First.Owner.Active, Second.Owner.Active, Charge.Active) = (false, false, false);

    protected override void OnFrame()
    {
        if (!First.Owner.Active && !Second.Owner.Active && !Charge.Active) ObjectPool.Instance.Restore(Owner);
    }

    private void Shoot(Vector3 pos, ColorType color, float angle)
    {
        Reset(pos, Depth);
        First.Shoot(angle, color);
    }

    private void Reset(Vector3 pos, float depth) => Transform.Position = pos + new Vector3(0, 0, depth);
}
