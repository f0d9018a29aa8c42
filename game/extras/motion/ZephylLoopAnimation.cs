using System.Collections;

namespace Velvet.Extras;

/// <summary>Plays the movement of its object again and again, from its beginning each time.</summary>
public sealed class ZephylLoopAnimation : Component
{
    /// <summary>Seconds from one beginning to the next. A movement that takes longer is cut.</summary>
    public float delay { get; init; }

    protected override void OnFirstFrame()
    {
        if (Get<PresetTween>() is { } tween) StartRoutine(Repeat(tween));
    }

    private IEnumerator Repeat(PresetTween tween)
    {
        while (true)
        {
            yield return Wait.Seconds(delay);
            tween.Restart();
        }
    }
}
