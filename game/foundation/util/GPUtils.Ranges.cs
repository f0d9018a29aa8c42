namespace Velvet.Foundation;

/// <summary>Ranges of numbers and how to run through them.</summary>
public static partial class GPUtils
{
    public struct FloatRange(float min, float max)
    {
        public float min = min;
        public float max = max;

        public readonly float Lerp(float t) => Numbers.Lerp(min, max, t);
        public readonly float InverseLerp(float value) => Numbers.InverseLerp(min, max, value);
        public readonly float Random() => RandomSource.Range(min, max);
    }

    /// <summary>An ease by two control points, from (0, 0) to (1, 1).</summary>
    public struct CssCubicBezier(float x1, float y1, float x2, float y2)
    {
        public Vector2 p1 = new(x1, y1);
        public Vector2 p2 = new(x2, y2);

        /// <summary>The height of the curve after a share of its way.</summary>
        public readonly float Eval(float t) => CubicBezier(Vector2.Zero, p1, p2, Vector2.One, t).Y;
    }

    /// <summary>How a strength changes over time.</summary>
    public struct IntensityChange
    {
        public float delay;
        public FloatRange intensityRange;
        public CssCubicBezier easeCurve;
        public float duration;

        public readonly IntensityChange IntensityRange(float min, float max) => this with { intensityRange = new(min, max) };
        public readonly IntensityChange Duration(float duration) => this with { duration = duration };
        public readonly IntensityChange Delay(float delay) => this with { delay = delay };
        public readonly IntensityChange EaseCurve(CssCubicBezier easeCurve) => this with { easeCurve = easeCurve };

        public readonly float Intensity(float t) => intensityRange.Lerp(easeCurve.Eval(t));
    }
}
