namespace Velvet.Levels;

/// <summary>A word that swells from its middle to both ends and bounces. A clip moves its progress.</summary>
public sealed class TextEffectDecorComplete() : GridMesh("word")
{
    /// <summary>How much of half the width swells at a time.</summary>
    private const float Wave = 0.65f;

    /// <summary>How far below its place a part waits that has not come yet.</summary>
    private const float Depth = 2;

    public Curve tweenScaleCurve = Curve.Through((0, 0), (1, 1));
    public Curve scaleCurve = Curve.Through((0, 0), (0.6f, 1.3f), (1, 1));
    public Curve bounceCurve = Curve.Through((0, 0), (0.5f, 1), (1, 0));

    public float blowProgress;
    public float bounceProgress;
    public float bounceX;
    public float bounceY;

    protected override Vector2 Origin => new(width / 2f, height / 2f);

    protected override void OnFrame()
    {
        var bounce = bounceCurve.At(bounceProgress);
        for (var i = 0; i < vertices.Length; i++)
        {
            var rest = cachedVertices[i];
            var aside = MathF.Abs(rest.X) / (width * 0.5f);
            var time = 1 - Numbers.Clamp01((aside - blowProgress) / Wave);
            var push = aside * bounce;
            var x = rest.X + bounceX * (rest.X < 0 ? -push : push);
            var y = scaleCurve.At(time) * (rest.Y + bounceY * (rest.Y < 0 ? -push : push)) - (1 - tweenScaleCurve.At(time)) * Depth;
            vertices[i] = new(x, y);
        }
    }
}
