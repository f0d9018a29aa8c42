namespace Velvet.Extras;

/// <summary>A picture that slides in from the left like a waving cloth. A clip moves <see cref="t"/> from 0 on.</summary>
public sealed class TextMeshAnimationController() : GridMesh("cloth")
{
    public Curve scaleCurve = Curve.Through((0, 1), (0.5f, 1.5f), (1, 1));
    public Curve translateCurve = Curve.Through((0, 0), (1, 1));

    /// <summary>How far the wave has come, in widths of the picture.</summary>
    public float t;

    /// <summary>How steep the wave is before and behind its top.</summary>
    public float leftScale = 1;
    public float rightScale = 1;
    public float delay;

    protected override Vector2 Origin => new(0, height / 2);

    public void Animate(float t)
    {
        for (var i = 0; i < vertices.Length; i++)
        {
            var (x, y) = (cachedVertices[i].X, cachedVertices[i].Y);
            var across = x / width;
            var fromTop = across - t;
            fromTop *= fromTop < 0 ? leftScale : rightScale;
            var squeezed = 0.5f * (x + width);
            var share = translateCurve.At(Numbers.Clamp01(t - across + delay));
            vertices[i] = new(squeezed + (x - squeezed) * share, y * scaleCurve.At(Numbers.Clamp01(fromTop + 0.5f)));
        }
    }

    protected override void OnFrame() => Animate(t);
}
