using System.Collections;

namespace Velvet.ChipCore;

/// <summary>How a piece flies to its goal. Its kind says by which way, how large, and how it turns.</summary>
public abstract class ThrowCollectItem : Component
{
    protected Vector3 beginPosition { get; private set; }
    protected Vector3 targetPosition { get; private set; }

    /// <summary>Draws it to one side of its straight way.</summary>
    protected Vector3 controlPosition { get; set; }

    public virtual void SetupAnimation(Vector3 begin, Vector3 target, float duration, float delayTime)
    {
        (beginPosition, targetPosition) = (begin, target);
        StartRoutine(FlyToTarget(duration, delayTime));
    }

    protected virtual Vector3 PlaceAt(float way) => Utils.Bezier(way, beginPosition, controlPosition, targetPosition);

    /// <summary>None leaves its size alone.</summary>
    protected virtual float? SizeAt(float way) => null;

    /// <summary>Degrees a second.</summary>
    protected virtual float Spin => 0;

    /// <summary>1 in the middle of the way, 0 at its ends.</summary>
    protected static float Arc(float way) => 1 - (2 * way - 1) * (2 * way - 1);

    private IEnumerator FlyToTarget(float duration, float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        for (var elapsed = 0f; elapsed < duration;)
        {
            elapsed += Clock.Delta;
            var way = float.Min(elapsed / duration, 1);
            // What is lower and further right flies in front.
            var place = PlaceAt(way);
            Transform.Position = place.WithZ(-0.01f * place.X - 0.01f * place.Y - 5);
            if (SizeAt(way) is { } size) Transform.LocalScale = new(size, size, 1);
            Transform.LocalAngles += new Vector3(0, 0, Spin * Clock.Delta);
            yield return null;
        }
    }
}
