namespace Velvet.Ui;

/// <summary>One flight along the curves of an <see cref="AnimCurveTemplate"/>.</summary>
public sealed class AnimCurveInfo(SceneObject curveObj, float distanceX, float distanceY, float scaleX, float scaleY, float duration)
{
    /// <summary>Seconds flown.</summary>
    public float timeCount;
    public float duration = duration;
    public Action? endCallBack;
    public SceneObject curveObj = curveObj;
    public Vector2 startPos = (Vector2)curveObj.Transform.LocalPosition;
    public float distanceX = distanceX, distanceY = distanceY;

    /// <summary>The size where the curve is 0, and what is added where it is 1.</summary>
    public Vector2 startScale;
    public float scaleX = scaleX, scaleY = scaleY;

    /// <summary>Degrees where the curve is 1.</summary>
    public int rotationZ;

    /// <summary>The share of the flight, at its end, in which the object fades out.</summary>
    public float fadeOutTimePercentage;
}
