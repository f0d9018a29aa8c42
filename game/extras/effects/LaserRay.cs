namespace JxCore.Effects;

/// <summary>A beam of stretched particles that grows from its parent's middle to a place, or to a target that moves.</summary>
public sealed class LaserRay : Component
{
    /// <summary>The length of the effect for a unit of the way: it begins inside of what shoots, and its picture fades at the end.</summary>
    private const float LengthOfUnit = 1.12f / 0.6f;

    private ParticleSystem[] layers = [];
    private SceneObject? target;
    private float showTime;
    private float passTime;
    private float distance;

    /// <summary>The share of its full length; more when it has been there for a while.</summary>
    [Fresh] public float Progress { get => passTime / showTime; set => passTime = showTime * value; }

    /// <summary>Makes an object a beam that ends at a place below the parent.</summary>
    public static SceneObject CreateRender(Transform parent, Vector3 startPos, Vector3 endPos, float showTime, SceneObject go, SceneObject? target = null)
    {
        (go.Transform.LocalPosition, go.Transform.LocalRotation) = (startPos, Towards(endPos.XY));
        go.Transform.SetParent(parent, keepWorld: false);
        var ray = go.GetOrAdd<LaserRay>();
        ray.RunTo(go.GetBelow<ParticleSystem>()!, showTime, LengthOf(endPos.XY));
        ray.setTarget(target);
        return go;
    }

    /// <summary>Begins to grow, with all layers of the effect.</summary>
    public void RunTo(ParticleSystem render, float showTime, float distance)
    {
        layers = [.. render.Owner.GetAllBelow<ParticleSystem>()];
        (this.showTime, this.distance, passTime) = (showTime, distance, 0);
        Stretch(0);
    }

    public void setTarget(SceneObject? followed) => target = followed;

    protected override void OnFrame()
    {
        if (layers.Length == 0) return;
        if (target != null && Transform.Parent is { } parent)
        {
            var way = parent.PointToLocal(target.Transform.Position).XY;
            (Transform.LocalRotation, distance) = (Towards(way), LengthOf(way));
        }
        passTime += Clock.Delta;
        Stretch(MathF.Min(Progress, 1) * distance);
    }

    private static Quaternion Towards(Vector2 way) => Quaternion.AboutZ(Vector2.SignedAngle(Vector2.Up, way));
    private static float LengthOf(Vector2 way) => way.Length * LengthOfUnit;

    private void Stretch(float length)
    {
        foreach (var layer in layers) layer.Stretch = length;
    }
}
