namespace Velvet.Ui;

/// <summary>How a <see cref="CurveTemplate"/> plays its curves.</summary>
public sealed class CurveTemplateInfo
{
    /// <summary>Seconds of play for each second of the game.</summary>
    public float scale = 1;

    /// <summary>Values are set from the state at the start; otherwise only their changes are added, so that others can move the target too.</summary>
    public bool moveTo = true;

    /// <summary>0, 1 and 2 lead along a path in the plane x-y, x-z or y-z; below 0 each direction has a curve of its own.</summary>
    public int path = -1;

    /// <summary>A factor for how far a path swings sideways.</summary>
    public float pathRate = 1;
    public float delay;

    /// <summary>Seconds of one play; 0 or less takes as long as the curves are.</summary>
    public float duration = -1;

    /// <summary>The way to go when a curve reaches 1.</summary>
    public float distanceX, distanceY, distanceZ;

    /// <summary>The size when a curve reaches 1.</summary>
    public float scaleX = 1, scaleY = 1;

    /// <summary>Degrees when the curve reaches 1.</summary>
    public int rotationZ;
    public bool loop;

    /// <summary>The template goes back to its pool when it stops.</summary>
    public bool autoDestroy = true;

    /// <summary>Takes over all settings but <see cref="pathRate"/>.</summary>
    public void SetInfo(CurveTemplateInfo other)
    {
        (scale, moveTo, path, delay, duration) = (other.scale, other.moveTo, other.path, other.delay, other.duration);
        (distanceX, distanceY, distanceZ) = (other.distanceX, other.distanceY, other.distanceZ);
        (scaleX, scaleY, rotationZ) = (other.scaleX, other.scaleY, other.rotationZ);
        (loop, autoDestroy) = (other.loop, other.autoDestroy);
    }
}
