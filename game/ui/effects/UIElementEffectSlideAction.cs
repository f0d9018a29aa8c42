using Velvet.Actions;

namespace Velvet.Ui;

/// <summary>Slides in from beyond its place of rest, or out to there.</summary>
public sealed class UIElementEffectSlideAction : UIElementEffectSteps
{
    /// <summary>From the place of rest to where nobody sees it.</summary>
    public Vector2 Way { get; set; }
    public float Time { get; set; } = 0.3f;
    public bool IsLeaving { get; set; }

    protected override JxFiniteTimeAction StepsOf(Transform target)
    {
        var (rest, away) = (target.LocalPosition, target.LocalPosition + (Vector3)Way);
        if (IsLeaving) return new JxSequence(new JxDelayTime(delayTime), new JxEaseSineIn(new JxMoveTo(Time, away)));
        target.LocalPosition = away;
        return new JxSequence(new JxDelayTime(delayTime), new JxEaseBackOut(new JxMoveTo(Time, rest)));
    }
}
