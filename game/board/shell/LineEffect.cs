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
    private const float ArmSize = 0.4f;

    public required LineBeam First { get; init; }
    public required LineBeam Second { get; init; }

    /// <summary>Four heads that open like a flower while a big shot gathers its strength.</summary>
    public required SceneObject Charge { get; init; }

    public void LineXEffect(Vector3 pos, ColorType color) => Shoot(pos, color, LineType.LineX);
    public void LineYEffect(Vector3 pos, ColorType color) => Shoot(pos, color, LineType.LineY);
    public void LineCEffect(Vector3 pos, ColorType color, bool bonus) => Shoot(pos, color, LineType.CrossLT, bonus);

    /// <summary>Beams from its present place; either kind of cross is both of its lines.</summary>
    public void LineShotEffect(ColorType color, LineType line, bool bonus)
    {
        var reach = bonus ? BonusReach : float.MaxValue;
        First.Shoot(AngleOf(line), color, most: reach);
        if (line is LineType.CrossLT or LineType.CrossRT) Second.Shoot(-AngleOf(line), color, most: reach);
    }

    /// <summary>The charge before <see cref="LineShotBigEffect"/> on the same copy; it closes by itself while the shots set out.</summary>
    public void CombineBrust_Sprite1(Vector3 pos, ColorType color, bool cross)
    {
        var flower = BeginCharge(pos, cross ? 45 : 0);
        flower.LocalScale = Vector3.Zero;
        var (opening, pressing, letting) = (Tween.Sequence(), Tween.Sequence(), Tween.Sequence());
        foreach (var arm in flower.Children)
        {
            arm.LocalPosition = Vector3.Zero;
            opening.Join(Tween.MoveLocal(arm, OpenPlaceOf(arm), 0.25f).Ease(Ease.OutBack));
            pressing.Join(Tween.ScaleX(arm, ArmSize / 2, 0.2f));
            letting.Join(Tween.ScaleX(arm, ArmSize, 0.2f).Ease(Ease.OutBack));
        }
        Tween.Sequence()
            .Append(Tween.Scale(flower, 2.1f, 0.25f).Ease(Ease.OutBack)).Append(opening).Call(static () => SoundManager.PlayEffect("bigshot_ready", false, 1))
            .Pause(0.3f).Append(pressing).Append(letting)
            .Pause(0.3f).Append(Tween.Scale(flower, 0, 0.15f)).Call(() => Charge.Active = false).On(flower);
    }

    /// <summary>One of the two lines of a big shot; three cells wide.</summary>
    public void LineShotBigEffect(Vector3 pos, ColorType color, LineType line)
    {
        Reset(pos, BigDepth);
        var beam = line is LineType.LineX or LineType.CrossRT ? First : Second;
        beam.Shoot(AngleOf(line), color, BigWidth);
    }

    protected override void OnEnabled() => (First.Owner.Active, Second.Owner.Active, Charge.Active) = (false, false, false);

    protected override void OnFrame()
    {
        if (!First.Owner.Active && !Second.Owner.Active && !Charge.Active) ObjectPool.Instance.Restore(Owner);
    }

    private void Shoot(Vector3 pos, ColorType color, LineType line, bool bonus = false)
    {
        Reset(pos, Depth);
        LineShotEffect(color, line, bonus);
    }

    private static float AngleOf(LineType line) => line switch
    {
        LineType.LineY => 90,
        LineType.CrossRT => 45,
        LineType.CrossLT => -45,
        _ => 0,
    };

    private Transform BeginCharge(Vector3 pos, float angle)
    {
        Reset(pos, BigDepth);
        Charge.Active = true;
        Charge.Transform.LocalAngles = new(0, 0, angle);
        return Charge.Transform;
    }

    private static Vector3 OpenPlaceOf(Transform arm) => Quaternion.AboutZ(arm.LocalAngles.Z) * new Vector3(ArmWay, 0, 0);

    private void Reset(Vector3 pos, float depth) => Transform.Position = pos + new Vector3(0, 0, depth);
}
