using System.Collections;

namespace Velvet.Developer;

/// <summary>A line of events that follow each other at their times.</summary>
public sealed class EnhancedAnimationSequences : Component
{
    /// <summary>An event takes its times also when it does nothing.</summary>
    public sealed record SequenceEvent(float StartDelay, Action? Action, float Duration);

    public List<SequenceEvent> Animations { get; } = [];

    /// <summary>Seconds from the first event to the end of the last one.</summary>
    public float GetAllDelay() => Animations.Sum(static step => step.StartDelay + step.Duration);

    public IEnumerator RunAnimation(Action? endCallback = null)
    {
        foreach (var step in Animations)
        {
            if (step.StartDelay > 0) yield return Wait.Seconds(step.StartDelay);
            step.Action?.Invoke();
            if (step.Duration > 0) yield return Wait.Seconds(step.Duration);
        }
        endCallback?.Invoke();
    }
}
