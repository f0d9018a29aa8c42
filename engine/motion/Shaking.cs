namespace VelvetEngine;

/// <summary>The way of a shaken thing: to and fro through points that lie ever nearer to the place where it began.</summary>
internal sealed class Shaking(Transform target, float strength, int vibrations, float randomness)
{
    private readonly Vector3[] points = new Vector3[Math.Max(2, vibrations) + 1];
    private Vector3 home;
    private float shown = 1;

    public MotionValue Begin()
    {
        home = target.LocalPosition;
        return default;
    }

    public void Show(float share)
    {
        if (share < shown) DrawPoints();
        shown = share;
        var place = share * (points.Length - 1);
        var from = Math.Clamp((int)place, 0, points.Length - 2);
        target.LocalPosition = home + Vector3.Lerp(points[from], points[from + 1], place - from);
    }

    /// <summary>Each pass has points of its own; the first and the last are the home.</summary>
    private void DrawPoints()
    {
        var angle = RandomSource.Range(0f, 360f);
        for (var i = 1; i < points.Length - 1; i++)
        {
            angle += 180 + RandomSource.Range(-randomness, randomness);
            points[i] = Quaternion.AboutZ(angle) * Vector3.Right * (strength * (1 - (i - 1f) / (points.Length - 1)));
        }
    }
}
