/*
 * Plays a charge as one sequence of about 2.4 seconds: turn, press, release, swell, vanish. The
 * last step switches the charge object off.
 */
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Another charge of a big shot.</summary>
public sealed partial class LineEffect
{
    /// <summary>The open flower turns, presses its outer arms and swells until it bursts.</summary>
    public void CombineBrust_Sprite2(Vector3 pos, ColorType color, bool cross)
    {
        var flower = BeginCharge(pos, 0);
        // The sequence ends with the flower at scale 0 and two arms at x 0, so a flower that is
        // used again needs its size and arm places set first.
        flower.LocalScale = new(2.1f, 2.1f, 1);
        foreach (var arm in flower.Children) arm.LocalPosition = OpenPlaceOf(arm);
        var (left, right) = (flower.Children[2], flower.Children[0]);
        // A joined tween runs beside the one appended before it, so both arms move together.
        Tween.Sequence()
            .Pause(0.2f).Append(Tween.RotateLocal(flower, cross ? 135 : 90, 0.5f).Ease(Ease.OutCubic)).Call(static () => SoundManager.PlayEffect("bigshot_ready", false, 1))
            .Pause(0.3f).Append(Press(left, 0.5f)).Join(Press(right, 0.5f)).Append(Press(left, 1).Ease(Ease.OutBack)).Join(Press(right, 1).Ease(Ease.OutBack))
            .Pause(0.5f).Append(Tween.Scale(flower, 3, 0.35f)).Join(Tween.MoveLocalX(left, 0, 0.35f)).Join(Tween.MoveLocalX(right, 0, 0.35f))
            .Append(Tween.Scale(flower, 0, 0.15f)).Call(() => Charge.Active = false).On(flower);
    }

    /// <summary>
    /// Changes the width only; a share of 1 brings back the full ArmSize.
    /// </summary>
    private static Tween Press(Transform arm, float share) => Tween.ScaleX(arm, ArmSize * share, 0.2f);
}
