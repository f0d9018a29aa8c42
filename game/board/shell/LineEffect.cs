using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The beams of line specials: two heads race apart and leave light between them.</summary>
public sealed class LineEffect : Component
{
    private const float Length = 0.45f;
    private const float Reach = MatchDefine.BoardWidth * MatchDefine.MaxX;

    public required SpriteRenderer Beam { get; init; }

    public void LineXEffect(Vector3 pos, ColorType color) => Shoot(pos, 0, 1);
    public void LineYEffect(Vector3 pos, ColorType color) => Shoot(pos, 90, 1);
    public void LineCEffect(Vector3 pos, ColorType color, bool bonus)
    {
        Shoot(pos, 45, bonus ? 0.3f : 1.4f);
        Second(pos, -45, bonus ? 0.3f : 1.4f);
    }

    public void CombineBrust_Sprite1(Vector3 pos, ColorType color, bool cross) => EffectManager.Instance.CashItemEffect(pos);

    public void LineShotBigEffect(Vector3 pos, ColorType color, LineType type) => Second(pos, type switch
    {
        LineType.LineX => 0,
        LineType.LineY => 90,
        LineType.CrossRT => 45,
        _ => -45,
    }, 1.4f, 3);

    private static void Second(Vector3 pos, float angle, float reach, float width = 1) => EffectManager.Instance.GetLineEffect().Shoot(pos, angle, reach, width);

    private void Shoot(Vector3 pos, float angle, float reach, float width = 1)
    {
        Transform.Position = pos + new Vector3(0, 0, -2);
        Transform.LocalAngles = new(0, 0, angle);
        Tween.KillOf(Beam.Transform);
        var height = MatchDefine.BoardHeight * width / Beam.Sprite!.Size.Y;
        Beam.Transform.LocalScale = new(0.05f, height, 1);
        Tween.Sequence()
            .Append(Tween.ScaleX(Beam.Transform, 2 * Reach * reach / Beam.Sprite.Size.X, Length * 0.6f).Ease(Ease.OutQuad))
            .Append(Tween.ScaleY(Beam.Transform, 0, Length * 0.4f).Ease(Ease.InQuad))
            .Then(() => ObjectPool.Instance.Restore(Owner));
    }
}
