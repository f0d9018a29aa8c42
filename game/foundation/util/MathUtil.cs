using System.Runtime.InteropServices;

namespace Velvet.Foundation;

/// <summary>Limits, picks by weight, and angles.</summary>
public static class MathUtil
{
    public static double Clamp(double value, double minimum, double maximum) => Math.Min(maximum, Math.Max(minimum, value));

    public static double Between(double a, double b, double value) => Clamp(value, Math.Min(a, b), Math.Max(a, b));

    /// <summary>The value, or the other end once it has left the range.</summary>
    public static double BetweenLoop(int a, int b, int value)
    {
        var (low, high) = (Math.Min(a, b), Math.Max(a, b));
        return value > high ? low : value < low ? high : value;
    }

    /// <summary>A place by chance in proportion to its weight; the last one when all weights are 0, -1 without any.</summary>
    public static int RandomByWeight(params int[] weights) => RandomByWeight(weights.AsSpan());

    public static int RandomByWeight(List<int> weights) => RandomByWeight(CollectionsMarshal.AsSpan(weights));

    /// <summary>The straight line from a to b, which goes on beyond b for one more length and then starts again.</summary>
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t)
    {
        if (t < 0) (t, b) = (-t, a - (b - a));
        if (t > 2)
        {
            t %= 2;
            if (t == 0) return b;
        }
        return a + (b - a) * t;
    }

    /// <summary>The angle in degrees, below 0 when the turn about the upward axis is a negative one.</summary>
    public static float AngleBetweenVectors(Vector3 one, Vector3 two)
    {
        if (one.LengthSquared <= 0 || two.LengthSquared <= 0) return 0;
        var cosine = Vector3.Dot(one, two) / MathF.Sqrt(one.LengthSquared * two.LengthSquared);
        var angle = MathF.Acos(Math.Clamp(cosine, -1, 1)) * 180 / MathF.PI;
        return Vector3.Cross(one, two).Y < 0 ? -angle : angle;
    }

    /// <summary>Fills the result with a pick from the data, which is left shuffled; too few data leave everything as it was.</summary>
    public static void RandomGetMFromN<T>(T[] data, ref T[] result)
    {
        if (data.Length < result.Length) return;
        for (var i = 0; i < result.Length; i++)
        {
            var other = RandomSource.Range(0, data.Length);
            (data[i], data[other]) = (data[other], data[i]);
        }
        Array.Copy(data, result, result.Length);
    }

    private static int RandomByWeight(ReadOnlySpan<int> weights)
    {
        var sum = 0;
        foreach (var weight in weights) sum += weight;
        var drawn = JxRandom.Next(sum);
        var total = 0;
        for (var i = 0; i < weights.Length; i++)
        {
            total += weights[i];
            if (drawn < total) return i;
        }
        return weights.Length - 1;
    }
}
