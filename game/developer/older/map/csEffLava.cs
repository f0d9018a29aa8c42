/*
 * Animates a set of pools, each with a drop and a bubble at the same index of two lists. Run takes
 * a resting index from the queue, starts RunLavaAnimation for it and pauses briefly, so that
 * several pools are busy at once. Each animation puts its index back at the end. Both lists have
 * to be filled before the component is enabled, because the queue is built then.
 */
using System.Collections;

namespace Velvet.Developer;

/// <summary>Drops rise from hot pools, swell into bubbles and burst. Each drop belongs to the bubble of its number.</summary>
public sealed class csEffLava : Component
{
    private readonly Queue<int> free = [];

    public float minDelay { get; init; } = 0.2f;
    public float minSize { get; init; } = 0.5f;
    public float maxSize { get; init; } = 0.9f;
    public float bubbleScale { get; init; } = 1.6f;
    public float minTime { get; init; } = 1;
    public float maxTime { get; init; } = 2.2f;
    public List<Icon> LavaUps { get; } = [];
    public List<Icon> LavaBubbles { get; } = [];

    protected override void OnEnabled()
    {
        // Routines stopped halfway never gave their index back, so the queue is built anew;
        // without clearing, leftover indexes would be in it twice.
        free.Clear();
        for (var i = 0; i < LavaBubbles.Count; i++)
        {
            free.Enqueue(i);
            LavaUps[i].Item.Active = LavaBubbles[i].Item.Active = false;
        }
        StartRoutine(Run());
    }

    protected override void OnDisabled()
    {
        StopAllRoutines();
        foreach (var picture in LavaUps.Concat(LavaBubbles))
        {
            // The fade is not awaited by any routine, so the tweens are ended here by themselves.
            Tween.KillOf(picture.Rect);
            Tween.KillOf(picture.Image);
        }
    }

    private IEnumerator Run()
    {
        while (true)
        {
            yield return Wait.Until(() => free.Count > 0);
            StartRoutine(RunLavaAnimation(free.Dequeue()));
            yield return Wait.Seconds(minDelay);
        }
    }

    private IEnumerator RunLavaAnimation(int index)
    {
        // One round lasts twice the runtime. With runtime 2 and scale 0.5, the drop grows for 2
        // seconds, the bubble swells to 0.8 in 1 second, and the pool rests for 1 second.
        var (runtime, scale) = (RandomSource.Range(minTime, maxTime), RandomSource.Range(minSize, maxSize));
        var (drop, bubble) = (LavaUps[index], LavaBubbles[index]);
        drop.Rect.LocalScale = new(0.1f, 0.1f, 1);
        drop.Item.Active = true;
        yield return Tween.Scale(drop.Rect, scale, runtime).Ease(Ease.Linear);
        drop.Item.Active = false;
        bubble.Rect.LocalScale = new(scale, scale, 1);
        // The last round faded this picture to nothing; without white it would stay invisible.
        bubble.Image.Color = Color.White;
        bubble.Item.Active = true;
        Tween.Fade(bubble.Image, 0, runtime / 2);
        yield return Tween.Scale(bubble.Rect, scale * bubbleScale, runtime / 2).Ease(Ease.OutQuad);
        bubble.Item.Active = false;
        yield return Wait.Seconds(runtime / 2);
        free.Enqueue(index);
    }
}
